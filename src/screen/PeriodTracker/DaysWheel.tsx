import { ScrollPicker } from '@/components/pickers/ScrollPicker';
import { createNumberArray } from '@/domain/cycle/cycles';
import { Colors } from '@/shared/cycle/colours';

interface DaysWheelProps {
  label: string;
  /** The highest number of days. */
  last: number;
  /** Where it opens. */
  value: number;
  onChange: (days: number) => void;
}

/** A wheel with numbers of days, from one. */
export const DaysWheel = ({ label, last, value, onChange }: DaysWheelProps) => (
  <ScrollPicker
    accessibilityLabel={label}
    dataSource={createNumberArray(1, last)}
    selectedIndex={value - 1}
    itemHeight={50}
    wrapperHeight={150}
    scrollerWidth={140}
    borderColor={Colors.newThemeBlue}
    onValueChange={onChange}
  />
);
