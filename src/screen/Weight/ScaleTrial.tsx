/*
 * Finds Bluetooth peripherals, connects to scales and shows the last reading with the body figures
 * computed from it. One listener, set up on mount, turns Bluetooth events into state, while the
 * buttons start a search, fetch connected peripherals, connect, or subscribe to measurements. A
 * found scale is noted and connected by itself, but its values arrive only after "Get Data" has
 * been pressed. Other peripherals are kept in the list without being drawn.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { Metrics } from '@/domain/weight/bodyComposition';
import { convertDataURIToBinary, readScale } from '@/domain/weight/scaleReading';
import type { ScaleReading } from '@/domain/weight/scaleReading';
import { toTenth } from '@/domain/basics/numbers';
import { bluetooth } from '@/platform/bluetooth';
import type { Peripheral } from '@/platform/bluetooth';
import { useAppNavigation } from '@/routes';
import { logErrorToConsole } from '@/services/errorLog';
import { requestBluetoothPermissions } from '@/services/permissions';
import { useAppSelector } from '@/store';
import { isScale, SCALE_MEASUREMENT, SCALE_SERVICE } from './scaleLink';

const SEARCH_SECONDS = 10;

const Line = ({ text }: { text: string }) => <CustomText desc={text} p1 regular textColor={colorSchemes.black} />;

/**
 * An absent `isConnected` counts as not connected.
 */
type Listed = Peripheral & { isConnected?: boolean };

/**
 * Takes the name of the step and returns a handler that fits straight into `catch`, so that log
 * entries tell which step failed.
 */
const noted = (functionClass: string) => (error: unknown) =>
  logErrorToConsole(error, { screenName: 'Devices', functionClass });

