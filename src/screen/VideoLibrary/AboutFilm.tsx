import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BodyPartPicture } from '@/assets/pictures/bodyPart';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { colorSchemes } from '@/components/theme';
import { benefitsOf } from '@/domain/media/library';
import type { VideoLibraryItem } from '@/services/records';
import { FilmPlaceholder } from './FilmCard';

interface AboutFilmProps {
  film: VideoLibraryItem;
  /** Whether similar films follow. */
  headed: boolean;
  onPlay: () => void;
}

/** The film's picture, which plays it, what it is and what it is good for. */
export function AboutFilm({ film, headed, onPlay }: AboutFilmProps) {
  const { width, height } = useAppWindow();
  const { name, englishName, description, domainClass, thumbnail } = film.fitness ?? {};
  const benefits = benefitsOf(film);
  return (
    <View style={styles.about}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Play ${name ?? 'the film'}`}
        onPress={onPlay}
        style={({ pressed }) => [
          styles.poster,
          { width: width * 0.95, height: height * 0.35 },
          pressed && styles.pressed,
        ]}
      >
        <Picture address={thumbnail} style={styles.picture}>
          <FilmPlaceholder domain={domainClass} size={150} />
        </Picture>
        <View style={styles.play}>
          <Icon name="play" size={64} colour={colorSchemes.white} />
        </View>
      </Pressable>
      <View style={styles.words}>
        <CustomText desc={englishName} h3 bold textColor={colorSchemes.blackTwo} />
        <CustomText desc={description} p1 regular textColor={colorSchemes.brownishGrey} />
      </View>
      {benefits.length > 0 && (
        <>
          <CustomText
            accessibilityRole="header"
            desc="Benefits"
            h4
            bold
            textColor={colorSchemes.blackTwo}
            style={styles.heading}
          />
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.benefits}>
            {benefits.map((part) => (
              <View key={part} style={styles.benefit}>
                <BodyPartPicture part={part} size={60} />
                <CustomText desc={part} p3 semibold center textColor={colorSchemes.greyBlack} />
              </View>
            ))}
          </ScrollView>
        </>
      )}
      {headed && (
        <CustomText
          accessibilityRole="header"
          desc="Similar Asanas"
          h4
          bold
          textColor={colorSchemes.blackTwo}
          style={styles.heading}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  about: { gap: 14, paddingTop: 14, paddingBottom: 12 },
  poster: { alignSelf: 'center', borderRadius: 20, overflow: 'hidden' },
  picture: { flex: 1 },
  pressed: { opacity: 0.85 },
  play: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 100,
    height: 100,
    marginTop: -50,
    marginLeft: -50,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(153, 43, 58, 0.8)',
  },
  words: { gap: 6, paddingHorizontal: 20 },
  heading: { paddingHorizontal: 20 },
  benefits: { gap: 14, paddingHorizontal: 20 },
  benefit: { width: 78, alignItems: 'center', gap: 4 },
});
