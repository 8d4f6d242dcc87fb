/*
 * Covers the page with a popup during a registration: first a spinner, then congratulations with
 * the day the challenge begins. One value, state, decides both whether the popup is open and which
 * of the two it shows, so the parent moves it from undefined to 'running' to 'done' and back to
 * undefined.
 */
import { Applause } from '@/assets/pictures/applause';
import { CustomText } from '@/components/CustomText';
import { GradientPill } from '@/components/GradientPill';
import { PopupCard } from '@/components/PopupCard';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { dayText } from './dates';

interface RegisteredProps {
  /**
   * While it is 'running' there is no button, so the parent has to change the state itself, also
   * when the registration fails.
   */
  state: 'running' | 'done' | undefined;
  /**
   * A missing or unreadable date becomes empty text in dayText, because format would throw on an
   * invalid date.
   */
  start: string | number | undefined;
  onClose: () => void;
}

/** Stands over the page while somebody registers, and says when it begins. */
export function Registered({ state, start, onClose }: RegisteredProps) {
  return (
    <PopupCard visible={state !== undefined}>
      {state === 'done' ? (
        <>
          <Applause size={110} />
          <CustomText accessibilityRole="header" desc="Congratulations!" h4 bold textColor={colorSchemes.black} />
          <CustomText
            desc={'Registration complete.\nTime to gear up for the Stepathon!'}
            p1
            semibold
            center
            textColor={colorSchemes.black}
          />
          <CustomText
            desc={`The challenge will begin on ${dayText(start, 'dd MMMM yyyy')}`}
            p1
            bold
            center
            textColor={colorSchemes.qvBlue}
          />
          <CustomText
            desc="Please connect your Google Fit/Apple Health with the Quorvellin App before the challenge begins."
            p2
            regular
            center
            textColor={colorSchemes.greyBlack}
          />
          <GradientPill label="Got it" onPress={onClose} />
        </>
      ) : (
        <Spinner />
      )}
    </PopupCard>
  );
}
