/*
 * Follows a weighing from the empty scale to the saved weight. The props bring the state of the
 * scale in, and the page itself keeps only what was saved and the text of the goal popup. "Save"
 * runs submit, which marks the reading as saved and fills the popup; closing the popup runs
 * openDetails, which fetches the newest weighings and moves on to the details page, or hands over
 * to onNoDetails when there is nothing to show. Leaving for the chat skips that fetch.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { CustomText } from '@/components/CustomText';
import { MessagePage } from '@/components/MessagePage';
import { SpokenText } from '@/components/SpokenText';
import { colorSchemes, themeColour } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useSettled } from '@/components/useSettled';
import { useSingleRun } from '@/components/useSingleRun';
import { latestWeightData } from '@/domain/weight/weighings';
import { poundsOf } from '@/domain/basics/units';
import { showWeightGoalPopup } from '@/domain/weight/weightGoalTexts';
import { useAppNavigation } from '@/routes';
import type { Answer } from '@/services/ask';
import { newestReply } from '@/services/newestReply';
import { showToast } from '@/services/notices';
import { getHealthDataBasedonCount } from '@/services/requests/progress';
import { useAppSelector } from '@/store';
import { isIndigoEdition, loadGoals, regionUnits, signedInEmail } from '@/store/selectors';
import { WeightGoalPopup } from '@/shared/weight/WeightGoalPopup';
import { DotsLoader } from './DotsLoader';
import { WeightMachine } from './pictures';

const RING_GROWS_FOR = 3000;
/** A weight that has not changed for so long is told to those who can't see it. */
const SETTLES_IN = 1000;

interface WeighingProps {
  /** Until the scale is ready. */
  waits: boolean;
  /** Kilograms, as the scale tells them. */
  weight: number | string | null | undefined;
  /**
   * Only the ring looks at this: it is drawn to 100 percent when true and to 85 before. Whether
   * "Save" can be pressed depends on reading and moves.
   */
  isFull: boolean;
  /** What can be saved; each of them once. */
  reading: object | undefined;
  /** The weight may still become another one: it can't be saved yet. */
  moves?: boolean;
  /**
   * Labels the ring while there is no weight, and is the heading as long as there is no reading or
   * the weight moves.
   */
  measuring: string;
  onBack: () => void;
  onRetry: () => void;
  /** Nothing when there was nothing to send. */
  save: () => Promise<Answer<unknown>> | undefined;
  /** The weight is saved, but there are no details to show. */
  onNoDetails: () => void;
}

