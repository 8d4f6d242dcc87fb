/*
 * Draws the card of the person using the app: picture, rank in a bubble and, beside it, either the
 * steps taken or a second rank with a link to its leaderboard. The choice hangs on walkathonRank
 * being undefined, so undefined and null mean different things here. Both ranks pass through the
 * same helper, which keeps "no rank" looking alike in the two places.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { Thumbnail } from '@/components/Thumbnail';
import type { LeaderboardSection } from '@/services/records';
import { useAppSelector } from '@/store';

interface OwnCardProps {
  /**
   * Its participantRank may be a number, text or missing. Number('12') gives 12, while '0',
   * undefined and text that isn't a number give 0 or NaN, which are falsy and end as '-'. Missing
   * steps read 0 instead of a dash.
   */
  section: LeaderboardSection;
  /** Given for an event that ranks weight and steps apart; null for whoever isn't ranked. */
  walkathonRank?: number | string | null;
  /**
   * Called by the link, which is drawn just when walkathonRank is given, null included.
   */
  onWalkathon: () => void;
}

/** A rank may come as text. 0 is none. */
const rankText = (rank: number | string | null | undefined) => Number(rank) || '-';

/** Where the person stands. */
export function OwnCard({ section, walkathonRank, onWalkathon }: OwnCardProps) {
  // The picture comes from the profile in the store, not from the section, which supplies the rank
  // and the steps.
  const picture = useAppSelector((state) => state.product.profileDetails.profilePictureURL);
  return (
    <View style={styles.card}>
      <View style={styles.you}>
        <Thumbnail source={picture} size={44} />
        <CustomText desc="You" p1 bold textColor={colorSchemes.white} />
      </View>
      <View style={styles.bubble}>
        <CustomText desc={rankText(section.participantRank)} h4 bold textColor={colorSchemes.appThemeblue} />
      </View>
      <View style={styles.divider} />
      <View style={styles.figures}>
        {walkathonRank === undefined ? (
          <>
            <CustomText desc={section.stepsTakenByParticipant ?? 0} h4 bold textColor={colorSchemes.white} />
            <CustomText desc="Steps" p2 regular textColor={colorSchemes.white} />
          </>
        ) : (
          <>
            <CustomText
              desc={`Walkathon Rank : ${rankText(walkathonRank)}`}
              p2
              semibold
              textColor={colorSchemes.white}
            />
            <Button
              label="View Leaderboard"
              kind="link"
              colour={colorSchemes.white}
              onPress={onWalkathon}
              style={styles.link}
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The bubble is 48 high with a radius of 24, so a short rank sits in a circle. As 48 is just the
 * minimum width, a long rank widens it into a pill instead of being squeezed.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 16,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.appThemeblue,
  },
  you: { alignItems: 'center', gap: 4 },
  bubble: {
    minWidth: 48,
    height: 48,
    paddingHorizontal: 8,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
  divider: { width: 1, alignSelf: 'stretch', backgroundColor: colorSchemes.white, opacity: 0.4 },
  figures: { flex: 1 },
  link: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
