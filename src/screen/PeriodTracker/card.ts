import { cardShadow } from '@/components/theme';
import { Colors } from '@/shared/cycle/colours';

/** The white cards of the tracker. */
export const card = {
  marginHorizontal: 16,
  padding: 14,
  borderRadius: 14,
  backgroundColor: Colors.white,
  ...cardShadow,
} as const;
