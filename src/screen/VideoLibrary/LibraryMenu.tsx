import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { SheetPage } from '@/components/SheetPage';
import { useAppSelector } from '@/store';

/** The way into each of the libraries. */
export default function LibraryMenu() {
  const navigation = useAppNavigation();
  const talks = useAppSelector((state) => state.videoLibrary.healthTvLibraryData);

  const cards: [title: string, icon: IconName, colour: string, open: () => void][] = [
    ['Yoga / Exercise', 'yoga', colorSchemes.duckThree, () => navigation.navigate('VideoLibrary')],
    ['Meditation', 'meditation', colorSchemes.paleLavender, () => navigation.navigate('Meditation')],
    [
      "Women's Health",
      'human-female',
      colorSchemes.lightPink,
      () => navigation.navigate('VideoType', { domain: 'pcos' }),
    ],
    [
      'Healthy Bites',
      'food-apple-outline',
      colorSchemes.eggShell,
      () => navigation.navigate('VideoType', { domain: 'recipe' }),
    ],
    [
      'Health TV',
      'video-outline',
      colorSchemes.paleBlue,
      () => navigation.navigate('HealthTvVideos', { domain: 'health-tv', videoList: talks }),
    ],
  ];

  return (
    <SheetPage title="Libraries">
      <ScrollView contentContainerStyle={styles.list}>
        {cards.map(([title, icon, colour, open]) => (
          <Pressable
            key={title}
            accessibilityRole="button"
            accessibilityLabel={title}
            onPress={open}
            style={({ pressed }) => [styles.card, { backgroundColor: colour }, pressed && styles.pressed]}
          >
            <Icon name={icon} size={40} colour={colorSchemes.appThemeblue} />
            <CustomText desc={title} h4 bold textColor={colorSchemes.blackTwo} style={styles.title} />
            <Icon name="arrow-right" size={30} colour={colorSchemes.appButtonTheme} />
          </Pressable>
        ))}
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: 14, paddingVertical: 20 },
  card: {
    width: '90%',
    height: 110,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 22,
    borderRadius: 22,
  },
  pressed: { opacity: 0.8 },
  title: { flex: 1 },
});
