import { moreIcons } from './moreIcons';
import { startIcons } from './startIcons';

const icons = { ...startIcons, ...moreIcons };

export type IconName = keyof typeof icons;

/** The outline of an icon. */
export function useIconPath(name: IconName): string | undefined {
  return icons[name];
}
