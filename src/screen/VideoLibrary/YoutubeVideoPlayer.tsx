/*
 * Plays one film by its video id, offers to share it, and lists its instructions below. The
 * route's `domain` decides the layout, while the film's own `domainClass` decides the reported
 * event and the shared text. Playback depends on two things together: the state `playing` and
 * whether the page is in front.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { HeaderControl } from '@/components/HeaderControl';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { useInFront } from '@/components/useInFront';
import { sharedFilmText } from '@/domain/media/filmSharing';
import { looselyEqual } from '@/domain/media/library';
import { settings } from '@/platform/settings';
import { shareText } from '@/platform/textSharing';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { SiteFilm } from '@/shared/media/SiteFilm';

/** The names end in a blank. */
const playEvents = {
  yoga: 'Yoga_Video_Played ',
  recipe: 'Recipe_Video_Played ',
  pcos: 'Pcos_Video_Played ',
};

/**
 * Finds the first entry whose key loosely equals the class and takes its event name. A class that
 * matches none of the three gets the isometric event.
 */
const playEvent = (domainClass: string | undefined) =>
  Object.entries(playEvents).find(([domain]) => looselyEqual(domain, domainClass))?.[1] ?? 'Isometric_Video_Played ';

/** A film of the video site with its instructions. */
export default function YoutubeVideoPlayer() {
  const navigation = useAppNavigation();
  const { height } = useAppWindow();
  const inFront = useInFront();
  const { videoData, videoId = '', domain } = useRouteParameters('YoutubeVideoPlayer');
  const { name, domainClass, instructions = [] } = videoData?.fitness ?? {};
  // What the viewer last wanted, not what the player is doing now. The player is given `playing &&
  // inFront`, and its reports are ignored while the page is covered; otherwise the pause caused by
  // leaving would be stored, and the film would not go on when the page returns.
  const [playing, setPlaying] = useState(true);

  // An effect event with an empty dependency list below, so opening the page reports one play per
  // mount, and pausing or resuming adds none.
  const tell = useEffectEvent(() => captureEvent(playEvent(domainClass), { videoName: videoData?.name }));
  useEffect(() => tell(), []);

  // The click is reported before the sheet opens, so it counts even if sharing is then abandoned.
  // Just the outcome 'copied' needs a notice, to tell the user that the link is now on the
  // clipboard.
  const onShare = async () => {
    captureEvent('Fitness_Library_Fitness_Share_button_clicked');
    try {
      const outcome = await shareText('Quorvellin', sharedFilmText(domainClass, settings.videoSiteUrl, videoId));
      if (outcome === 'copied') showToast('The link was copied. Paste it where you like.');
    } catch {
      // Whoever closes the sheet has decided.
    }
  };

  // For pcos a spacer of a quarter of the window's height pushes the film down, 200 at a height of
  // 800, and the instructions are left out. Other domains show them if there is at least one line.
  return (
    <View style={styles.page}>
      <ScreenHeader
        title={name}
        titleLines={5}
        colour={colorSchemes.appThemeblue}
        onBack={navigation.goBack}
        right={<HeaderControl icon="share-variant" label="Share" onPress={onShare} />}
      />
      {domain === 'pcos' && <View style={{ height: height / 4 }} />}
      <SiteFilm videoId={videoId} playing={playing && inFront} onPlayingChange={(now) => inFront && setPlaying(now)} />
      {domain !== 'pcos' && instructions.length > 0 && (
        <ScrollView contentContainerStyle={styles.instructions}>
          <CustomText accessibilityRole="header" desc="Instructions:" h4 bold textColor={colorSchemes.blackTwo} />
          {instructions.map((line, place) => (
            <CustomText key={place} desc={line} p1 regular textColor={colorSchemes.greyBlack} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  instructions: { gap: 10, padding: 20 },
});
