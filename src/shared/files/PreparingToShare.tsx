import { BlockingSpinner } from '@/components/BlockingSpinner';

export const PreparingToShare = ({ visible }: { visible: boolean }) => (
  <BlockingSpinner visible={visible} text="Preparing to share" />
);
