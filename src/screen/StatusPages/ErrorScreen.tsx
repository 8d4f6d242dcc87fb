import { themeColour } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { StatusPage } from '@/shared/status/StatusPage';

/** Tells a person that the server could not be reached and lets them start again. */
export default function ErrorScreen() {
  const navigation = useAppNavigation();
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <StatusPage
      colour={themeColour(indigo)}
      message="The app cannot connect to the server. Check your internet connection and try again."
      text={{ h4: true, semibold: true }}
      width="50%"
      canLogOut
      button={{ label: 'Refresh', onPress: () => navigation.resetTo('Main') }}
    />
  );
}
