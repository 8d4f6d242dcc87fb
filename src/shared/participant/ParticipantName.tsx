import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { fullName } from '@/domain/people/names';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';

/** Tells a coach whose data a page shows; it stands below the title. Participants see only their own. */
export function ParticipantName() {
  const name = useAppSelector((state) => (isCoach(state) ? fullName(state.product.patientProfileDetails) : ''));
  if (!name) return null;
  return <CustomText desc={name} p2 semibold numberOfLines={2} textColor={colorSchemes.white} />;
}