/** Tries a Bluetooth scale out: what is near, what it sends, and what follows from that. */
export default function ScaleTrial() {
  const navigation = useAppNavigation();
  const profile = useAppSelector((state) => state.product.profileDetails);
  // Keeps the profile as it was on mount; later changes in the store don't alter the figures on
  // this page.
  const [person] = useState(() => profile);
  const [listed, setListed] = useState<readonly Listed[]>([]);
  const [scans, setScans] = useState(false);
  // Stays undefined until a value could be read for the first time.
  const [reading, setReading] = useState<ScaleReading & { raw: number }>();

  // Keeps one entry per id and moves the noted one to the end: noting A in [A, B] gives [B, A].
  // The update works on the previous list, so events in quick succession don't overwrite each
  // other.
  const note = (peripheral: Listed) =>
    setListed((before) => [...before.filter(({ id }) => id !== peripheral.id), peripheral]);
  // The peripheral is marked only after the connection stands. A rejection leaves the list as it
  // is and goes on to the caller's `catch`.
  const connect = async (peripheral: Listed) => {
    if (peripheral.isConnected) return;
    await bluetooth.connect(peripheral.id);
    note({ ...peripheral, isConnected: true });
  };
  const take = useEffectEvent((value: string | readonly number[]) => {
    const read = readScale(value);
    // Takes the bytes at index 11 and 12, the low one first: 16 and 39 give 39 * 256 + 16 = 10000.
    // Bytes beyond the end of a short value count as 0. A value that `readScale` can't read leaves
    // the previous reading in place.
    const [low = 0, high = 0] = convertDataURIToBinary(value).slice(11);
    if (read) setReading({ ...read, raw: high * 256 + low });
  });
  // Must be an effect event because it reads `listed`: the listener is set up once and would
  // otherwise see the empty list of the first render for good. A scale seen for the first time
  // ends the search and is connected right away; one already listed is skipped, so after a
  // disconnection the "Connect" button is the way back.
  const discover = useEffectEvent((peripheral: Peripheral) => {
    if (!peripheral.isConnectable || listed.some(({ id }) => id === peripheral.id)) return;
    note(peripheral);
    if (!isScale(peripheral)) return;
    void bluetooth.stopScan().catch(noted('stopScan'));
    connect(peripheral).catch(noted('testPeripheral'));
  });

  useEffect(() => {
    void bluetooth.start().catch(noted('start'));
    void requestBluetoothPermissions();
    // The return value of `listen` serves as the effect's cleanup.
    return bluetooth.listen({
      discovered: (peripheral) => discover(peripheral),
      scanStopped: () => setScans(false),
      // The entry stays listed, which disables "Get Data" but still allows connecting again.
      disconnected: (id) =>
        setListed((before) => before.map((one) => (one.id === id ? { ...one, isConnected: false } : one))),
      valueChanged: (_, characteristic, value) => characteristic === SCALE_MEASUREMENT && take(value),
    });
  }, []);

  // Does nothing during a search or unless Bluetooth is on. The flag is set after `scan` has
  // resolved, so a failed start leaves the button at "off"; the `scanStopped` event clears it.
  const scan = async () => {
    if (scans || (await bluetooth.state()) !== 'on') return;
    await bluetooth.scan(SEARCH_SECONDS);
    setScans(true);
  };
  const retrieve = async () => (await bluetooth.connected()).forEach((one) => note({ ...one, isConnected: true }));
  // The order matters: a characteristic can be subscribed to only once the services of the
  // connected peripheral have been discovered.
  const readData = async ({ id }: Peripheral) => {
    await bluetooth.retrieveServices(id);
    await bluetooth.startNotification(id, SCALE_SERVICE, SCALE_MEASUREMENT);
  };

  // Without a reading this is NaN, but then `metrics` is undefined as well and no figure is drawn.
  const weight = Number(reading?.weightInKg);
  const height = person.fitness?.heightInCentimetersScale || 0;
  const metrics =
    reading &&
    new Metrics(weight, reading.impedance, height, person.age ?? 0, person.gender?.toLowerCase() ?? '', true);
  // The last line subtracts the fat from the weight: 80 kg at 25 percent gives 80 - 25 * 80 / 100
  // = 60.
  const figures = metrics && [
    `BMI : ${metrics.getBMI()}`,
    `Fat percentage : ${metrics.getFatPercentage()}`,
    `Muscle Mass: ${metrics.getMuscleMass()}`,
    `Water percenatge : ${metrics.getWaterPercentage()}`,
    `Visceral fat : ${metrics.getVisceralFat()}`,
    `Bone mass : ${metrics.getBoneMass()}`,
    `BMR : ${metrics.getBMR()}`,
    `LBM : ${metrics.getLBMCoefficient()}`,
    `Protein Percentage : ${metrics.getProteinPercentage()}`,
    `Body age : ${metrics.getMetabolicAge()}`,
    `Weight without fat : ${toTenth(weight - (Number(metrics.getFatPercentage()) * weight) / 100)}`,
  ];

  return (
    <View style={styles.page}>
      <ScreenHeader title="Devices" onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <Button label={`Scan Bluetooth (${scans ? 'on' : 'off'})`} onPress={() => scan().catch(noted('startScan'))} />
        <Button
          label="Retrieve connected peripherals"
          kind="outlined"
          onPress={() => retrieve().catch(noted('retrieveConnected'))}
        />
        {listed.length === 0 && <Line text="No peripherals" />}
        {listed.filter(isScale).map((scale) => (
          <View key={scale.id} style={styles.scale}>
            <Line text={`Device Name : ${scale.name}`} />
            <Line text={`Connectable : ${scale.isConnectable}`} />
            <Line text={`RSSI: ${scale.rssi}`} />
            <Line text={scale.id} />
            <Button
              label="Get Data"
              disabled={!scale.isConnected}
              onPress={() => readData(scale).catch(noted('readData'))}
            />
            <Button label="Connect" kind="outlined" onPress={() => connect(scale).catch(noted('testPeripheral'))} />
          </View>
        ))}
        <Line text={`Impedance : ${reading?.impedance ?? ''}`} />
        <Line text={`Raw Weight : ${reading?.raw ?? ''}`} />
        <Line text={`Weight in kg : ${reading?.weightInKg ?? ''}`} />
        {figures?.map((text) => (
          <Line key={text} text={text} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { gap: 10, padding: 20 },
  scale: { gap: 8, padding: 16, borderRadius: 14, backgroundColor: colorSchemes.paleGrey },
});
