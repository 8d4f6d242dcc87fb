import type { ReactNode } from 'react';
import { CycleMarkPicture } from '@/assets/pictures/cycleMarks';
import type { CycleMark } from '@/assets/pictures/cycleMarks';
import { SymptomPicture } from '@/assets/pictures/symptoms';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Circle, Svg } from '@/components/vector';
import type { SymptomImage } from '@/domain/cycle/symptoms';
import { Colors } from '@/shared/cycle/colours';

interface Look {
  size: number;
  /** Of what is drawn in one colour. */
  colour?: string;
}

type Drawing = (look: Look) => ReactNode;

const icon = (name: IconName): Drawing =>
  function IconImage({ size, colour = Colors.newThemeBlue }) {
    return <Icon name={name} size={size} colour={colour} />;
  };
const mark = (name: CycleMark): Drawing =>
  function MarkImage({ size }) {
    return <CycleMarkPicture name={name} size={size} />;
  };
const symptom = (name: SymptomImage): Drawing =>
  function SymptomDrawing({ size }) {
    return <SymptomPicture name={name} size={size} />;
  };
/** A soft disc behind the page. */
const ground = (ownColour: string): Drawing =>
  function Ground({ size, colour = ownColour }) {
    return (
      <Svg width={size} height={size} viewBox="0 0 120 120">
        <Circle cx={60} cy={60} r={60} fill={colour} />
      </Svg>
    );
  };

const [rose, mint] = ['#FBDDEB', '#D9F2E9'];

/** Every picture of the period tracker by its name. */
export const getImages = () => ({
  calendarImage: icon('calendar-month-outline'),
  calendarLeftArrowImage: icon('chevron-left'),
  calendarRightArrowImage: icon('chevron-right'),
  abdominalCrampsImage: symptom('abdominalCrampsImage'),
  pelvicPainImage: symptom('pelvicPainImage'),
  lowBackacheImage: symptom('lowBackacheImage'),
  acneImage: symptom('acneImage'),
  bloatingImage: symptom('bloatingImage'),
  checkedCheckBox: icon('checkbox-marked'),
  unCheckedImage: icon('checkbox-blank-outline'),
  nextImage: icon('chevron-right'),
  navigateBackImage: icon('chevron-left'),
  addPlusImage: icon('plus'),
  flowLikeImage: icon('water'),
  getSomeImage: mark('getSomeImage'),
  oneTimePillsImage: icon('pill'),
  ovulatinDayImage: mark('ovulatinDayImage'),
  predictedPeriodImage: mark('predictedPeriodImage'),
  typicalCycleImage: icon('sync'),
  symptomsAndMoodsQuestionImage: icon('heart-pulse'),
  medicationImage: icon('pill'),
  calendarNavigateImage: icon('calendar-month-outline'),
  leftBackgroundForProgressImage: ground(rose),
  rightBackgroundForProgressImage: ground(mint),
  fertileWindowDotImage: mark('fertileWindowDotImage'),
  selectedDateImage: mark('selectedDateImage'),
  writeIconImage: icon('pencil-outline'),
  leftBackgroundForSymptomsImage: ground(Colors.lavendarMist),
  homeImage: icon('home'),
  bulbImage: icon('lightbulb'),
  setUpImage: icon('calendar-month-outline'),
  editImage: icon('pencil-outline'),
  upArrowImage: icon('chevron-up'),
  downArrowImage: icon('chevron-down'),
  trackPeriodImage: icon('water-outline'),
  popUpImage: icon('help-circle-outline'),
  legendUpImage: icon('chevron-up'),
  legendLeftImage: icon('chevron-left'),
  cravingsImage: symptom('cravingsImage'),
  fatiqueImage: symptom('fatiqueImage'),
  breastTendernessImage: symptom('breastTendernessImage'),
  othersImage: symptom('othersImage'),
  anxiousImage: symptom('anxiousImage'),
  angryImage: symptom('angryImage'),
  emotionalImage: symptom('emotionalImage'),
  calendarImage2: icon('calendar'),
  periodDayImage: mark('periodDayImage'),
  vaginalDischargeImage: icon('water-outline'),
  crankyImage: symptom('crankyImage'),
  lazyImage: symptom('lazyImage'),
  stressedImage: symptom('stressedImage'),
  bannerBackgroundImage1: ground(Colors.lavendarMist),
  bannerBackgroundImage2: ground(rose),
  leftBackgroundCalendarImage: ground(rose),
});

export type CycleImage = keyof ReturnType<typeof getImages>;

const images = getImages();

/** One of the tracker's pictures. */
export const CustomImage = ({ source, ...look }: Look & { source: CycleImage }) => images[source](look);
