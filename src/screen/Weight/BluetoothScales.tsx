/*
 * Drives the whole course from finding a scale to submitting a weight. The Bluetooth work is done
 * by one `link`, whose state the page subscribes to; `view` in that state chooses between the
 * search picture, the weighing screen and the device list. The remembered scales come from the
 * server and are kept apart from the ones just found nearby. Permission can be refused in two
 * places, before a scan and by the link itself, and both end in the same popup.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { LoadNotice } from '@/components/LoadNotice';
import { MessagePage } from '@/components/MessagePage';
import { PopupCard } from '@/components/popups/PopupCard';
import { ScreenHeader } from '@/components/ScreenHeader';
import { cardShadow, colorSchemes, themeColour } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { bluetooth } from '@/platform/bluetooth';
import type { Peripheral } from '@/platform/bluetooth';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { mayReachScales, requestBluetoothPermissions } from '@/services/permissions';
import {
  forgetconnectedDevicesData,
  getConnectedDevices,
  saveconnectedDevicesData,
  submitSmartScaleData,
} from '@/services/requests/devices';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { PermissionPopup } from './PermissionPopup';
import { ScanningCircle } from './pictures';
import { isNoScaleNear, scaleLink } from './scaleLink';
import { ScaleRow } from './ScaleRow';
import { troubleTexts } from './troubles';
import { WeighingUnderWay } from './WeighingUnderWay';

const NONE_NEAR =
  'Looks like there is no smart weighing scale near you. Please keep your scale close to your phone and try again. If you do not have a smart weighing scale, please select “Manually” from the previous menu.';
/**
 * The limit is exclusive: with `values` at 10 the reading is not yet full, at 11 it is.
 */
const FULL_AFTER = 10;

