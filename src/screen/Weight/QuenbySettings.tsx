/*
 * Draws a test form from a table of fields and offers two buttons that open the same data page, as
 * version 1 or 2. What is entered lives in one state object, keyed by label, and serves only to
 * redraw the form; the page that opens gets a fixed test user instead. Bluetooth permissions are
 * requested on mount, and once more on Android when version 2 is opened without them.
 */
import { useEffect, useState } from 'react';
import { Button, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { KeyboardRoom } from '@/components/keyboard/KeyboardRoom';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { platformKind } from '@/platform/device';
import { useAppNavigation } from '@/routes';
import { requestBluetoothPermissions } from '@/services/permissions';

const ageNote =
  'Supported was limited to people over 10 and under 80. For people under 10, only weight and BMI data were valid.';

/**
 * Describes one entry of the form. The label is also the React key and the key of the stored
 * value, so two fields with the same label would share their input.
 */
interface Field {
  label: string;
  /** Boxes of which one can be checked; without them it is a text. */
  boxes?: readonly string[];
  /**
   * Shown until the field is changed for the first time.
   */
  first?: string;
  placeholder?: string;
  numeric?: boolean;
  note?: string;
}

const fields: readonly Field[] = [
  { label: 'User ID', first: '1', note: 'Set the user profile when calculating body fat percentage' },
  { label: 'Gender', boxes: ['Male', 'Female'] },
  { label: 'Age', numeric: true, note: 'Enter your age for calculate BMI result.' },
  { label: 'Algorithm model', boxes: ['Normal mode', 'Athlete mode'] },
  {
    label: 'User clothing weight',
    note: 'The user clothing weight will be removed when calculating various indicators.',
  },
  { label: 'Height', numeric: true, note: 'The unit is cm,ranging from 40 to 240 cm.' },
  { label: 'Birthday', placeholder: 'YYYY-MM-DD', note: ageNote },
  { label: 'Unit of weight', boxes: ['Kg', 'Lb', 'jin', 'st', 'onlySt'], note: ageNote },
  { label: 'Unit of weight model', boxes: ['cm', 'ft_in'] },
];

/**
 * Sent along by both buttons, whatever the form holds. The age is a number, while the height is a
 * string.
 */
const testUser = { ageValue: 26, genderValue: 'Male', heightValue: '178', birthDayValue: '1997-11-10' };

/**
 * Written without their prefix, which the check below adds. All four must be answered with
 * 'granted': three grants and one refusal, or one answer that is absent, leave `granted` false.
 */
const needed = ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'BLUETOOTH_ADVERTISE', 'ACCESS_FINE_LOCATION'];

/** Tries the scale out that only its maker's part of the app reaches. Nothing reads what is typed here. */
export default function QuenbySettings() {
  const navigation = useAppNavigation();
  // A label without an entry has not been touched yet, which differs from one that was emptied.
  const [values, setValues] = useState<Partial<Record<string, string>>>({});
  const [granted, setGranted] = useState(false);

  const quenbyVersion2PermissionCheck = () =>
    requestBluetoothPermissions().then((answers) =>
      setGranted(needed.every((name) => answers[`android.permission.${name}`] === 'granted')),
    );
  // `void` makes the effect return undefined. React would otherwise receive the promise where it
  // expects a cleanup function.
  useEffect(() => void quenbyVersion2PermissionCheck(), []);

  // The repeated request is not awaited, so the page opens at once, whatever the answer turns out
  // to be. `granted` matters just for asking again and doesn't block the way.
  const open = (version: 1 | 2) => {
    if (version === 2 && platformKind() === 'android' && !granted) void quenbyVersion2PermissionCheck();
    navigation.navigate('DataViewV2', { ...testUser, version });
  };

  return (
    <KeyboardRoom style={styles.page}>
      <ScreenHeader title="Quenby" onBack={navigation.goBack} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text style={styles.heading}>User Info</Text>
        <Text style={styles.heading}>User Goals</Text>
        {fields.map(({ label, boxes, first = '', placeholder, numeric, note }) => {
          // `??` falls back for untouched fields only. The user ID starts as '1'; once its text is
          // deleted, the stored '' is kept and the '1' does not spring back.
          const value = values[label] ?? first;
          // A field holds one string, so checking a box unchecks its neighbour: 'Kg' followed by
          // 'Lb' leaves 'Lb'. Pressing the checked box stores '', which matches no box.
          const set = (next: string) => setValues((before) => ({ ...before, [label]: next }));
          return (
            <View key={label} style={styles.field}>
              <Text>{label}</Text>
              {boxes ? (
                <View style={styles.boxes}>
                  {boxes.map((box) => (
                    <Pressable
                      key={box}
                      accessibilityRole="checkbox"
                      aria-checked={value === box}
                      onPress={() => set(value === box ? '' : box)}
                      style={styles.box}
                    >
                      <Icon name={value === box ? 'checkbox-marked' : 'checkbox-blank-outline'} />
                      <Text>{box}</Text>
                    </Pressable>
                  ))}
                </View>
              ) : (
                <TextInput
                  accessibilityLabel={label}
                  value={value}
                  placeholder={placeholder}
                  keyboardType={numeric ? 'numeric' : 'default'}
                  onChangeText={set}
                  style={styles.input}
                />
              )}
              {note !== undefined && <Text style={styles.note}>{note}</Text>}
            </View>
          );
        })}
        <Button title="Quenby Version 1" onPress={() => open(1)} />
        <Button title="Quenby Version 2" onPress={() => open(2)} />
      </ScrollView>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  form: { gap: 16, padding: 20 },
  heading: { fontSize: 18, fontWeight: 'bold' },
  field: { gap: 6 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  box: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  input: { minHeight: 44, paddingHorizontal: 10, borderWidth: 1, borderColor: colorSchemes.borderGray },
  note: { fontSize: 12, color: colorSchemes.brownishGrey },
});
