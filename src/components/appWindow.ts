import { Platform, useWindowDimensions } from 'react-native';

/** In a browser the app stands in the middle of the window, no wider than a large phone. */
export const APP_MAXIMUM_WIDTH = 430;

const referenceWindow = { width: 375, height: 812 };

interface AppWindow {
  width: number;
  height: number;
}

/** The size of the area that the app fills; read it in place of the window's own size. */
export function useAppWindow(): AppWindow {
  const { width, height } = useWindowDimensions();
  return { width: Platform.OS === 'web' ? Math.min(width, APP_MAXIMUM_WIDTH) : width, height };
}

/** Lower than this a phone is a small one, on which pages move closer together. */
const SMALL = 650;

export const useIsSmallPhone = () => useAppWindow().height < SMALL;

/** A text size drawn for the reference phone, fitted to the given window. */
export function scaledSize(size: number, { width, height }: AppWindow): number {
  const factor = (width / referenceWindow.width + height / referenceWindow.height) / 2;
  return Math.floor(size * factor + 0.5);
}
