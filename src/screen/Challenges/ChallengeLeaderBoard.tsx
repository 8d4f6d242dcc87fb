/*
 * Shows the ranking of a step challenge or of a combined step and weight event. The type in the
 * route picks one section out of the loaded answer, and that section supplies the rows, the own
 * rank, the title and the switches for rules and details. A press on a row keeps its entry in the
 * state, from which StatsSheet is filled. From an event the same page can be pushed once more with
 * the type 'STEP' for its walkathon.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { Thumbnail } from '@/components/Thumbnail';
import { stepStatus } from '@/domain/day/challengeSteps';
import { groupByDateStepsData } from '@/domain/day/readings';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { LeaderboardEntry, LeaderboardSection } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLeaderBoardDetails } from '@/store/actions';
import { OwnCard } from './OwnCard';
import { StatsSheet } from './StatsSheet';

/**
 * Place counts from 0, as in the list, and the row shows and reads out one more. Section carries
 * the rules by which the row is judged, and not only its look.
 */
interface RowProps {
  entry: LeaderboardEntry;
  place: number;
  isOwn: boolean;
  withImpact: boolean;
  section: LeaderboardSection;
  onPress: () => void;
}

/**
 * Presses are barred only if dropdownCLick is exactly false; a section without that field leaves
 * the rows open.
 */
