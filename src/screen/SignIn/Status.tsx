import { Letter } from '@/assets/pictures/letter';
import { Button } from '@/components/Button';
import { MessagePage } from '@/components/MessagePage';
import { useAppNavigation, useRouteParameters } from '@/routes';

/** Tells how a registration or a password change ended. */
export default function Status() {
  const navigation = useAppNavigation();
  const { data, buttonText, status } = useRouteParameters('Status');
  return (
    <MessagePage
      picture={<Letter size={180} />}
      text={data}
      onBack={navigation.goBack}
      action={
        <Button
          label={buttonText ?? 'Go Back'}
          onPress={() => navigation.navigate(status === 'notregistered' ? 'Register' : 'Auth')}
        />
      }
    />
  );
}
