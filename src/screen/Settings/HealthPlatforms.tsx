/*
 * Offers one switch for the health platform that belongs to the phone's system, and nothing on
 * other systems. Switching tells the server first, then asks the phone for access, and last writes
 * the result to the store, from which the switch takes its position. While the link is on, a
 * component without any output exchanges the data measured so far.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Switch } from '@/components/fields/Switch';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { platformKind } from '@/platform/device';
import { healthPlatform } from '@/platform/healthPlatform';
import { settings } from '@/platform/settings';
import { showToast } from '@/services/notices';
import { openPageOutside } from '@/services/openOutside';
import type { HealthProviderLink, LifePlan } from '@/services/records';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { setProductData } from '@/store/actions';
import {
  exchangeHealthData,
  initalizeAppleHealthKit,
  initializeHealthConnect,
  isLinked,
  toggleHealthProvider,
} from '@/store/healthSync';

type Source = HealthProviderLink['source'];

/**
 * The field of the plan in which each source keeps its link; as const keeps the names literal, so
 * they can index the plan.
 */
const fields = { appleFit: 'appleFitAuth', healthConnect: 'healthConnectAuth' } as const;

const providers: Partial<Record<string, { title: string; source: Source }>> = {
  ios: { title: 'Apple Health', source: 'appleFit' },
  android: { title: 'Health Connect', source: 'healthConnect' },
};

/** Sends, once, what has been measured since the last exchange. It shows nothing. */
function CatchUp({ participantId }: { participantId: string }) {
  // CatchUp is mounted only while the link is on, so the exchange runs when the page opens with a
  // linked source, and again after each switching on.
  const send = useEffectEvent(() => void exchangeHealthData(participantId));
  useEffect(() => send(), []);
  return null;
}

/**
 * Has a text for each state other than 'available', so a further state would fail the type check
 * in canLink.
 */
const refusals = {
  missing: 'Health Connect is not available, Please Install Health Connect',
  outdated: 'Health Connect is not installed, Please update Health Connect',
} as const;
const NOTHING_READ = "Health Connect doesn't let the app read anything, so nothing will come from there.";

/** Whether Health Connect can be used; if not, the person is told and led to the store. */
async function canLink(source: Source): Promise<boolean> {
  // Apple Health is taken as present without asking; only Health Connect has to be there as an app
  // of its own.
  if (source === 'appleFit') return true;
  const state = await healthPlatform.availability();
  if (state === 'available') return true;
  showToast(refusals[state], 'long');
  await openPageOutside(settings.healthConnectStoreUrl);
  return false;
}

/** Switches the phone's health platform on and off as a source. */
export function HealthPlatforms({ onBusy }: { onBusy: (busy: boolean) => void }) {
  const dispatch = useAppDispatch();
  const conclude = useConclude();
  const provider = providers[platformKind()];
  const plan = useAppSelector((state) => state.product.productData);
  const email = useAppSelector((state) => state.auth.user.email ?? '');
  // Checks the provider inside the selector because hooks must run on every render, so the early
  // return can only come after this one.
  const on = useAppSelector((state) => provider !== undefined && isLinked(state, plan?.[fields[provider.source]]));
  if (!provider) return null;
  const { title, source } = provider;

  // A failure of Health Connect ends in a toast and not in an exception. So change goes on, and
  // the link that the server has accepted still reaches the store.
  const askForAccess = () =>
    source === 'appleFit'
      ? initalizeAppleHealthKit()
      : initializeHealthConnect().catch(() => showToast(NOTHING_READ, 'long'));

  const change = async (wanted: boolean) => {
    // It can be switched off also when the phone has it no more.
    if (wanted && !(await canLink(source))) return;
    // Set after canLink, so a person led to the store leaves no busy page behind.
    onBusy(true);
    const link = { userId: plan?.id ?? '', active: wanted ? 1 : 0, source } as const;
    const { response, lifeplanData } = await toggleHealthProvider(link, email);
    if (response.ok) {
      if (wanted) await askForAccess();
      // What the server has accepted holds, also when the plan after it is late or still the old one.
      const known: LifePlan = lifeplanData ?? store.getState().product.productData;
      // The accepted value is laid over the plan: if the plan still says active 0 after switching
      // on, 1 is stored. Without a new plan the store is read afresh, as the one from the render
      // may have aged during the requests.
      dispatch(setProductData({ ...known, [fields[source]]: { ...known[fields[source]], active: link.active } }));
    }
    // Runs for a refusal too. The store is unchanged then, so the switch keeps its former
    // position.
    conclude(response, { what: `choice for ${title}` });
    onBusy(false);
  };

  return (
    <>
      <View style={styles.row}>
        <Icon name={source === 'appleFit' ? 'heart' : 'sync'} size={28} colour={colorSchemes.appThemeblue} />
        <View style={styles.title}>
          <CustomText desc={title} h5 semibold textColor={colorSchemes.blackTwo} />
        </View>
        <Switch label={title} on={on} onChange={change} />
      </View>
      {source === 'appleFit' && (
        <CustomText
          desc="Note : You can change permissions for Apple Health by navigating to the Device settings  >  Health  >  Data  >  Tavofit & select your choice"
          p2
          regular
          textColor={colorSchemes.greyBlack}
          style={styles.note}
        />
      )}
      {on && <CatchUp participantId={plan?.id ?? ''} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 20 },
  title: { flex: 1 },
  note: { paddingHorizontal: 20, paddingBottom: 12 },
});
