import { createContext, useContext } from 'react';
import { Platform } from 'react-native';
import { SafeAreaInsetsContext } from './insets';
import { useWindowSize } from './windowSize';

/** In a browser the app stands in the middle of the window, no wider than a large phone. */
export const APP_MAXIMUM_WIDTH = 430;

const referenceWindow = { width: 375, height: 812 };

interface AppWindow {
  width: number;
  height: number;
}

const noBars = { top: 0, bottom: 0 };

/** How far the phone's bars keep the pages from the screen's edges. Layers begin at the edges themselves. */
export const PageBars = createContext(noBars);

function useWholeWindow(): AppWindow {
  const { width, height } = useWindowSize();
  return { width: Platform.OS === 'web' ? Math.min(width, APP_MAXIMUM_WIDTH) : width, height };
}

/** The size of the area that a page or a layer fills; read it in place of the window's own size. */
export function useAppWindow(): AppWindow {
  const { width, height } = useWholeWindow();
  const { top, bottom } = useContext(PageBars);
  return { width, height: height - top - bottom };
}

/** What the phone's bars cover of a layer; nothing of a page. */
export const useBars = () => useContext(SafeAreaInsetsContext) ?? noBars;

/** Lower than this a phone is a small one, on which pages move closer together. */
const SMALL = 650;

export const useIsSmallPhone = () => useWholeWindow().height < SMALL;

/** Who enlarges a browser's page leaves little of its height. In less than this a page has no room for its parts. */
export const LEAST_HEIGHT = 400;

/** Whether a browser's window is wide and low, as on a phone that lies on its side. */
export function useIsSideways() {
  const { width, height } = useWindowSize();
  return width > APP_MAXIMUM_WIDTH && height < LEAST_HEIGHT;
}

/** Who enlarges a browser's page makes its window smaller, and wants larger letters. */
const LEAST_IN_BROWSER = 0.95;

/** A text size drawn for the reference phone, fitted to the given window. */
export function scaledSize(size: number, { width, height }: AppWindow, inBrowser = Platform.OS === 'web'): number {
  const factor = (width / referenceWindow.width + height / referenceWindow.height) / 2;
  return Math.floor(size * Math.max(factor, inBrowser ? LEAST_IN_BROWSER : 0) + 0.5);
}

/** Fits text sizes to the window. */
export function useTextSize() {
  const window = useWholeWindow();
  return (size: number) => scaledSize(size, window);
}
