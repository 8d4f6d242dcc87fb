import { AccessibilityInfo } from 'react-native';

let wanted = false;
const note = (less: boolean) => void (wanted = less);

AccessibilityInfo.isReduceMotionEnabled().then(note, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

/** Whether somebody has asked the phone for less movement; it may be switched while the app is open. */
export const wantsLessMotion = () => wanted;
