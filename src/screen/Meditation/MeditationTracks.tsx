import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { lengthLabel, tracksByVoice } from '@/domain/media/meditation';
import { settings } from '@/platform/settings';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { SheetPage } from '@/components/SheetPage';

/** A meditation's tracks, by narrator. */
export default function MeditationTracks() {
  const navigation = useAppNavigation();
  const { name: audioName, type: audioType, content } = useRouteParameters('MeditationDetail').audioDetail ?? {};
  const landed = useEffectEvent(() => captureEvent('Meditation_Detail_screen_landed'));
  useEffect(() => landed(), []);
  return (
    <SheetPage title={audioName?.trim()} onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText
          accessibilityRole="header"
          desc="About this meditation:"
          h4
          bold
          textColor={colorSchemes.blackTwo}
        />
        <CustomText
          desc={`   ${content?.[0]?.track?.descreption ?? ''}`}
          p1
          regular
          textColor={colorSchemes.greyBlack}
        />
        {tracksByVoice(content, settings.meditationNarratorNames).map(({ narrator, tracks }) => (
          <View key={narrator} style={styles.voice}>
            <CustomText desc={`${narrator}:`} h5 bold textColor={colorSchemes.blackTwo} />
            <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tracks}>
              {tracks.map((audioDetail, place) => (
                <Pressable
                  key={place}
                  accessibilityRole="button"
                  onPress={() => navigation.navigate('AudioPlayer', { audioDetail, audioName, audioType })}
                  style={({ pressed }) => [styles.track, pressed && styles.pressed]}
                >
                  <CustomText
                    desc={lengthLabel(audioDetail.track ?? {})}
                    p1
                    semibold
                    textColor={colorSchemes.appThemeblue}
                  />
                </Pressable>
              ))}
            </ScrollView>
          </View>
        ))}
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: 20 },
  voice: { gap: 8 },
  tracks: { gap: 12 },
  track: {
    minWidth: 96,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colorSchemes.duckThree,
  },
  pressed: { opacity: 0.7 },
});
