import { Platform } from 'react-native';
import type { SpokenRoles } from './types';

const onIphone = Platform.OS === 'ios';

export const spokenRoles: SpokenRoles = {
  // An iPhone knows neither of them, and would say nothing of what a tap does.
  tab: onIphone ? 'button' : 'tab',
  choice: onIphone ? 'button' : 'combobox',
  chosen: (isChosen) => ({ 'aria-selected': isChosen }),
};
