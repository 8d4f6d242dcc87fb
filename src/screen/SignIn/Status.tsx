import { Letter } from '@/assets/pictures/letter';
import { Button } from '@/components/Button';
import { NoticePage } from '@/components/NoticePage';
import { useAppNavigation, useRouteParameters } from '@/navigation/catalogue';

/** Tells how a registration or a password change ended. */
export default function Status() {
  const navigation = useAppNavigation();
  const { data, buttonText, status } = useRouteParameters('Status');
  return (
    <NoticePage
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
