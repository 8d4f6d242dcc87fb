/** How a band is marked: as good, in between, or as something to care for. */
export type BandLevel = 'low' | 'middle' | 'high';

const GREEN = '#03A600';
const YELLOW = { colour: '#E8D260', isPale: true };
const RED = 'red';

/** Of one factor of the risk score. */
export const factorMarks: Partial<Record<string, BandLevel>> = { low: 'low', medium: 'middle', high: 'high' };

/** Of one category of the stress and nutrition results. */
export const categoryMarks: Partial<Record<string, BandLevel>> = {
  low: 'low',
  ideal: 'low',
  moderate: 'middle',
  'needs improvement': 'middle',
  high: 'high',
  imbalanced: 'high',
  'needs immediate attention': 'high',
};

interface Shade {
  colour: string;
  /** Too light to be read on white: the word stands on the colour instead. */
  isPale?: boolean;
}

/** Of a whole assessment, with the colour of the word. */
export const overallBands: Partial<Record<string, Shade & { mark: BandLevel }>> = {
  low: { mark: 'low', colour: GREEN },
  medium: { mark: 'middle', ...YELLOW },
  moderate: { mark: 'middle', ...YELLOW },
  high: { mark: 'high', colour: RED },
  'needs immediate attention': { mark: 'high', colour: RED },
};

/** Of how sure a glucose target is: here much is good. */
export const confidenceBands: Partial<Record<string, Shade & { mark: BandLevel | 'confident' }>> = {
  low: { mark: 'high', colour: RED },
  moderate: { mark: 'middle', ...YELLOW },
  high: { mark: 'confident', colour: GREEN },
};

/** Of what somebody eats, with the word on the card. */
export const dietBands: Partial<Record<string, Shade & { mark: BandLevel; word: string }>> = {
  'nutritious diet': { mark: 'low', word: 'Nutritious', colour: GREEN },
  'average diet': { mark: 'middle', word: 'Needs Improvement', colour: '#DAB700', isPale: true },
  'imbalanced diet': { mark: 'high', word: 'Imbalanced', colour: RED },
};
