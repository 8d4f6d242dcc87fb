import { signOut } from '@/store/signOut';
import { StatusPage } from '@/shared/status/StatusPage';

/** Sends a person back who registered with a password and now came through Google or Apple. */
export default function NotRegistered() {
  return (
    <StatusPage
      message="You have previously signed up using email id and password. Please login using the same credentials"
      text={{ h5: true, semibold: true }}
      width="50%"
      button={{ label: 'Logout', onPress: () => signOut() }}
    />
  );
}
