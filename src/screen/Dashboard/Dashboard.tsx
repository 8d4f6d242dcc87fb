/*
 * Puts the home screen together from cards that mostly read the store themselves, and decides when
 * data is refreshed and in which order the cards stand. Hooks supply the figures, the details, the
 * booking popups and the places to scroll to. Coming into focus starts a refresh and, after food
 * was logged, a scroll back to the food tracker; effects repeat both when what they depend on
 * changes later. Offers and the nomination move below the participant's own day when they come
 * late, and several sections appear only when the start hook reports the whole home.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBars } from '@/components/appWindow';
import { BlockingSpinner } from '@/components/popups/BlockingSpinner';
import { healthCoaches, openChatWith } from '@/shared/careTeam/openChat';
import { useBooking } from './useBooking';
import { LoadFailure } from '@/components/LoadFailure';
import { TolVixInfo } from '@/shared/glucoseSensor/TolVixInfo';
import { TolVixScanModal } from '@/shared/glucoseSensor/TolVixScanModal';
import { NotificationRedirectionHandler } from '@/shared/notifications/NotificationRedirectionHandler';
import { useLate } from '@/components/useLate';
import { useOnFocus } from '@/components/useOnFocus';
import { colorSchemes, themeColour } from '@/components/theme';
import { UpdateBanner } from '@/shared/home/UpdateBanner';
import { useFreshPlan } from '@/shared/lifePlan/useFreshPlan';
import { useLifePlanGate } from '@/shared/lifePlan/useLifePlanGate';
import { useAppNavigation } from '@/routes';
import type { AppNavigation } from '@/routes';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { getProfileDetails, getQuizInfo, storeFoodGraph } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { Carousel } from './Carousel';
import { ConnectNow } from './ConnectNow';
import { DaySummaryCard } from './DaySummaryCard';
import { Footer } from './Footer';
import { HomeHeader } from './HomeHeader';
import { HealthConnectBanner } from './HealthConnectBanner';
import { HealthSummaryCard } from './HealthSummaryCard';
import { syncHealthPlatform } from '@/store/healthSync';
import { LiveSessions } from './LiveSessions';
import { NutritionCard } from './NutritionCard';
import { PeriodTrackerBanner } from './PeriodTrackerBanner';
import { UpcomingPlanList } from './UpcomingPlanList';
import { QuizModal } from './QuizModal';
import type { QuizRecord } from './QuizModal';
import { Relaxation } from './Relaxation';
import { Section } from './Section';
import { SuggestedVideo } from './SuggestedVideo';
import { AssessmentTiles, EmployerBanner, NominationCard, SubscriptionNotice } from './TopBanners';
import { useCity } from './useCity';
import { logDashboardError, useDetails } from './useDetails';
import { useLatestFigures } from './useLatestFigures';
import { useSensorReads } from './useSensorReads';
import { usePlaces } from './usePlaces';
import { useStart } from './useStart';
import { WeightBanner } from './WeightBanner';

/** The participant's home. */
export default function Dashboard() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { top } = useBars();
  const indigo = useAppSelector(isIndigoEdition);
  const participantId = useAppSelector((state) => state.product.profileDetails.id);
  // An empty object counts as not loaded, the same as missing details.
  const hasDetails = useAppSelector((state) => Object.keys(state.product.dashboardDetailData ?? {}).length > 0);
  // True as well when the product doesn't ask for nominees, since there is nothing to wait for
  // then. Otherwise the nominated list must have arrived, even if it is empty.
  const hasNominees = useAppSelector(
    ({ product }) => product.productData?.nominee_applicable !== true || 'list' in product.nominatedList,
  );
  // These flags decide where the cards stand, not whether they are shown: late ones go beneath the
  // participant's own day, so that they don't push it down.
  const [offersAreLate, nominationIsLate] = [useLate(hasDetails), useLate(hasNominees)];
  const foodLogged = useAppSelector((state) => state.foodLibrary.storefoodgraph === 'yes');
  useCity();
  useFreshPlan();
  // The names given to scrollTo below, such as 'foodTrackerView', match the refs handed out here,
  // which must be attached to their cards for a scroll to find them.
  const { scroll, page, nutritionView, foodTrackerView, eventsView, whole, rememberPlaces, scrollTo } = usePlaces();
  const { readsSensors, openingPlan } = useStart(whole);
  // This hook and the next both return a load function, hence the new names: one fetches figures,
  // the other details, and each is the retry of its own cards.
  const { day, today, outdated, dateBefore, yesterday, weights, loading, load: loadFigures } = useLatestFigures(whole);
  const { failed, awaited, load: loadDetails } = useDetails(whole);
  const { needLifePlan, popup: planPopup } = useLifePlanGate();
  const { book, popups: bookingPopups } = useBooking();
  const sensorRead = useSensorReads();
  const sensorPlan = useAppSelector(
    (state) => state.product.dashboardDetailData?.nfcDetail?.isTolVixPlanActive === true,
  );
  const [explainsSensor, setExplainsSensor] = useState(false);
  // The quiz that was tapped. The modal is mounted only while this is set, so closing it throws
  // its state away and the next quiz starts afresh.
  const [quiz, setQuiz] = useState<QuizRecord>();

  /** Looks for what is new; cards and figures load by themselves. */
  const refresh = async () => {
    // Once the profile is there, everything else follows.
    if (!participantId) await dispatch(getProfileDetails(store.getState().auth.user.email ?? ''));
    else if (await syncHealthPlatform()) await loadFigures();
  };

  // The mark in the store is cleared only after scrollTo reports success. If the scroll didn't
  // happen, the mark stays and the next focus tries again.
  const returnToFood = async () => {
    // A page beneath another one can't be scrolled.
    if (!foodLogged || !navigation.isFocused()) return;
    if (await scrollTo('foodTrackerView', false)) dispatch(storeFoodGraph(''));
  };

  // A ref, not state, because setting it needs no new drawing. It stays true once the screen has
  // been in focus.
  const wasShown = useRef(false);
  useOnFocus(() => {
    wasShown.current = true;
    void refresh();
    void returnToFood();
  });
  // Before the first focus this does nothing, since that focus refreshes by itself. As an effect
  // event it sees the latest values without making the effect run for them.
  const refreshAgain = useEffectEvent(() => {
    if (wasShown.current) void refresh();
  });
  // On a first start without a profile, refresh only fetches it. The participant id that then
  // reaches the store runs this effect, and the second refresh goes on to the health sync. A new
  // day does the same for a screen that was left open.
  useEffect(() => refreshAgain(), [participantId, day]);
  const returnAgain = useEffectEvent(() => void returnToFood());
  // Covers food logged while the screen is already in focus. Clearing the mark runs this once
  // more, but returnToFood then stops at its first check.
  useEffect(() => returnAgain(), [foodLogged]);

  // The store is read at the tap, so the details needn't be followed for this. Only the first
  // product counts: FAQ leads to the nutritionist, anything else, or no product, to the health
  // coaches. The parameter page is a navigation object and hides the ref of the same name.
  const openChat = (page: AppNavigation) => {
    const [first] = store.getState().product.dashboardDetailData?.products ?? [];
    const roles = first?.type === 'FAQ' ? ['nutritionist'] : healthCoaches;
    openChatWith(roles, participantId ?? '', page).catch((error: unknown) =>
      logDashboardError(error, 'getHealthCoachDetails'),
    );
  };

  // The quiz data is asked for before the modal opens, so loading is already under way when it
  // appears.
  const openQuiz = (tapped: QuizRecord) => {
    dispatch(getQuizInfo(tapped));
    setQuiz(tapped);
  };

  // With keys, so that a card that changes its place stays what it is.
  const offers = [
    failed && !hasDetails && (
      <LoadFailure key="failure" text="Your offers and contacts couldn't be loaded." onRetry={loadDetails} />
    ),
    <Carousel key="offers" onChat={openChat} onQuiz={openQuiz} />,
    <WeightBanner key="weight" weights={weights} needLifePlan={needLifePlan} />,
    <SubscriptionNotice key="subscription" />,
    readsSensors && (
      <TolVixScanModal
        key="sensor"
        bannerVisible={sensorPlan}
        backgroundData={sensorRead}
        handleInfoScreen={() => setExplainsSensor(true)}
      />
    ),
    <PeriodTrackerBanner key="cycle" />,
    whole && <ConnectNow key="contacts" onBook={(coach) => book(coach, 'coach')} />,
  ];
  // One element for two possible places; the list below puts it in just one of them, so it is
  // never mounted twice.
  const nomination = whole && <NominationCard key="nomination" />;
  // Empty until the whole home is shown, so it can be spread into the list without a check.
  const ownDay = whole
    ? [
        <HealthSummaryCard key="summary" figures={today} loading={loading} onRetry={loadFigures} />,
        <UpcomingPlanList key="plan" />,
        <DaySummaryCard key="day" date={dateBefore} figures={yesterday} loading={loading} onRetry={loadFigures} />,
        <Section key="nutrition" title="Your Nutrition Tracker" ref={nutritionView}>
          <NutritionCard
            figures={today}
            outdated={outdated}
            loading={loading}
            onRetry={loadFigures}
            ref={foodTrackerView}
          />
        </Section>,
        <Relaxation key="relaxation" onBook={(coach) => book(coach, 'counsellor')} />,
      ]
    : [];

  // With offers late and the nomination on time, the order is nomination, own day, offers. Because
  // it is one keyed list, a card that moves keeps its state, and false entries draw nothing. The
  // footer waits until the details are there or no longer awaited. Popups stand outside the scroll
  // view and so don't move with it.
  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo), paddingTop: top }]}>
      <ScrollView ref={scroll} showsVerticalScrollIndicator={false}>
        <View ref={page} onLayout={rememberPlaces}>
          <HomeHeader needLifePlan={needLifePlan} readsSensors={readsSensors} />
          <View style={styles.sheet}>
            <UpdateBanner />
            <EmployerBanner />
            <AssessmentTiles stay={offersAreLate} />
            <HealthConnectBanner />
            {[
              ...(offersAreLate ? [] : offers),
              !nominationIsLate && nomination,
              ...ownDay,
              ...(offersAreLate ? offers : []),
              nominationIsLate && nomination,
            ]}
            {whole && (
              <>
                <SuggestedVideo />
                <LiveSessions ref={eventsView} />
                {(hasDetails || !awaited) && <Footer />}
              </>
            )}
          </View>
        </View>
      </ScrollView>
      {planPopup}
      <TolVixInfo modalVisible={explainsSensor} onClose={() => setExplainsSensor(false)} />
      {bookingPopups}
      {quiz && <QuizModal quiz={quiz} onClose={() => setQuiz(undefined)} onChat={() => openChat(navigation)} />}
      <BlockingSpinner visible={openingPlan} text="Please wait.." />
      <NotificationRedirectionHandler
        onEventsNotification={() => void scrollTo('eventsView', true)}
        onNutrition={() => void scrollTo('nutritionView', true)}
      />
    </View>
  );
}

/**
 * The page behind the sheet has the theme's colour, which shows at the rounded top corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    gap: 22,
    paddingHorizontal: 16,
    paddingTop: 22,
    paddingBottom: 32,
    borderTopLeftRadius: 26,
    borderTopRightRadius: 26,
    backgroundColor: colorSchemes.white,
  },
});
