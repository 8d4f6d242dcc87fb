import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { handleGlucoseText } from '@/domain/sensorDump';
import type { SensorEvent, SensorScanResult } from '@/domain/sensorDump';
import { useAppNavigation } from '@/routes';
import { nfcReader } from '@/platform/nfc';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import type { SensorReading } from '@/services/records';
import { postNFCData } from '@/services/requests/devices';
import { useAppSelector } from '@/store';

const arrows: Record<string, IconName> = {
  risingquickly: 'arrow-up',
  rising: 'arrow-top-right',
  changingslowly: 'arrow-right',
  falling: 'arrow-bottom-right',
  fallingquickly: 'arrow-down',
};

interface SavedValue {
  /** mg/dL */
  value: number;
  direction: string;
}

/** Sends a read of the sensor to the server, which alone can tell the glucose value. */
async function save(
  { glucoseReading = 0, values }: SensorScanResult,
  participantId: string,
): Promise<SavedValue | undefined> {
  const recordOf = (rawValue: number, time: string): SensorReading => ({
    participantId,
    testType: 'Random',
    rawValue,
    remark: 'Glucose Reading',
    unit: 'NA',
    date: time,
    source: 'nfc',
    processed: 0,
    createdAt: time,
  });
  const history = (values?.history ?? []).map(({ reading, time }) => recordOf(reading, time));
  const answer = await postNFCData({
    currentBloodGlucosevalue: glucoseReading,
    history: [...history, recordOf(glucoseReading, new Date().toISOString())],
  });
  if (!answer.ok) {
    if (answer.status !== undefined) tellFailure(answer);
    return undefined;
  }
  captureEvent('TolVixBlood_Glucose_Submitted');
  nfcReader.resetTagData();
  const { unkmaskedValue, direction = '' } = answer.body;
  return { value: Number.parseInt(String(unkmaskedValue), 10), direction };
}

/** The value of a good read, once the server has it. */
function Reading({ scan }: { scan: SensorScanResult }) {
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const [saved, setSaved] = useState<SavedValue>();
  const [state, setState] = useState<'saving' | 'saved' | 'failed'>('saving');
  const [readsMore, setReadsMore] = useState(false);

  const send = useEffectEvent(() => save(scan, participantId).catch(() => undefined));
  useEffect(() => {
    void send().then((value) => {
      setSaved(value);
      setState(value ? 'saved' : 'failed');
    });
  }, []);

  if (state === 'saving') return <Spinner />;
  if (state === 'failed') {
    return (
      <CustomText
        desc="The value could not be saved. Please scan your sensor again."
        p1
        regular
        center
        textColor={colorSchemes.black}
      />
    );
  }
  const advice = handleGlucoseText(saved?.value ?? 0);
  const arrow = arrows[saved?.direction.toLowerCase() ?? ''];
  return (
    <>
      {advice && (
        <View style={styles.value}>
          <CustomText desc={saved?.value} h1 bold textColor={colorSchemes.black} />
          {arrow && <Icon name={arrow} size={32} colour={colorSchemes.qvBlue} />}
          <CustomText desc="mg/dL" h5 regular textColor={colorSchemes.greyBlack} />
        </View>
      )}
      <CustomText
        desc="The value has been logged onto your graph."
        p1
        regular
        center
        textColor={colorSchemes.greyBlack}
      />
      <CustomText desc={readsMore ? advice?.more : advice?.line} p1 semibold center textColor={colorSchemes.black} />
      {advice?.more !== undefined && !readsMore && (
        <Button label="Know more" kind="link" onPress={() => setReadsMore(true)} />
      )}
    </>
  );
}

interface Page {
  title?: string;
  body?: string;
  button: string;
  icon: IconName;
}

const CLOSER =
  "Hold your phone within 1.5 inches of your sensor to scan. You'll feel your phone vibrate on a successful scan.";

const waiting = (expired: boolean): Page =>
  expired
    ? {
        title: 'Activate Your Sensor',
        body: "Once your sensor has been activated, you'll feel your phone vibrate.",
        button: 'Cancel',
        icon: 'cellphone-nfc',
      }
    : { title: 'Ready to Scan', body: CLOSER, button: 'Cancel', icon: 'cellphone-nfc' };

