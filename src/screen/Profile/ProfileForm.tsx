import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/FormPage';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useAppNavigation } from '@/routes';
import type { Answer } from '@/services/ask';
import { showFailure } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import type { Profile } from '@/services/records';
import { store, useAppDispatch } from '@/store';
import { addProfileDetails } from '@/store/actions';

interface ProfileFormProps {
  title: string;
  /** Says what is wrong under the fields; only a form without a fault is sent. */
  check: () => boolean;
  send: () => Promise<Answer<unknown>>;
  /** What the server has taken over into the profile. */
  change: Partial<Profile>;
  /** Names a failure in the log. */
  failure: string;
  children: ReactNode;
}

/** A part of the own profile to fill in. It closes once the server has kept it. */
export function ProfileForm({ title, check, send, change, failure, children }: ProfileFormProps) {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();

  const save = async () => {
    if (!check()) return;
    Keyboard.dismiss();
    const answer = await send();
    if (answer.ok) dispatch(addProfileDetails({ ...store.getState().product.profileDetails, ...change }));
    else sendLog(failure, { error: answer.reason });
    conclude(answer, {
      what: 'profile',
      then: navigation.goBack,
      otherwise: (failed) => showFailure(failed, failed.reason),
    });
  };

  return (
    <FormPage
      title={title}
      onBack={navigation.goBack}
      right={<Button label="Save" kind="link" submits colour={colorSchemes.white} onPress={save} />}
    >
      {children}
    </FormPage>
  );
}
