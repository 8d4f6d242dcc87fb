import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LogoHeader } from '@/shared/partner/LogoHeader';
import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { decryptPayloadToLogin } from '@/services/requests/account';
import type { AcceptedAccount } from '@/services/requests/account';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { storeDynamicLinkPayload, storeSourceCode } from '@/store/actions';
import { isIndigoEdition } from '@/store/selectors';
import { askTwice } from './askTwice';
import { enter } from './enter';

const PATIENCE = 5000;

/** The account that the payload of a link opens, or nothing when it opens none. */
async function accountOf(payload: string): Promise<AcceptedAccount | undefined> {
  if (!payload) return undefined;
  const answer = await decryptPayloadToLogin({ payload });
  if (answer.ok) {
    const { email, accountType } = answer.body;
    return email ? { email, accountType } : undefined;
  }
  sendLog('get validate Api Error', { error: answer.reason });
  if (answer.status === undefined) showToast('Oops! Something went wrong. Please try again later.');
  return undefined;
}

/** Signs in the person whose link opened the app; the shell then shows the next screen. */
export default function AutoLogin() {
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const [payload] = useState(() => store.getState().product.dynamicLinkPayload);

  useEffect(() => {
    const signIn = async () => {
      const account = await askTwice(() => accountOf(payload), PATIENCE);
      if (account) {
        await dispatch(enter(account));
      } else {
        dispatch(storeSourceCode(''));
      }
      dispatch(storeDynamicLinkPayload(''));
    };
    void signIn();
  }, [dispatch, payload]);

  return (
    <View style={[styles.page, { backgroundColor: themeColour(indigo) }]}>
      <LogoHeader hideBack backHandler={() => undefined} />
      <View style={styles.middle}>
        <Spinner colour={colorSchemes.white} />
        <CustomText
          desc="Just a moment, we're loading your data. Thanks!"
          h4
          regular
          center
          textColor={colorSchemes.white}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 28, paddingHorizontal: 48 },
});
