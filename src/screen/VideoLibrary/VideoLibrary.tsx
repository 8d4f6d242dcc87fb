import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { YogaPose } from '@/assets/pictures/yogaPose';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { LibraryDomain } from '@/domain/media/library';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { SheetPage } from '@/components/SheetPage';
import { useAppSelector } from '@/store';
import { FavouriteCard } from './FavouriteCard';
import { SearchControl } from './SearchControl';
import { useUnfilteredSearch } from './useSearch';

const COLLAPSED = 4;

/** The entry to yoga and exercise, with the participant's favourites and what others have asked. */
export default function VideoLibrary() {
  const navigation = useAppNavigation();
  const search = useUnfilteredSearch();
  const favourites = useAppSelector((state) => state.product.favVideoLibraryData ?? []);
  const questions = useAppSelector((state) => state.videoLibrary.FAQData);
  const [expanded, setExpanded] = useState(false);

  const section = (title: string, Drawing: typeof YogaPose, event: string, domain: LibraryDomain) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={() => {
        captureEvent(event);
        navigation.navigate('VideoType', { domain });
      }}
      style={({ pressed }) => [styles.section, pressed && styles.pressed]}
    >
      <Drawing size={84} />
      <View style={styles.sectionTitle}>
        <CustomText desc={title} h5 bold textColor={colorSchemes.blackTwo} />
        <Icon name="arrow-right" size={22} colour={colorSchemes.appButtonTheme} />
      </View>
    </Pressable>
  );

  return (
    <SheetPage
      title="Exercise"
      subtitle="What are you planning to do today?"
      onBack={navigation.goBack}
      right={<SearchControl onPress={search} />}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.row}>
          {section('Yoga', YogaPose, 'Fitness_Library_Yoga_clicked', 'yoga')}
          {section('Exercise', FitnessLp, 'Fitness_Library_Isometric_clicked', 'isometric')}
        </View>

        {favourites.length > 0 && (
          <>
            <View style={styles.heading}>
              <CustomText accessibilityRole="header" desc="Your favourite" h4 bold textColor={colorSchemes.blackTwo} />
              {favourites.length > COLLAPSED && (
                <Button label={expanded ? 'See less' : 'See all'} kind="link" onPress={() => setExpanded(!expanded)} />
              )}
            </View>
            <View style={styles.grid}>
              {(expanded ? favourites : favourites.slice(0, COLLAPSED)).map((film, place) => (
                <FavouriteCard key={`${film.name} ${place}`} film={film} />
              ))}
            </View>
          </>
        )}

        <View style={styles.heading}>
          <CustomText
            accessibilityRole="header"
            desc="Frequently asked questions"
            h4
            bold
            textColor={colorSchemes.blackTwo}
          />
        </View>
        {questions.length > 0 && (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.questions}>
            {questions.map((detail, place) => (
              <Pressable
                key={place}
                accessibilityRole="button"
                onPress={() => navigation.navigate('FaqDetail', { detail })}
                style={({ pressed }) => [styles.question, pressed && styles.pressed]}
              >
                <Icon name="help-circle-outline" size={28} colour={colorSchemes.appButtonTheme} />
                <CustomText
                  desc={detail.faq?.question}
                  p1
                  semibold
                  numberOfLines={4}
                  textColor={colorSchemes.blackTwo}
                />
              </Pressable>
            ))}
          </ScrollView>
        )}
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 20, gap: 12 },
  row: { flexDirection: 'row', gap: 14, paddingHorizontal: 16 },
  section: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 22,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  sectionTitle: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.8 },
  heading: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, paddingHorizontal: 16 },
  questions: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  question: { width: 170, gap: 8, padding: 16, borderRadius: 18, backgroundColor: colorSchemes.duckThree },
});
