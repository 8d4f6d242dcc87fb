import { useAppWindow } from '@/components/appWindow';

/** The size of a test's picture: a low phone has room for little more than the words and the clock. */
export const useTestPicture = () => useAppWindow().height * 0.22;
