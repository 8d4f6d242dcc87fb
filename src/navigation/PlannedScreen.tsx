import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { useAppSelector } from '@/store';
import { signOut } from '@/store/signOut';
import { useAppNavigation } from '@/routes';

/** The two ways into the service; they come from the landing page and lead back there. */
const entryRoutes = ['Welcome', 'VAssessment'];

/** Stands for a route whose screen is still to come. */
export function PlannedScreen({ name }: { name: string }) {
  const navigation = useAppNavigation();
  const signedIn = useAppSelector((state) => state.auth.loggedInStatus === 'signedIn');
  const toStart = () => navigation.resetTo(signedIn ? 'LandingScreen' : 'Auth');
  const back = navigation.canGoBack() ? navigation.goBack : entryRoutes.includes(name) ? toStart : undefined;
  const wayOn = back ? { label: 'Go back', onPress: back } : { label: 'Log out', onPress: () => signOut() };
  return (
    <View style={styles.page}>
      <ScreenHeader title={name} onBack={back} />
      <View style={styles.middle}>
        <EmptyState text="This page is not here yet." action={wayOn} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  middle: { flex: 1, justifyContent: 'center' },
});