function BoardRow({ entry, place, isOwn, withImpact, section, onPress }: RowProps) {
  const { name, userImage, totalStepsTaken, overAllImpact } = entry;
  // Steps without any grouping count as no days. The sign for a failure needs at least one day, so
  // somebody who hasn't recorded anything yet isn't marked.
  const days = groupByDateStepsData(entry.steps) ?? [];
  const hasFailed = days.length > 0 && stepStatus(days, section) === 'failed';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${place + 1}, ${name ?? ''}, ${totalStepsTaken ?? 0} steps`}
      disabled={section.dropdownCLick === false}
      onPress={onPress}
      style={[styles.row, isOwn && styles.own]}
    >
      <CustomText desc={place + 1} p1 bold textColor={colorSchemes.blackTwo} style={styles.rank} />
      <Thumbnail source={userImage} size={30} />
      <View style={styles.fill}>
        <CustomText desc={name} p1 semibold numberOfLines={1} textColor={colorSchemes.blackTwo} />
        {withImpact && (
          <CustomText
            desc={`Overall impact ${overAllImpact?.overAllWeightImpact ?? 0} kg | ${overAllImpact?.point ?? 0} Points`}
            p3
            regular
            numberOfLines={1}
            textColor={colorSchemes.greyBlack}
          />
        )}
      </View>
      {hasFailed && <Icon name="alert" size={20} colour={colorSchemes.wateronTwo} />}
      <CustomText desc={totalStepsTaken ?? 0} p1 bold textColor={colorSchemes.blackTwo} />
    </Pressable>
  );
}

/**
 * An event has a fixed title. For 'STEP' a missing dropdownCLick counts like false: both give
 * "Walkathon Leaderboard", and only true gives the plain "Leaderboard".
 */
function titleOf(type: string, { dropdownCLick }: LeaderboardSection) {
  if (type === 'STEP_WEIGHT_EVENT') return 'Challenge Leaderboard';
  return type === 'STEP' && dropdownCLick !== true ? 'Walkathon Leaderboard' : 'Leaderboard';
}

/** Everybody who takes part in a challenge, the best first. */
export default function ChallengeLeaderBoard() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  // Without a type neither section is picked, and the page stays without rows.
  const { challengeId = '', challengeType = '', challengeName } = useRouteParameters('ChallengeLeaderBoard');
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  // The type is part of the key, because an event and its walkathon share the challengeId but are
  // asked for separately. Without it one could show what was loaded for the other.
  const load = useLoaded(
    `${participantId}/${challengeId}/${challengeType}`,
    () => dispatch(getLeaderBoardDetails(challengeId, participantId, challengeType)),
    { onFocus: true },
  );
  // Kept apart from showsStats on purpose: closing only hides the sheet, and the entry stays, so
  // that the sheet doesn't lose its content while it goes away.
  const [opened, setOpened] = useState<{ entry: LeaderboardEntry; isOwn: boolean }>();
  const [showsStats, setShowsStats] = useState(false);
  const isEvent = challengeType === 'STEP_WEIGHT_EVENT';
  const isSteps = challengeType === 'STEP';
  // Falls back to an empty section while loading and for other types, so that the fields below can
  // be read without further checks.
  const section = (isSteps ? load.value?.stepResponse : isEvent ? load.value?.weightResponse : undefined) ?? {};
  const entries = section.otherParticipants ?? [];
  // Ranks count from 1 and places from 0: rank 3 becomes place 2. A missing rank gives -1, which
  // is no row's place, so no row is marked as the own one.
  const ownPlace = Number(section.participantRank ?? 0) - 1;

  // The own card is shown for an event even without a rank, but for steps only with one.
  // WalkathonRank is null for an event that has no step rank yet and undefined on a step board, so
  // OwnCard can tell the two apart. Push puts a second leaderboard on top of this one, and going
  // back returns to the event.
  const header = (
    <View style={styles.head}>
      <LoadNotice load={load} failure="The leaderboard couldn't be loaded." />
      {load.value && (isEvent || (isSteps && ownPlace >= 0)) && (
        <OwnCard
          section={section}
          walkathonRank={isEvent ? (load.value.stepResponse?.participantRank ?? null) : undefined}
          onWalkathon={() =>
            navigation.push('ChallengeLeaderBoard', {
              challengeId,
              disable: true,
              challengeName,
              challengeType: 'STEP',
            })
          }
        />
      )}
      {isSteps && section.dropdownCLick === true && (
        <Button
          label="Check Rules"
          kind="outlined"
          onPress={() => navigation.push('ChallengeDetail', { challengeId, disable: true, challengeType })}
          style={styles.rules}
        />
      )}
      {Boolean(section.description) && (
        <CustomText
          desc={section.description ?? ''}
          p2
          regular
          textColor={colorSchemes.blackTwo}
          style={styles.notice}
        />
      )}
      {load.value && (
        <View style={styles.columns}>
          <CustomText desc="Rank" p2 bold textColor={colorSchemes.blackTwo} style={styles.rank} />
          <CustomText desc="Name and Progress" p2 bold textColor={colorSchemes.blackTwo} />
        </View>
      )}
    </View>
  );

  // The entries are shown in the order in which they come. Marking the own row by its place relies
  // on that order matching the ranks: with rank 1, the first entry has to be the participant's.
  // The text for an empty board waits until something is loaded, so that it doesn't appear beside
  // the loading notice.
  return (
    <SheetPage title={titleOf(challengeType, section)} onBack={navigation.goBack}>
      <LongList
        items={entries}
        keyOf={(_, place) => String(place)}
        header={header}
        empty={load.value && (isEvent ? 'Scores will be visible \n Week 2 onwards' : 'No Records Found')}
        contentContainerStyle={styles.end}
        renderRow={(entry, place) => (
          <BoardRow
            entry={entry}
            place={place}
            isOwn={place === ownPlace}
            withImpact={isEvent}
            section={section}
            onPress={() => {
              // The entry itself is kept, not its place, so an open sheet still shows the same
              // person if a reload changes the order. IsOwn is settled at the press for the same
              // reason.
              setOpened({ entry, isOwn: place === ownPlace });
              setShowsStats(true);
            }}
          />
        )}
      />
      {opened && <StatsSheet {...opened} section={section} visible={showsStats} onClose={() => setShowsStats(false)} />}
    </SheetPage>
  );
}

/**
 * Heading and rows share the rank width of 46 and the side padding of 16, so that the numbers
 * stand under "Rank". A change to one of them has to be made for both.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  end: { paddingBottom: 50 },
  head: { gap: 12, paddingTop: 16 },
  rules: { alignSelf: 'flex-end', minHeight: 44, marginRight: 16 },
  notice: {
    marginHorizontal: 16,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colorSchemes.orangeish,
    backgroundColor: colorSchemes.GlucoseYellow,
  },
  columns: { flexDirection: 'row', padding: 12, paddingHorizontal: 16, backgroundColor: colorSchemes.excerciseYellow },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colorSchemes.lightGray,
  },
  own: { backgroundColor: '#ECEDFB' },
  rank: { width: 46 },
});
