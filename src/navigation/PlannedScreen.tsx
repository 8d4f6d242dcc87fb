import { StyleSheet, View } from 'react-native';
import { EmptyNotice } from '@/components/EmptyNotice';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { signOut } from '@/store/signOut';
import { useAppNavigation } from './catalogue';

/** Where people look for the way out. */
const profileRoutes = ['Profile', 'ProfileViews'];

/** Stands for a route whose screen is still to come. */
export function PlannedScreen({ name }: { name: string }) {
  const navigation = useAppNavigation();
  const back = navigation.canGoBack() ? navigation.goBack : undefined;
  const wayOn =
    back && !profileRoutes.includes(name)
      ? { label: 'Go back', onPress: back }
      : { label: 'Log out', onPress: () => signOut() };
  return (
    <View style={styles.page}>
      <ScreenHeader title={name} onBack={back} />
      <View style={styles.middle}>
        <EmptyNotice text="This page is not here yet." action={wayOn} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  middle: { flex: 1, justifyContent: 'center' },
});
