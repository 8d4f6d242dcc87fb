import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

/** What a page of a fitness test asks. */
export const QuestionText = ({ text }: { text: string }) => (
  <CustomText accessibilityRole="header" desc={text} h3 semibold center textColor={colorSchemes.white} />
);
