/*
 * Passes the callback on as the prop that React Native's own texts understand.
 */
import type { LongPress } from './types';

export const longPress: LongPress = (onLongPress) => ({ onLongPress });
