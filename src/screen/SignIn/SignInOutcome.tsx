import { useEffect, useEffectEvent, useRef } from 'react';
import { Letter } from '@/assets/pictures/letter';
import { Button } from '@/components/Button';
import { MessagePage } from '@/components/MessagePage';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { endSession } from '@/services/session';
import { useAppDispatch } from '@/store';
import { enter } from './enter';
import { NewPasswordLink } from './NewPasswordLink';

/** Tells how a registration or a password change ended. */
export default function SignInOutcome() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { data, buttonText, status, account, offersNewPassword = false } = useRouteParameters('Status');

  const goesIn = useRef(false);

  const leave = useEffectEvent(() => {
    // Whoever goes back leaves nothing open for the next person.
    if (account && !goesIn.current) void endSession();
  });
  useEffect(() => () => leave(), []);

  const goOn = () => {
    if (account) {
      goesIn.current = true;
      return dispatch(enter(account));
    }
    navigation.navigate(status === 'notregistered' ? 'Register' : 'Auth');
  };

  return (
    <MessagePage
      picture={<Letter size={180} />}
      text={data}
      onBack={navigation.goBack}
      action={
        <>
          <Button label={buttonText ?? 'Go Back'} onPress={goOn} />
          {offersNewPassword && <NewPasswordLink colour={colorSchemes.white} />}
        </>
      }
    />
  );
}
