/*
 * Draws the film suggested for today as one large button, from dashboard data in the store, and
 * only for someone who has a life plan. A press looks the film up by name in the video library and
 * opens the detail page with the library's entry, not with the dashboard's own record. Without a
 * plan or a film the whole section is absent, its heading included.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { Sunrise } from '@/assets/pictures/sunrise';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { looselyEqual } from '@/domain/media/library';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { Picture } from '@/components/Picture';
import { Section } from './Section';

/** The film that the care team suggests for today. */
export function SuggestedVideo() {
  const navigation = useAppNavigation();
  const hasPlan = useAppSelector((state) => Boolean(state.product.productData?.lifePlanRequests));
  const video = useAppSelector((state) => state.product.dashboardDetailData?.healthTVContent?.fitness);
  const library = useAppSelector((state) => state.videoLibrary.healthTvLibraryData);
  if (!hasPlan || !video) return null;
  const { name, thumbnail, domainClass } = video;
  // HEALTH_TV is the one class put into other words; another class is shown as it came. An absent
  // class drops out of the spoken label through filter(Boolean).
  const kind = domainClass === 'HEALTH_TV' ? 'Health TV' : domainClass;
  // Compared in lower case, so 'Yoga' and 'YOGA' both give Sunrise; a different or absent class
  // gives FitnessLp.
  const Placeholder = domainClass?.toLowerCase() === 'yoga' ? Sunrise : FitnessLp;

  const play = () => {
    // The name is the key for the lookup as well as the event's content, so a film without one
    // does nothing when pressed.
    if (!name) return;
    // Counted before the lookup, so the event goes out even when the library has no film of that
    // name and the page stays as it is.
    captureEvent('Dashboard_Suggested_Videos_clicked', { videoName: name });
    const found = library.find(({ fitness }) => looselyEqual(fitness?.name, name));
    if (found) navigation.navigate('VideoDetail', { videoDetail: found });
  };

  return (
    <Section title="Suggested Videos for Today">
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[`Play ${name ?? 'the film'}`, kind].filter(Boolean).join(', ')}
        onPress={play}
        style={styles.card}
      >
        {Boolean(thumbnail) && (
          <Picture address={thumbnail} style={styles.picture}>
            <Placeholder size={110} />
          </Picture>
        )}
        <View style={styles.row}>
          <View style={styles.words}>
            <CustomText desc={name} h4 bold numberOfLines={2} textColor={colorSchemes.black} />
            <CustomText desc={kind} p2 regular textColor={colorSchemes.greyBlack} />
          </View>
          <Icon name="play-circle-outline" size={50} colour={colorSchemes.appButtonTheme} />
        </View>
      </Pressable>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 24, backgroundColor: colorSchemes.excerciseGrey2 },
  picture: { height: 165 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  words: { flex: 1, gap: 2 },
});
