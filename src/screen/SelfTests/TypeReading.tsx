/*
 * Shows the form for one self-test and takes the reading from typing to the next page.
 * useReadingForm holds the values, the time and the remark, while this component holds what is
 * open on top of the form. Submit has the form checked and opens the confirmation; confirming
 * sends the reading and hands the answer to conclude along with the step that follows. For a
 * weight that step is a popup about the goal, for other tests it is the goal overview.
 */
import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { Button } from '@/components/Button';
import { ChoiceField } from '@/components/fields/ChoiceField';
import { CustomText } from '@/components/CustomText';
import { DateTimePicker } from '@/components/pickers/DateTimePicker';
import { FormPage } from '@/components/FormPage';
import { GivesWay } from '@/components/keyboard/GivesWay';
import { Icon } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { SpokenArea } from '@/components/SpokenArea';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { glucoseTestTypes, selfTestNamed } from '@/domain/readings/selfTests';
import type { SelfTestName } from '@/domain/readings/selfTests';
import { showWeightGoalPopup } from '@/domain/weight/weightGoalTexts';
import { nfcSupported } from '@/platform/nfc';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showAlert } from '@/services/notices';
import { useAppSelector } from '@/store';
import { isOnDefaultPlan, loadGoals } from '@/store/selectors';
import { PlanAwaited } from '@/shared/lifePlan/PlanAwaited';
import { WeightGoalPopup } from '@/shared/weight/WeightGoalPopup';
import { useReadingForm } from './useReadingForm';

/** What is recorded of a tap on "Submit" and on "Confirm"; single values share the weight's first one. */
const events: Partial<Record<SelfTestName, [submitted: string, confirmed: string]>> = {
  'blood glucose': ['DeviceReading_Manual_Blood_Sugar_Submitted', 'SelfTest_BG_submited'],
  'blood pressure': ['DeviceReading_Manual_Blood_Pressure_Submitted', 'SelfTest_BP_submited'],
  weight: ['DeviceReading_Manual_Weight_Submitted', 'SelfTest_WEIGHT_submited'],
};
/**
 * Used both for the visible line and for SpokenArea, so that the two can't drift apart.
 */
const SENDING = 'Sending your reading ...';

const SINGLE_VALUE_SUBMITTED = 'DeviceReading_Manual_Weight_Submitted';

