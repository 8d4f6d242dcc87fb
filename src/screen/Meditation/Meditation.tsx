import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { MeditationPicture } from '@/assets/pictures/meditations';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { LibraryPage } from '@/shared/media/LibraryPage';
import { fillQueue } from '@/shared/meditation/queue';
import { useAppDispatch, useAppSelector } from '@/store';
import { getAudioLibraryData } from '@/store/actions';

/** All meditations as tiles. */
export default function Meditation() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const library = useAppSelector((state) => state.videoLibrary.audioLibraryData);
  const landed = useEffectEvent(() => captureEvent('Meditation_List_screen_landed'));
  useEffect(() => landed(), []);
  // The library may arrive while the page is open.
  useEffect(() => fillQueue(), [library]);

  return (
    <LibraryPage title="Meditation" onBack={navigation.goBack}>
      {library.length === 0 && (
        <EmptyState
          text="The meditations are not here yet."
          action={{ label: 'Try again', onPress: () => dispatch(getAudioLibraryData()) }}
        />
      )}
      <ScrollView contentContainerStyle={styles.grid}>
        {library.map((item, place) => (
          <Pressable
            key={place}
            accessibilityRole="button"
            accessibilityLabel={item.meditation?.name}
            onPress={() => navigation.navigate('MeditationList', { audioProps: item, audioPropsIndex: place })}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
          >
            <View style={styles.picture}>
              <MeditationPicture name={item.meditation?.name} size={104} />
            </View>
            <CustomText desc={item.meditation?.name} p1 bold center textColor={colorSchemes.blackTwo} />
          </Pressable>
        ))}
      </ScrollView>
    </LibraryPage>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18, paddingVertical: 20 },
  tile: {
    width: '42%',
    marginLeft: '5.3%',
    gap: 10,
    padding: 14,
    alignItems: 'center',
    borderRadius: 20,
    backgroundColor: colorSchemes.whiteFour,
    ...cardShadow,
  },
  picture: { minHeight: 104 },
  pressed: { opacity: 0.8 },
});
