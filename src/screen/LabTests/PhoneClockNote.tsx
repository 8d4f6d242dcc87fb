import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { hasClinicClock } from '@/domain/bookings/bookingTimes';

/** Whose clock the time of a visit is told by, where that isn't the clock at the address. */
export const PhoneClockNote = ({ time }: { time: string }) =>
  !hasClinicClock(new Date(time)) && (
    <CustomText
      desc="Times are by your phone's clock, which is not that of India. The visit is in India."
      p2
      semibold
      textColor={colorSchemes.greyBlack}
    />
  );