/** Shows somebody on a scale how it goes, saves the weight, and leads over its goal to its details. */
export function WeighingUnderWay(props: WeighingProps) {
  // A caller that leaves moves out lets its weight be saved as soon as there is a reading.
  const { waits, weight, isFull, reading, moves = false, measuring, onBack, onRetry, save, onNoDetails } = props;
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { width } = useAppWindow();
  const colour = themeColour(useAppSelector(isIndigoEdition));
  const email = useAppSelector(signedInEmail);
  const firstName = useAppSelector((state) => state.product.profileDetails.firstName);
  const plan = useAppSelector((state) => state.product.productData.lifePlanRequests);
  const inPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  // The same flag picks the unit here and for the weight in submit. They must stay together, or
  // the popup would set pounds against kilograms.
  const goal = loadGoals(plan, inPounds).WeightGoal;
  // The reading is compared by identity, so a new object can be saved even if its figures are the
  // same. The weight is kept because the prop may have changed by the time the details open.
  const [saved, setSaved] = useState<{ reading: typeof reading; weight: typeof weight }>();
  const [cheer, setCheer] = useState<string>();
  // useState keeps the first result, so all openings of this page share one tracker. The effect
  // returns forget as its clean-up, which runs when the page goes.
  const [openings] = useState(newestReply);
  useEffect(() => openings.forget, [openings]);

  // Zero is a weight and gives "0 kg"; null, undefined and an empty text give no label at all.
  const shown = weight || weight === 0 ? `${weight} kg` : '';
  // Only this delayed text goes to SpokenText, while the ring shows each weight at once.
  const settled = useSettled(shown, SETTLES_IN);

  // When save returns undefined, nothing is marked and nothing is told.
  const [submit, saving] = useSingleRun(async () => {
    const answer = await save();
    if (!answer) return;
    if (answer.ok) {
      // Both come from the render whose save was called, so a value that arrives during the
      // request is not marked as saved.
      setSaved({ reading, weight });
      // It waits for those who come back to the scale: the details are reached from there.
      const own = inPounds ? poundsOf(Number(weight)) : Number(weight);
      // With kilograms, a weight of "72.5" is passed as the number 72.5 with "kg"; in pounds the
      // number is converted first.
      setCheer(showWeightGoalPopup(firstName ?? '', goal, own, inPounds ? 'lbs' : 'kg'));
    }
    // Successful and failed answers both come here.
    conclude(answer, { what: 'weight' });
  });

  // Runs when the popup closes. Clearing the text first takes the popup away before the request
  // starts.
  const [openDetails, opening] = useSingleRun(async () => {
    setCheer(undefined);
    const { isNewest } = openings.begin();
    const answer = await getHealthDataBasedonCount(email, 2, 'BODY_WEIGHT');
    // A reply that is outdated, or that comes when another page is in front, is dropped. Otherwise
    // it would pull somebody who has gone on into the details.
    if (!isNewest() || !navigation.isFocused()) return;
    // Undefined stands for a failed request as well as for a list without usable data, so one
    // fallback below serves both.
    const details = answer.ok
      ? latestWeightData(answer.body.bodyWeightList, goal, saved?.weight ?? undefined)
      : undefined;
    if (details) return navigation.navigate('Details', { weightData: details, screenFrom: 'devices' });
    // The reason is added only for a failed request; otherwise trim removes the space that is left
    // at the end.
    showToast(`Your weight is saved, but it can't be shown now. ${answer.ok ? '' : answer.reason}`.trim(), 'long');
    onNoDetails();
  });

  const talk = () => {
    setCheer(undefined);
    navigation.resetTo('Life', { screen: 'ChatScreen' });
  };

  // Once its reading is saved, "Save" is disabled until another reading object comes. While the
  // details are being fetched that condition is lifted and the button shows itself busy instead.
  return (
    <>
      {waits ? (
        <MessagePage colour={colour} picture={<WeightMachine />} text="Please stand on the scale" onBack={onBack} />
      ) : (
        <MessagePage
          colour={colour}
          picture={
            <ProgressRing
              label={shown || measuring}
              size={width * 0.65}
              lineWidth={12}
              percent={isFull ? 100 : 85}
              growsFor={RING_GROWS_FOR}
              colour={colorSchemes.aquaMarine}
              trackColour="rgba(255, 255, 255, 0.2)"
            >
              <CustomText
                desc={shown}
                h2
                bold
                center
                adjustfont
                numberOfLines={1}
                textColor={colorSchemes.white}
                style={styles.weight}
              />
            </ProgressRing>
          }
          action={
            reading ? (
              <View style={styles.buttons}>
                <Button
                  label="Retry"
                  kind="outlined"
                  colour={colour}
                  disabled={saving}
                  onPress={onRetry}
                  style={styles.button}
                />
                <Button
                  label="Save"
                  disabled={moves || (reading === saved?.reading && !opening)}
                  busy={saving || opening}
                  onPress={submit}
                  style={styles.button}
                />
              </View>
            ) : (
              <DotsLoader />
            )
          }
          onBack={onBack}
        >
          <View style={styles.line}>
            {(!reading || moves) && (
              <CustomText
                accessibilityRole="header"
                desc={measuring}
                h4
                semibold
                center
                textColor={colorSchemes.white}
              />
            )}
          </View>
        </MessagePage>
      )}
      <SpokenText text={waits ? '' : settled} />
      <WeightGoalPopup text={cheer} onClose={openDetails} onTalk={talk} />
    </>
  );
}

const styles = StyleSheet.create({
  weight: { maxWidth: '80%' },
  // Its room stays without the words: "Save" keeps its place.
  line: { minHeight: 32 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { minWidth: 120 },
});
