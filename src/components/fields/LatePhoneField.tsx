import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '../LoadFailure';
import { Spinner } from '../Spinner';
import { useFetched } from '../useFetched';
import { FormContext } from './faults';
import { fieldFrame } from './fieldFrame';
import type { PhoneFieldProps, default as PhoneField } from './PhoneField';

let fetched: typeof PhoneField | undefined;

const fetchField = async () => (fetched ??= (await import('./PhoneField')).default);

/**
 * A field for a telephone number, fetched when it is first drawn: the number plans of all countries come with it.
 * The form around it isn't checked before, and what else was typed there stays when it can't be had at once.
 */
export function LatePhoneField(props: PhoneFieldProps) {
  const form = useContext(FormContext);
  const { part: Field, failed, load } = useFetched(fetched, fetchField);
  useEffect(() => (Field ? undefined : form?.awaitField()), [Field, form]);

  if (Field) return <Field {...props} />;
  return (
    <View style={[fieldFrame.box, styles.place]}>
      {failed ? <LoadFailure small text="This field couldn't be loaded." onRetry={load} /> : <Spinner size="small" />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { justifyContent: 'center' } });
