import type { AccessibilityRole, ViewProps } from 'react-native';

/** What screen readers call the controls that not every phone or browser knows. */
export interface SpokenRoles {
  tab: AccessibilityRole;
  /** Of a field whose value is chosen from a list. */
  choice: AccessibilityRole;
  /** For buttons of which one is chosen, such as the days of a month. */
  chosen: (isChosen: boolean | undefined) => ViewProps;
}