/** Takes one reading that a person types in. */
export default function TypeReading() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const parameters = useRouteParameters('DeviceReading');
  const test = selfTestNamed(parameters.testName);
  const user = useAppSelector((state) => state.auth.user);
  const firstName = useAppSelector((state) => state.product.profileDetails.firstName);
  const plan = useAppSelector((state) => state.product.productData.lifePlanRequests);
  const withoutOwnPlan = useAppSelector(isOnDefaultPlan);
  // A null testType becomes undefined, the form's sign for no type. It is only the starting value
  // there; a type chosen later isn't replaced by the parameter.
  const form = useReadingForm(test, parameters.testType ?? undefined);
  const { inPounds, time, remark } = form;
  // One state for both dialogs, so the time picker and the confirmation can't be open together.
  const [open, setOpen] = useState<'time' | 'confirmation'>();
  // The date is kept with the text because the form's time goes back to the present once the
  // reading is stored, while the popup is still open.
  const [cheer, setCheer] = useState<{ text: string; date: Date }>();
  const [isNfcSupported, setNfcSupported] = useState(false);

  const landed = useEffectEvent(() => captureEvent(`${test.name}Screen_Landed`, user));
  // Support for NFC is only passed on to the goal overview. If the check fails, the flag stays
  // false and the person isn't told.
  useEffect(() => {
    landed();
    nfcSupported().then(setNfcSupported, () => undefined);
  }, []);

  // The event is recorded before the check, so it counts tries that fail as well. When check
  // returns false it has marked the empty fields, and no dialog opens.
  const submit = () => {
    captureEvent(events[test.name]?.[0] ?? SINGLE_VALUE_SUBMITTED);
    if (form.check()) setOpen('confirmation');
  };

  const openGoals = (date: Date) =>
    navigation.navigate('GoalOverView', { screenName: 'DeviceReading', testName: test.name, isNfcSupported, date });

  // The function keeps the form, time and unit of the render it was started in. So leadOn still
  // speaks of the reading that was sent, even if the person has typed another one while the answer
  // was on its way.
  const send = async () => {
    // Only the weight branch uses this number; a weight has its value in the first field.
    const weight = Number(form.fields[0]?.text);
    const answer = await form.send();
    const leadOn = () => {
      if (test.name !== 'weight') return openGoals(time);
      const text = showWeightGoalPopup(firstName ?? '', loadGoals(plan).WeightGoal, weight, inPounds ? 'lbs' : 'kg');
      setCheer({ text, date: time });
    };
    conclude(answer, { what: 'reading', then: leadOn });
  };
  // The second event exists for glucose, pressure and weight only; a heart rate, for example, is
  // confirmed without one. Because send isn't awaited, several readings can be on their way at
  // once, which the form keeps count of.
  const confirm = async () => {
    const event = events[test.name]?.[1];
    if (event) captureEvent(event, user);
    // The popup closes at once: whoever confirms again means another reading.
    void send();
  };

  // The picker allows times up to the end of today, so the finer limit is set here: at 20:15 a
  // choice of 21:00 is refused and the form keeps the time it had. The picker closes in either
  // case.
  const chooseTime = (chosen: Date) => {
    setOpen(undefined);
    if (chosen > new Date()) showAlert('You cannot submit for future time');
    else form.setTime(chosen);
  };

  // The text is cleared before navigating, so the popup isn't still open when the person comes
  // back to this page.
  const leaveCheer = (next: () => void) => {
    setCheer(undefined);
    next();
  };

  // A remark of undefined shows the "Add Remarks" button, while an empty string already shows the
  // field; that is why the button sets ''. Submit is dimmed while a value can't be read as a
  // number but stays pressable, since the tap is what marks the empty fields. Only the lack of an
  // own plan disables it, and Cancel with it.
  return (
    <FormPage title={test.title} subtitle={`Please enter your ${test.asksFor}`} onBack={navigation.goBack}>
      {withoutOwnPlan && <PlanAwaited purpose="enter your self-test readings" />}
      <View style={[styles.form, withoutOwnPlan && styles.faded]}>
        {form.needsType && (
          <ChoiceField
            label="Test type"
            placeholder="Select your test type"
            choices={glucoseTestTypes}
            chosen={glucoseTestTypes.find(({ value }) => value === form.testType)?.value}
            onChoose={form.chooseType}
            error={form.lacksType ? 'Please select test type' : undefined}
          />
        )}
        {form.fields.map(({ name, label = test.title, placeholder, text, error }) => (
          <TextField
            key={name}
            label={label}
            placeholder={test.name === 'weight' && inPounds ? 'Enter Weight in lbs' : placeholder}
            keyboard="numeric"
            value={text}
            onChangeText={(changed) => form.type(name, changed)}
            error={error}
          />
        ))}
        <View style={[styles.row, styles.wrapping]}>
          <CustomText desc="Time of the test" p2 semibold textColor={colorSchemes.greyBlack} />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Time of the test, ${format(time, 'dd MMM hh:mm a')}`}
            onPress={() => setOpen('time')}
            style={styles.time}
          >
            <Icon name="clock-outline" size={20} colour={colorSchemes.appThemeblue} />
            <CustomText desc={format(time, 'dd MMM hh:mm a')} h5 semibold textColor={colorSchemes.appThemeblue} />
          </Pressable>
        </View>
        {remark === undefined ? (
          <GivesWay>
            <Button
              label="Add Remarks"
              kind="link"
              icon="pencil-outline"
              onPress={() => form.setRemark('')}
              style={styles.remark}
            />
          </GivesWay>
        ) : (
          <TextField
            label="Remarks"
            placeholder="Type Remarks"
            multiline
            numberOfLines={5}
            value={remark}
            onChangeText={form.setRemark}
          />
        )}
        <View style={styles.row}>
          <Button
            label="Cancel"
            kind="outlined"
            colour={colorSchemes.greyBlack}
            disabled={withoutOwnPlan}
            onPress={navigation.goBack}
            style={styles.button}
          />
          <Button
            label="Submit"
            submits
            disabled={withoutOwnPlan}
            onPress={submit}
            style={[styles.button, !form.isReadable && styles.half]}
          />
        </View>
        <SpokenArea says={form.isSending ? SENDING : undefined} style={styles.sending}>
          {form.isSending && (
            <>
              <Spinner size="small" />
              <CustomText desc={SENDING} p2 regular textColor={colorSchemes.greyBlack} />
            </>
          )}
        </SpokenArea>
      </View>
      {open === 'time' && (
        <DateTimePicker
          title="Pick a time"
          value={time}
          latest={endOfDay(new Date())}
          onConfirm={chooseTime}
          onCancel={() => setOpen(undefined)}
        />
      )}
      {open === 'confirmation' && (
        <AskingPopup
          question="Please confirm your submission"
          working=" "
          onYes={confirm}
          onClose={() => setOpen(undefined)}
        />
      )}
      <WeightGoalPopup
        text={cheer?.text}
        onClose={() => leaveCheer(() => openGoals(cheer?.date ?? time))}
        onTalk={() => leaveCheer(() => navigation.resetTo('Life', { screen: 'ChatScreen' }))}
      />
    </FormPage>
  );
}

/**
 * Opacities of nested views multiply: without an own plan and with an unreadable value, Submit is
 * drawn at 0.2 × 0.5 = 0.1. The minHeight of sending reserves room for the notice, so the form
 * doesn't jump when it appears.
 */
const styles = StyleSheet.create({
  form: { gap: 20 },
  faded: { opacity: 0.2 },
  half: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  wrapping: { flexWrap: 'wrap' },
  time: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: colorSchemes.iceBlue,
  },
  remark: { alignSelf: 'flex-start', paddingHorizontal: 0 },
  button: { flex: 1, paddingHorizontal: 8 },
  sending: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
});
