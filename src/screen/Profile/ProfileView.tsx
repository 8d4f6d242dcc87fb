import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FINAL } from '@/components/finalStep';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { ListRow } from '@/components/lists/ListRow';
import { useOpenedInView } from '@/components/lists/useOpenedInView';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { profileName } from '@/domain/people/profile';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { captureEverywhere } from '@/services/captureEverywhere';
import { useAppDispatch, useAppSelector } from '@/store';
import { getProfileDetails } from '@/store/actions';
import { isOnDefaultPlan, signedInEmail } from '@/store/selectors';
import { signOut } from '@/store/signOut';
import { ProfilePicture } from './ProfilePicture';
import { ProfileSections } from './ProfileSections';

interface Row {
  title: string;
  icon: IconName;
  onPress: () => void;
  shown?: boolean;
}

function Rows({ rows }: { rows: readonly Row[] }) {
  return rows
    .filter(({ shown }) => shown !== false)
    .map(({ title, icon, onPress }) => (
      <ListRow key={title} title={title} left={<Icon name={icon} colour={colorSchemes.qvBlue} />} onPress={onPress} />
    ));
}

/** Who is signed in, and the ways to everything that belongs to the account. */
export default function ProfileView() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.auth.user);
  const email = useAppSelector(signedInEmail);
  const profile = useAppSelector((state) => state.product.profileDetails);
  const mayNominate = useAppSelector((state) => state.product.productData?.nominee_applicable === true);
  const isSample = useAppSelector(isOnDefaultPlan);
  const isParticipant = profile.role?.toLowerCase() === 'user';
  const isKnown = Boolean(profile.id);
  const { page, pageEvents, onListLayout, bringIntoView } = useOpenedInView();

  const landed = useEffectEvent(() => captureEverywhere('ProfileScreen_Landed', user));
  useEffect(() => landed(), []);
  useOnFocus(() => dispatch(getProfileDetails(email)));

  const counted = (event: string, open: () => void) => () => {
    captureEvent(event);
    open();
  };
  const above: Row[] = [
    {
      title: 'Subscription Management',
      icon: 'shopping-outline',
      onPress: () => navigation.navigate('SubscriptionAndDevices'),
      shown: isParticipant,
    },
    {
      title: 'Appointment History',
      icon: 'calendar-month-outline',
      onPress: () => navigation.navigate('SlotBookingManagement'),
    },
    {
      title: 'Nominate Family members',
      icon: 'account-plus',
      onPress: counted('Profile_Nominate_family_members_clicked', () => navigation.navigate('Nomination')),
      shown: mayNominate,
    },
  ];
  const below: Row[] = [
    {
      title: 'Document Locker',
      icon: 'file-document-outline',
      onPress: () => navigation.navigate('DocumentsUpload'),
      shown: isParticipant,
    },
    {
      title: 'My Reports',
      icon: 'clipboard-text-outline',
      onPress: counted('Profile_My_Reports_button_clicked', () => navigation.navigate('MyReportScreen')),
      shown: isParticipant,
    },
    { title: 'Account Management', icon: 'account-circle', onPress: () => navigation.navigate('AccountManageMent') },
    { title: 'Help & Support', icon: 'help-circle-outline', onPress: () => navigation.navigate('HelpAndSupport') },
    { title: 'Settings', icon: 'cog-outline', onPress: () => navigation.navigate('Settings') },
    { title: 'FAQ', icon: 'forum-outline', onPress: () => navigation.navigate('AppFaq') },
  ];

  return (
    <SheetPage
      title=" Profile"
      right={
        // "Save" stands in the same place on the pages above.
        <Button
          label="Logout"
          kind="link"
          colour={colorSchemes.white}
          step={FINAL}
          onPress={() => signOut({ leaveApp: true })}
        />
      }
    >
      <ScrollView ref={page} {...pageEvents} contentContainerStyle={styles.content} style={isSample && styles.faded}>
        <View style={styles.person}>
          <ProfilePicture />
          <View style={styles.name}>
            <CustomText
              accessibilityRole="header"
              desc={profileName(profile)}
              h4
              bold
              textColor={colorSchemes.blackTwo}
            />
            {isParticipant && (
              <Pressable accessibilityRole="link" onPress={() => navigation.navigate('DailyPlan')} style={styles.link}>
                <CustomText desc="View My Daily Plan" p2 semibold textColor={colorSchemes.appThemeblue} />
              </Pressable>
            )}
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Reward"
            disabled={!isKnown}
            onPress={() => navigation.navigate('Referal')}
            style={styles.reward}
          >
            <Icon name="gift-outline" size={28} colour={colorSchemes.appButtonTheme} />
            <CustomText desc="Reward" p3 semibold textColor={colorSchemes.appButtonTheme} />
          </Pressable>
        </View>
        <View onLayout={onListLayout} style={!isKnown && styles.resting}>
          <Rows rows={above} />
          <ProfileSections isParticipant={isParticipant} onOpened={bringIntoView} />
          <Rows rows={below} />
        </View>
      </ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  faded: { opacity: 0.2 },
  /** Without a profile there is nothing to open yet. */
  resting: { pointerEvents: 'none' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 20 },
  name: { flex: 1, gap: 2 },
  link: { alignSelf: 'flex-start', minHeight: 36, justifyContent: 'center' },
  reward: { minWidth: 52, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
});