function pageOf(event: SensorEvent): Page {
  switch (event.type) {
    case 'error':
      return {
        title: 'Oops, something went wrong!',
        body: "Looks like your phone wasn't close enough to the sensor. Please hold it within 1.5 inches of your sensor and try again.",
        button: 'Try again',
        icon: 'alert-circle-outline',
      };
    case 'initiated':
      return {
        title: 'Sensor Activation Initiated',
        body: `Well done! \n To get your first glucose reading, please scan again after ${60 - event.data} minutes.`,
        button: 'Got it',
        icon: 'check-circle-outline',
      };
    case 'expired':
      return {
        title: 'Sensor Expired!',
        body: 'Your current sensor has expired. Please install a new one and activate it get your glucose reading.',
        button: 'Scan to Activate',
        icon: 'timer-sand',
      };
    case 'success':
      return { button: 'Got it', icon: 'check-circle-outline' };
  }
}

interface TolVixScanModalProps {
  /** Draws the way in; without it only reads of the sensor show. */
  bannerVisible: boolean;
  /** Draws it as a plain button instead. */
  buttonVisible?: boolean;
  /** The newest read of the sensor; each read is a record of its own. */
  backgroundData?: SensorEvent;
  handleInfoScreen: () => void;
  /** Called after the popup's button, when there may be a new reading. */
  handleFetchData?: () => void;
}

/** Shows what the phone reads from the glucose sensor when it touches it. */
export function TolVixScanModal({
  bannerVisible,
  buttonVisible = false,
  backgroundData,
  handleInfoScreen,
  handleFetchData,
}: TolVixScanModalProps) {
  const navigation = useAppNavigation();
  const registered = useAppSelector(
    ({ product }) => product.dashboardDetailData?.nfcDetail?.participantDeviceInfo?.deviceStatus,
  );
  const expired = Number(registered) !== 1;
  const [asked, setAsked] = useState(false);
  const [closed, setClosed] = useState<SensorEvent>();
  const event = backgroundData === closed ? undefined : backgroundData;
  const page = event ? pageOf(event) : waiting(expired);

  const close = () => {
    setAsked(false);
    setClosed(backgroundData);
  };
  const goOn = () => {
    close();
    if (event?.type === 'success')
      navigation.navigate('GoalOverView', { screenName: 'DeviceReading', testName: 'blood glucose' });
    // The phone reads by itself the next time it touches the sensor.
    if (event?.type === 'error' || event?.type === 'expired') setAsked(true);
    handleFetchData?.();
  };

  return (
    <>
      {bannerVisible && (
        <View style={styles.banner}>
          <Pressable accessibilityRole="button" onPress={() => setAsked(true)} style={styles.scan}>
            <Icon name="cellphone-nfc" size={30} colour={colorSchemes.white} />
            <CustomText
              desc={expired ? 'Activate your Sensor' : 'Scan Sensor'}
              h5
              bold
              numberOfLines={1}
              adjustfont
              textColor={colorSchemes.white}
              style={styles.title}
            />
            <Icon name="arrow-right" size={24} colour={colorSchemes.white} />
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="About the sensor"
            onPress={handleInfoScreen}
            style={styles.info}
          >
            <Icon name="information-outline" size={26} colour={colorSchemes.white} />
          </Pressable>
        </View>
      )}
      {buttonVisible && (
        <>
          <Button
            label={expired ? 'Activate your Sensor' : 'Scan CGM Sensor'}
            icon="cellphone-nfc"
            onPress={() => setAsked(true)}
            style={styles.plain}
          />
          <Button label="TolVix" kind="link" icon="information-outline" onPress={handleInfoScreen} />
        </>
      )}
      <BottomSheet visible={asked || event !== undefined} onClose={close}>
        <View style={styles.sheet}>
          {page.title !== undefined && (
            <CustomText accessibilityRole="header" desc={page.title} h4 bold center textColor={colorSchemes.black} />
          )}
          <Icon name={page.icon} size={100} colour={colorSchemes.appThemeblue} />
          {event?.type === 'success' && <Reading key={event.data.values?.trend[0]?.time} scan={event.data} />}
          {page.body !== undefined && (
            <CustomText desc={page.body} p1 regular center textColor={colorSchemes.greyBlack} />
          )}
          <Button label={page.button} onPress={goOn} style={styles.button} />
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', borderRadius: 18, backgroundColor: colorSchemes.qvBlue },
  scan: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingLeft: 16 },
  title: { flex: 1 },
  info: { width: 56, height: 64, alignItems: 'center', justifyContent: 'center' },
  sheet: { alignItems: 'center', gap: 18, padding: 24 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { alignSelf: 'stretch' },
  plain: { paddingHorizontal: 8 },
});
