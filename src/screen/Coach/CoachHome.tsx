import { ScrollView, StyleSheet, View } from 'react-native';
import { useBars } from '@/components/appWindow';
import { Logo } from '@/assets/pictures/logo';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { Icon } from '@/components/Icon';
import { ListRow } from '@/components/lists/ListRow';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { fullName } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { getDoctorDashboardCount } from '@/services/requests/coaching';
import { PoweredBy } from '@/shared/home/PoweredBy';
import { UpdateBanner } from '@/shared/home/UpdateBanner';
import { NotificationRedirectionHandler } from '@/shared/notifications/NotificationRedirectionHandler';
import { useAppSelector } from '@/store';
import { GridRow, tiles } from './GridRow';

const GROUND = '#1B4B66';

/** There are no such sections here, so the page stays where it is. */
const stay = () => undefined;

/** A coach's home: how many participants need what, and the ways to them. */
export default function CoachHome() {
  const navigation = useAppNavigation();
  const { top } = useBars();
  const coach = useAppSelector((state) => state.product.profileDetails);
  const counts = useLoaded(coach.id, () => getDoctorDashboardCount(coach.id ?? ''), { onFocus: true });

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.header}>
          <View accessible accessibilityRole="image" accessibilityLabel="Tavo.fit">
            <Logo width={110} height={44} />
          </View>
          <CustomText
            accessibilityRole="header"
            desc={`Welcome, ${fullName(coach)}`}
            h3
            bold
            textColor={colorSchemes.white}
          />
        </View>
        <View style={styles.panel}>
          <UpdateBanner />
          {[tiles.slice(0, 2), tiles.slice(2, 4), tiles.slice(4)].map((row) => (
            <GridRow
              key={row[0]?.title}
              items={row}
              navigation={navigation}
              doctorDashboardCount={counts.value ?? {}}
            />
          ))}
          {counts.failure !== undefined && !counts.loading && (
            <LoadFailure text="The numbers of your patients couldn't be loaded." onRetry={counts.reload} />
          )}
          <View style={styles.ways}>
            <ListRow
              title="Health Navigator"
              left={<Icon name="heart-pulse" colour={colorSchemes.qvBlue} />}
              onPress={() => navigation.navigate('HealthNavigator')}
            />
            <View style={styles.rule} />
            <ListRow
              title="Navigator Leave"
              left={<Icon name="calendar" colour={colorSchemes.qvBlue} />}
              onPress={() => navigation.navigate('NavigatorLeave')}
            />
          </View>
          <View style={styles.footer}>
            <PoweredBy />
          </View>
        </View>
      </ScrollView>
      <NotificationRedirectionHandler onEventsNotification={stay} onNutrition={stay} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: GROUND },
  content: { flexGrow: 1 },
  header: { gap: 10, alignItems: 'flex-start', paddingHorizontal: 20, paddingVertical: 20 },
  panel: {
    flexGrow: 1,
    gap: 14,
    padding: 16,
    paddingTop: 24,
    paddingBottom: 110,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.paleGrey,
  },
  ways: { overflow: 'hidden', borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  rule: { height: 1, marginHorizontal: 16, backgroundColor: colorSchemes.lightGray },
  footer: { alignItems: 'center', paddingTop: 12 },
});
