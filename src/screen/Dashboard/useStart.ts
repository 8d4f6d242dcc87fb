/*
 * Runs the home page's start in two effects. Once the page is drawn, the first reports the
 * landing, fills the libraries, sends the device token and listens for a new one. The second also
 * waits for a participant id and keeps an order: find out whether the phone reads sensors,
 * describe the participant to analytics, then perhaps offer a plan. The returned flags tell the
 * page whether sensors can be read and whether a plan is being opened.
 */
import { isSaturday } from 'date-fns/isSaturday';
import { useEffect, useEffectEvent, useState } from 'react';
import { joinedName } from '@/domain/people/names';
import { handleClevertapSource, isKZTUser } from '@/domain/people/partners';
import { useAppNavigation } from '@/routes';
import { nfcSupported } from '@/platform/nfc';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';
import { captureEvent, captureUserProperties } from '@/services/analytics';
import { openPlans } from '@/shared/shop/openPlans';
import { store, useAppDispatch, useAppSelector } from '@/store';
import {
  getAudioLibraryData,
  getFAQData,
  getHealthTvLibraryData,
  getNavigatorData,
  getVideoLibraryData,
  PlanDetailPeludrix,
  romoveApplyEventsData,
  storeSelectedSubscriptionCategory,
} from '@/store/actions';
import { sendDeviceToken } from '@/store/deviceToken';
import { logDashboardError } from './useDetails';

/**
 * A storage key. Whatever stands under it, even 'false', means that the offer has been made; only
 * null lets it through.
 */
const OFFERED = 'peludrixPopup';

/** Nothing else can be touched while the offered plan is on its way. */
const PATIENCE = 10_000;

/** Tells the engagement service who the participant is. */
async function describeParticipant(readsSensors: boolean) {
  const { product } = store.getState();
  const { profileDetails: profile, productData: plan } = product;
  const tell = (properties: Record<string, unknown>) => captureUserProperties(properties);
  tell({ UserStatus: profile.userStatus });
  // Asks whether the field exists, not whether it is true: a plan with corporate false is
  // reported, a plan without the field is not.
  if (plan && 'corporate' in plan) tell({ Corporate: plan.corporate });
  if (plan?.corporateName) tell({ 'Corporate name': plan.corporateName });
  if (plan && 'corporateNominee' in plan) tell({ 'Corporate nominee': plan.corporateNominee });
  tell({ NFCSupported: readsSensors });
  // A missing source is sent as an empty string.
  if (!isKZTUser(product)) tell({ source: profile.source?.toLowerCase() ?? '' });
  const name = joinedName(profile.firstName, profile.middleName, profile.lastName);
  if (name) tell({ Name: name });
  // Takes the first active plan. If that one has no code, nothing is sent, even when a later
  // active plan has one.
  const programme = profile.subscriptionPlans?.find(({ isActive }) => isActive)?.programCode;
  // Sent after the plain source above, so this value is the later of the two.
  if (programme) tell({ 'Program Code': programme, source: handleClevertapSource(profile.source, programme) });
}

/**
 * What the home page does once it has been drawn: who is here, on which phone, and what the plan offers
 * for the first time.
 */
export function useStart(drawn: boolean) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const participantId = useAppSelector((state) => state.product.profileDetails.id);
  const [readsSensors, setReadsSensors] = useState(false);
  const [openingPlan, setOpeningPlan] = useState(false);

  const openDefaultPlan = async (planId: string) => {
    setOpeningPlan(true);
    const plan = { planId, userId: participantId ?? '' };
    const reason = await dispatch(PlanDetailPeludrix(plan, { navigation }, PATIENCE));
    // A reason goes to the log and not to the participant, and the page is freed again on the next
    // line.
    if (reason) logDashboardError(new Error(reason), 'getApiData');
    setOpeningPlan(false);
  };

  const offerPlan = async () => {
    const plan = store.getState().product.productData;
    if (!plan?.planDialogDisplay || (await storage.getItem(OFFERED)) !== null) return;
    // Noted before anything opens, so an offer whose opening fails is not repeated at the next
    // start.
    await storage.setItem(OFFERED, 'false');
    dispatch(storeSelectedSubscriptionCategory([]));
    if (plan.defaultPlanId) await openDefaultPlan(plan.defaultPlanId);
    else openPlans(navigation, { closes: true });
  };

  const start = useEffectEvent(() => {
    const { auth, videoLibrary } = store.getState();
    const email = auth.user.email ?? '';
    captureEvent('Dashboard_Landed', auth.user);
    if (isSaturday(new Date())) dispatch(romoveApplyEventsData([]));
    // What could not be had at the start is asked for again.
    if (videoLibrary.videoLibraryData.length === 0) void dispatch(getVideoLibraryData());
    if (videoLibrary.FAQData.length === 0) void dispatch(getFAQData());
    if (videoLibrary.audioLibraryData.length === 0) void dispatch(getAudioLibraryData());
    // Asked for at each start, unlike the three lists above, which are skipped once the store has
    // them.
    void dispatch(getHealthTvLibraryData());
    void sendDeviceToken(email);
    // What onTokenRefresh returns is passed on as the effect's cleanup. A refreshed token is sent
    // with the email read at the start.
    return push.onTokenRefresh(() => void sendDeviceToken(email));
  });
  useEffect(() => (drawn ? start() : undefined), [drawn]);

  const startWithProfile = useEffectEvent((id: string) => {
    void dispatch(getNavigatorData(id));
    // A failed check counts as no support, so that the description and the offer still follow.
    return nfcSupported()
      .catch(() => false)
      .then(async (supported) => {
        setReadsSensors(supported);
        await describeParticipant(supported);
        await offerPlan();
      });
  });
  // Runs again when the participant id changes. Describing and offering are caught together here,
  // so an error in the first also skips the offer.
  useEffect(() => {
    if (drawn && participantId) {
      startWithProfile(participantId).catch((error: unknown) => logDashboardError(error, 'setCleverTapProfile'));
    }
  }, [drawn, participantId]);

  return { readsSensors, openingPlan };
}
