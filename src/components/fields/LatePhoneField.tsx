import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '../LoadFailure';
import { useRecovery } from '../useRecovery';
import { colorSchemes } from '../theme';
import { FormContext } from './faults';
import type { PhoneFieldProps, default as PhoneField } from './PhoneField';

let fetched: typeof PhoneField | undefined;

const fetchField = async () => (fetched ??= (await import('./PhoneField')).default);

/**
 * A field for a telephone number, fetched when it is first drawn: the number plans of all countries come with it.
 * The form around it isn't checked before, and what else was typed there stays when it can't be had at once.
 */
export function LatePhoneField(props: PhoneFieldProps) {
  const form = useContext(FormContext);
  const [Field, setField] = useState(() => fetched);
  const [failed, setFailed] = useState(false);
  const load = () =>
    fetchField().then(
      (field) => setField(() => field),
      () => setFailed(true),
    );
  useEffect(() => {
    if (Field) return;
    void load();
    return form?.awaitField();
  }, [Field, form]);
  useRecovery(failed && !Field, load);

  if (Field) return <Field {...props} />;
  return (
    <View style={styles.place}>
      {failed && <LoadFailure small text="This field couldn't be loaded." onRetry={load} />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { minHeight: 64, borderRadius: 14, backgroundColor: colorSchemes.white } });
