import { genders } from '@/domain/questionnaire/aboutYou';
import { Tiles } from './Tiles';

const icons = { Male: 'human-male', Female: 'human-female', Trans: 'gender-transgender' } as const;
const tiles = genders.map((value) => ({ value, title: value }));

/** The genders to choose from, with a drawing for each. */
export const GenderTiles = ({ chosen, onChoose }: { chosen: string; onChoose: (gender: string) => void }) => (
  <Tiles tiles={tiles} columns={3} icons={icons} chosen={[chosen]} onChoose={onChoose} />
);
