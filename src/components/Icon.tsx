import { useIconPath } from './icons';
import type { IconName } from './icons';
import { colorSchemes } from './theme';
import { Path, Svg } from './vector';

export type { IconName } from './icons';

interface IconProps {
  name: IconName;
  size?: number;
  colour?: string;
}

/** One icon of the app's set; the control around it carries the label. */
export function Icon({ name, size = 24, colour = colorSchemes.blackOpacity08 }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={useIconPath(name)} fill={colour} />
    </Svg>
  );
}
