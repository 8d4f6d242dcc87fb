/*
 * Turns a press on a coach into one of three outcomes: the free times at once, a warning, or an
 * offer. book builds the record for the SlotBooking route and lets bookingStep choose; a step
 * other than 'book' is kept in asking, which decides the popup to show and holds the record until
 * a button needs it. The caller must render popups, or a warning or an offer has nowhere to
 * appear.
 */
import { useState } from 'react';
import { bookingStep } from '@/domain/bookings/bookingStep';
import type { bookingOrders } from '@/domain/bookings/bookingStep';
import { isGarnetholmUser, isVaskornUser } from '@/domain/people/partners';
import { getLoggedInType } from '@/domain/people/roles';
import { useAppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import type { CareTeamMember } from '@/services/records';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { showToast } from '@/services/notices';
import { store, useAppDispatch } from '@/store';
import { PlanDetailPeludrix } from '@/store/actions';
import { CustomSlotBookingPopup, HealthCoachModal } from '@/shared/careTeam/ContactPopups';

/** What the page of free times needs of a coach. */
interface BookingRecord {
  name?: string;
  profilepic?: string;
  receiverId?: string;
  type: string;
}

type Coach = CareTeamMember & { profile_image?: string | null };

/** Books a session with a coach, after the warning or the offer that the participant's plan asks for. */
export function useBooking() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const [asking, setAsking] = useState<{ step: 'warning' | 'offer'; record: BookingRecord }>();

  const open = (record: BookingRecord | undefined) => {
    if (record) navigation.navigate('SlotBooking', record);
  };

  const book = (coach: Coach, order: keyof typeof bookingOrders) => {
    // Read at the press and not subscribed to, so the choice rests on the plan as it stands at
    // that moment.
    const { product } = store.getState();
    const plan = product.productData;
    const record = {
      name: coach.name,
      profilepic: coach.profile_image || coach.user_image || undefined,
      receiverId: coach.receiverId,
      type: getLoggedInType(coach.role),
    };
    const step = bookingStep(order, {
      specialization: coach.specialization,
      sensorPlan: plan?.cgmplan,
      corporate: Boolean(plan?.corporate),
      purchased: Boolean(plan?.subscriptionPurcahse),
      bookFreely: isVaskornUser(product) || isGarnetholmUser(product),
    });
    if (step === 'book') open(record);
    else setAsking({ step, record });
  };

  // The care team's reply serves only as a check: its content is not used. If it is ok, the record
  // kept since book opens the free times; if not, the failure is told and SlotBooking stays
  // closed.
  const goOn = async () => {
    const team = await getHealthCoachDetails(store.getState().product.profileDetails.id ?? '');
    if (team.ok) open(asking?.record);
    else tellFailure(team);
  };

  const popups = (
    <>
      <HealthCoachModal
        showHealthCoachModal={asking?.step === 'warning'}
        handleHealthCoachModal={() => {
          setAsking(undefined);
          navigation.navigate('ChatScreen');
        }}
        handleSlot={() => void goOn()}
      />
      <CustomSlotBookingPopup
        showcustomModal={asking?.step === 'offer'}
        handleCustomModal={() => {
          setAsking(undefined);
          // asking is still the value of this render, so the record is at hand although the line
          // above has cleared the state.
          open(asking?.record);
        }}
        handleNavigation={() => {
          setAsking(undefined);
          const { profileDetails, productData } = store.getState().product;
          const plan = { userId: profileDetails.id ?? '', planId: productData?.defaultPlanId ?? '' };
          // The action resolves with a reason when there is something to tell; an empty one shows
          // no toast.
          void dispatch(PlanDetailPeludrix(plan, { navigation })).then((reason) => reason && showToast(reason));
        }}
      />
    </>
  );

  return { book, popups };
}
