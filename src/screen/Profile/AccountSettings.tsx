import { ScrollView } from 'react-native';
import { ListRow } from '@/components/lists/ListRow';
import { SheetPage } from '@/components/SheetPage';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';

const policies = [
  ['Privacy Policy', 'privacy-policy.html'],
  ['Terms of Service', 'terms-and-conditions.html'],
  ['Plan Policy', 'plan-policy.html'],
] as const;

/** The account's menu. Only those who sign in with a password can change one. */
export default function AccountSettings() {
  const navigation = useAppNavigation();
  const hasPassword = useAppSelector((state) => state.auth.user.loginType === 'email');
  return (
    <SheetPage title="Account Management" onBack={navigation.goBack}>
      <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
        {hasPassword && <ListRow title="Change Password" onPress={() => navigation.navigate('changePassword')} />}
        {policies.map(([title, page]) => (
          <ListRow
            key={page}
            title={title}
            onPress={() => navigation.navigate('AppWebView', { url: `${settings.webSiteBaseUrl}/${page}`, title })}
          />
        ))}
        <ListRow title="Manage Account" onPress={() => navigation.navigate('ManageAccount')} />
      </ScrollView>
    </SheetPage>
  );
}
