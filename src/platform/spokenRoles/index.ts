import type { SpokenRoles } from './types';

export const spokenRoles: SpokenRoles = {
  tab: 'tab',
  choice: 'combobox',
  // Of a button a browser tells nobody that it is selected.
  chosen: (isChosen) => ({ 'aria-pressed': isChosen }) as object,
};
