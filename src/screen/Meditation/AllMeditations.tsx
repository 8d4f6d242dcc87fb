import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MeditationPicture } from '@/assets/pictures/meditations';
import { LoadFailure } from '@/components/LoadFailure';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { SheetPage } from '@/components/SheetPage';
import { Tile, tileGrid } from '@/shared/media/Tile';
import { fillQueue } from './queue';
import { useAppDispatch, useAppSelector } from '@/store';
import { getAudioLibraryData } from '@/store/actions';

/** All meditations as tiles. */
export default function AllMeditations() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const library = useAppSelector((state) => state.videoLibrary.audioLibraryData);
  const landed = useEffectEvent(() => captureEvent('Meditation_List_screen_landed'));
  useEffect(() => landed(), []);
  // The library may arrive while the page is open.
  useEffect(() => fillQueue(), [library]);

  return (
    <SheetPage title="Meditation" onBack={navigation.goBack}>
      {library.length === 0 && (
        <LoadFailure text="The meditations are not here yet." onRetry={() => dispatch(getAudioLibraryData())} />
      )}
      <ScrollView contentContainerStyle={tileGrid}>
        {library.map((item, place) => (
          <Tile
            key={place}
            name={item.meditation?.name}
            picture={
              <View style={styles.picture}>
                <MeditationPicture name={item.meditation?.name} size={104} />
              </View>
            }
            onPress={() => navigation.navigate('MeditationList', { audioProps: item, audioPropsIndex: place })}
          />
        ))}
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  picture: {
    height: 128,
    marginBottom: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.whiteFour,
  },
});
