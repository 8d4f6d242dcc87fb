import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

const quietly = (asked: Promise<void>) => void asked.catch(() => undefined);

/** Lets the phone be turned, as films want it. */
export const allowTurning = () => quietly(unlockAsync());

export const lockUpright = () => quietly(lockAsync(OrientationLock.PORTRAIT_UP));