/** Finds and remembers Bluetooth scales, and weighs on one of them. */
export default function BluetoothScales() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const indigo = useAppSelector(isIndigoEdition);
  // Opens the permission popup, either from `search` or from the link's 'refused' trouble. Other
  // troubles appear as long notices.
  const [restricted, setRestricted] = useState(false);
  // Created in a state initializer so that the same link lives as long as the page. A new one on
  // each render would lose the scan and its connection state, and would restart the effect below.
  const [link] = useState(() =>
    scaleLink(bluetooth, (trouble) =>
      trouble === 'refused' ? setRestricted(true) : showToast(troubleTexts[trouble], 'long'),
    ),
  );
  // React compares the results of `link.get` by identity, so the link has to return the same
  // object until something has changed, or the page would render without end.
  const state = useSyncExternalStore(link.subscribe, link.get);
  const { view, found, selected, pairing, connected, reading, still, values } = state;
  // Waiting for a value and measuring share one screen and the same way back.
  const weighs = view === 'waiting' || view === 'measuring';

  // `link.start` returns the cleanup, which runs when the page goes.
  useEffect(() => {
    void requestBluetoothPermissions();
    return link.start();
  }, [link]);
  // During a weighing, going back ends it and returns to the device list, just as the screen's own
  // back control does. Otherwise the handler returns false.
  useBack(() => {
    if (!weighs) return false;
    link.stop();
  });

  // Asks for devices with status 1; `forget` sends status 0 for the one it removes. This hook,
  // like the others, has to stay above the early returns further down, since React needs the same
  // hooks in the same order on each render.
  const scales = useLoaded(
    userId,
    () => getConnectedDevices({ userId: userId ?? '', status: 1, deviceType: 'SMARTSCALE' }),
    { onFocus: true },
  );

  // Permission is checked before the scan begins. Mode 'connect' looks for new scales to pair,
  // while 'read' starts a weighing on the selected one.
  const search = async (mode: 'read' | 'connect') => {
    if (await mayReachScales()) void link.startScan(mode);
    else setRestricted(true);
  };
  // The scale is stored for the user after the link has paired with it, so a failed pairing leaves
  // nothing on the server. Without a user id the pairing stands but is not stored. A scale that
  // gives no name is saved with an empty one.
  const pair = async (scale: Peripheral) => {
    if (!(await link.pair(scale)) || !userId) return;
    const { id: deviceId, name: deviceName = '' } = scale;
    const answer = await saveconnectedDevicesData({ userId, deviceId, deviceType: 'SMARTSCALE', deviceName });
    conclude(answer, { what: 'scale' });
  };
  // The list is fetched again after a successful answer alone; after a failure the scale stays in
  // view and can be removed with another try.
  const forget = async (deviceId: string) => {
    if (!userId) return;
    const answer = await forgetconnectedDevicesData({ userId, deviceId, status: 0, deviceType: 'SMARTSCALE' });
    conclude(answer, { what: 'scale', done: 'removed' });
    if (answer.ok) await scales.reload();
  };
  // Returns the request so that the weighing screen can follow it, or undefined when there is no
  // reading or no user.
  const save = () => {
    captureEvent('BluetoothDevices_Smartscale_Weight_Submitted');
    return reading && userId ? submitSmartScaleData({ participantId: userId, ...reading }) : undefined;
  };

  if (view === 'searching') {
    return <MessagePage colour={themeColour(indigo)} picture={<ScanningCircle />} text="Searching for new devices" />;
  }
  // `moves` compares two objects by identity: the weight counts as settled once the link holds the
  // very same reading in `still`. An equal copy would keep it moving.
  if (weighs) {
    return (
      <WeighingUnderWay
        waits={view === 'waiting'}
        weight={reading?.weightInKg}
        isFull={values > FULL_AFTER}
        reading={reading}
        moves={reading !== still}
        measuring="Measuring your weight..."
        onBack={link.stop}
        onRetry={() => void link.startScan('read')}
        save={save}
        onNoDetails={link.stop}
      />
    );
  }

  // The order matters: a scale being paired shows 'Connecting...' even if it is also selected, and
  // a connection shows for the selected scale alone. If A is selected and B is connected, A reads
  // 'Selected' and B reads nothing.
  const stateOf = (id: string) => {
    if (id === pairing) return 'Connecting...';
    if (id !== selected) return undefined;
    return id === connected ? 'Connected' : 'Selected';
  };
  // Records without a device id are dropped, because the id is the row's key and what selecting
  // and forgetting work with. Until the list has loaded, `known` is empty.
  const known = (scales.value ?? []).filter(({ deviceId }) => deviceId);
  return (
    <View style={styles.page}>
      <ScreenHeader title="Bluetooth Devices" onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <Pressable accessibilityRole="button" onPress={() => void search('connect')} style={styles.card}>
          <Icon name="bluetooth" size={30} colour={colorSchemes.appThemeblue} />
          <View style={styles.words}>
            <CustomText desc="Pair New Devices" h5 bold textColor={colorSchemes.black} />
            <CustomText desc="Tap to connect new bluetooth devices" p2 regular textColor={colorSchemes.greyBlack} />
          </View>
        </Pressable>
        {found.length > 0 && <CustomText desc="New Devices" h5 bold textColor={colorSchemes.greyBlack} />}
        {found.map((scale) => (
          <ScaleRow key={scale.id} name={scale.name ?? ''} state={stateOf(scale.id)} onPress={() => void pair(scale)} />
        ))}
        {known.length > 0 && (
          <CustomText desc="Previously Connected Devices" h5 bold textColor={colorSchemes.greyBlack} />
        )}
        {known.map(({ deviceId = '', deviceName = '' }) => (
          <ScaleRow
            key={deviceId}
            name={deviceName}
            state={stateOf(deviceId)}
            onPress={() => link.select(deviceId)}
            onForget={() => void forget(deviceId)}
          />
        ))}
        <LoadNotice load={scales} failure="Your scales couldn't be loaded." />
      </ScrollView>
      {selected !== undefined && (
        <View style={styles.footer}>
          <Button label="Track Weight" onPress={() => search('read')} />
        </View>
      )}
      <PopupCard visible={isNoScaleNear(state)} onClose={link.forgetSearch}>
        <CustomText desc="Oops!" h4 bold center textColor={colorSchemes.black} />
        <CustomText desc={NONE_NEAR} p1 regular center textColor={colorSchemes.black} />
        <ButtonRow>
          <Button
            label="Go Back"
            kind="outlined"
            onPress={() => {
              // The popup's visibility is worked out from the link's state and has no flag here,
              // so closing it means clearing the search in the link, before the page is left.
              link.forgetSearch();
              navigation.goBack();
            }}
          />
          <Button label="Try again" onPress={() => void link.startScan('connect')} />
        </ButtonRow>
      </PopupCard>
      <PermissionPopup visible={restricted} onClose={() => setRestricted(false)} />
    </View>
  );
}

/**
 * The footer lies outside the scrolling content, so the button stays in reach below a long list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.paleGrey },
  content: { gap: 14, padding: 20 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  words: { flex: 1, gap: 4 },
  footer: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 24 },
});
