import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { FormPage } from '@/components/FormPage';
import { useMouseDragging } from '@/components/handScrolling';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { isBlank } from '@/domain/basics/words';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import { cancelSession } from '@/services/requests/sessions';
import { OtherSide } from './OtherSide';
import { MOVED, unlessMoved } from './unlessMoved';

const OTHER = 'Other';
const reasons = [
  'Unable to reach customer',
  'Customer requested cancellation',
  'Technical difficulty while joining',
  OTHER,
];

/** A coach cancels a session and says why. */
export default function CancelSession() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { slotId, item = {} } = useRouteParameters('CancelSlot');
  const [chosen, setChosen] = useState<string>();
  const [reason, setReason] = useState('');
  const strip = useRef<ScrollView>(null);
  useMouseDragging(strip);

  const choose = (text: string) => {
    setChosen(text);
    setReason(text === OTHER ? '' : text);
  };
  const cancel = async () => {
    const answer = await unlessMoved(item, (side) => cancelSession({ slotId: String(slotId ?? ''), reason }, side));
    if (answer.ok) showToast('Appointment cancelled');
    conclude(answer, {
      what: 'appointment',
      done: 'cancelled',
      then: () => navigation.navigate('Life'),
      otherwise: ({ status, reason }) => {
        showToast(status === undefined ? reason : `An error occurred with response ${status}, Please try again `);
        if (reason === MOVED) navigation.goBack();
      },
    });
  };

  return (
    <FormPage
      title="Cancel appointment"
      onBack={navigation.goBack}
      footer={<Button label="Cancel" disabled={isBlank(reason)} onPress={cancel} />}
    >
      <OtherSide item={item} />
      <CustomText h5 regular textColor={colorSchemes.black}>
        I want to <CustomText desc="cancel" h5 bold textColor={colorSchemes.cleanRed} /> this appointment because
      </CustomText>
      <ScrollView
        ref={strip}
        horizontal
        keyboardShouldPersistTaps="handled"
        accessibilityRole="radiogroup"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.reasons}
      >
        {reasons.map((text) => (
          <Pressable
            key={text}
            accessibilityRole="radio"
            accessibilityLabel={text}
            aria-checked={text === chosen}
            onPress={() => choose(text)}
            style={[styles.reason, text === chosen && styles.chosen]}
          >
            <CustomText desc={text} p2 semibold textColor={text === chosen ? colorSchemes.white : colorSchemes.black} />
          </Pressable>
        ))}
      </ScrollView>
      {chosen === OTHER && (
        <TextField
          label="Other reason"
          labelHidden
          placeholder="Enter other reason"
          multiline
          numberOfLines={5}
          value={reason}
          onChangeText={setReason}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -24 },
  reasons: { gap: 10, paddingHorizontal: 24 },
  reason: {
    minHeight: 44,
    borderRadius: 22,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: '#F3F4F6',
  },
  chosen: { backgroundColor: colorSchemes.appButtonTheme },
});
