import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

interface TickProps {
  on: boolean;
  size?: number;
  /** Of a set one. */
  colour?: string;
}

/** The mark of something to choose; the control around it says whether it is chosen. */
export const Tick = ({ on, size, colour = colorSchemes.appButtonTheme }: TickProps) => (
  <Icon name={on ? 'check-circle' : 'radiobox-blank'} size={size} colour={on ? colour : colorSchemes.buttonBlack} />
);
