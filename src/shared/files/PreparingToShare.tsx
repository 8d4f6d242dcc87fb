/*
 * Shows a blocking spinner with a fixed text while `visible` is true.
 */
import { BlockingSpinner } from '@/components/popups/BlockingSpinner';

export const PreparingToShare = ({ visible }: { visible: boolean }) => (
  <BlockingSpinner visible={visible} text="Preparing to share" />
);
