import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { startOfDay } from 'date-fns/startOfDay';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Letter } from '@/assets/pictures/letter';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { DatePicker } from '@/components/pickers/DateTimePicker';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { PopupCard } from '@/components/popups/PopupCard';
import { EmailField } from '@/components/fields/EmailField';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { reportCodes, reportTypes, toggledReports } from '@/domain/files/reportChoice';
import type { ReportType } from '@/domain/files/reportChoice';
import { emailProblem } from '@/domain/people/signInChecks';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { sendReportsToParticipant } from '@/services/requests/documents';
import { useAppSelector } from '@/store';

const vitals = 'Vitals includes Blood Glucose, Body Weight, Blood Pressure';
const lifestyle = 'Lifestyle includes Sleep, Calorie Intake, Fitness, Self Medication, Self Test';

/** How long a typed address rests before it is checked, in milliseconds. */
const PAUSE = 300;

const Heading = ({ text }: { text: string }) => (
  <CustomText accessibilityRole="header" desc={text} h5 bold textColor={colorSchemes.black} />
);

interface DateButtonProps {
  label: string;
  date: Date;
  onPress: () => void;
}

const DateButton = ({ label, date, onPress }: DateButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${label}, ${format(date, 'dd/MM/yyyy')}`}
    onPress={onPress}
    style={styles.date}
  >
    <CustomText desc={format(date, 'dd/MM/yyyy')} p2 semibold numberOfLines={1} textColor={colorSchemes.black} />
    <Icon name="calendar" size={20} colour={colorSchemes.appThemeblue} />
  </Pressable>
);

const onItsWay = (address = '') => `Report will be sent to ${address} shortly`;

/** Lets a participant have their own data sent by e-mail. */
export default function ReportByEmail() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { id = '', partnerShortCode } = useAppSelector((state) => state.product.profileDetails);
  const planEmail = useAppSelector((state) => state.product.productData.email) ?? '';
  const withCycles = useAppSelector((state) => state.product.dashboardDetailData.pcosResponse?.isPlanAssigned === true);
  const [offered] = useState<readonly ReportType[]>(() => (withCycles ? reportTypes : reportTypes.slice(0, 4)));
  const [chosen, setChosen] = useState(offered);
  const [typed, setTyped] = useState<string>();
  const [problem, setProblem] = useState('');
  const [start, setStart] = useState(() => new Date());
  const [end, setEnd] = useState(start);
  const [open, setOpen] = useState<'start' | 'end'>();
  /** The address that the last report goes to. */
  const [sentTo, setSentTo] = useState<string>();
  const email = typed ?? planEmail;

  useEffect(() => {
    if (typed === undefined) return;
    const pause = setTimeout(() => setProblem(emailProblem(typed)), PAUSE);
    return () => clearTimeout(pause);
  }, [typed]);

  const toggle = (type: ReportType) => {
    if (!chosen.includes(type)) {
      if (type === 'Full Report') showToast(`${vitals}. ${lifestyle}`, 'long');
      if (type === 'Vitals') showToast(vitals);
      if (type === 'Lifestyle') showToast(lifestyle);
    }
    setChosen(toggledReports(chosen, type, offered));
  };

  const send = async () => {
    captureEvent('MyReportScreen_Reports_Send_button_clicked');
    if (chosen.length === 0) return showToast('Please select report type');
    const wrong = emailProblem(email);
    setProblem(wrong);
    if (wrong) return;
    const answer = await sendReportsToParticipant({
      participantId: id,
      reportOf: reportCodes(chosen),
      startDate: startOfDay(start),
      endDate: endOfDay(end),
      partnerShortCode: partnerShortCode || 'TAVOFIT',
      toSend: email.toLowerCase(),
    });
    conclude(answer, {
      what: 'report',
      done: 'requested',
      then: () => setSentTo(email),
      elsewhere: () => showToast(onItsWay(email), 'long'),
    });
  };

  const close = () => setOpen(undefined);
  const pickStart = (date: Date) => {
    setStart(date);
    if (startOfDay(date) > end) setEnd(date);
    close();
  };
  const pickEnd = (date: Date) => {
    setEnd(date);
    close();
  };

  return (
    <FormPage title=" My Reports " onBack={navigation.goBack}>
      <View style={styles.part}>
        <Heading text="Enter email ID" />
        <EmailField
          label="Email ID"
          labelHidden
          placeholder="Enter your email"
          value={email}
          onChangeText={setTyped}
          error={problem}
        />
      </View>
      <View style={styles.part}>
        <Heading text="Select date range" />
        <View style={styles.row}>
          <DateButton label="Start Date" date={start} onPress={() => setOpen('start')} />
          <DateButton label="End Date" date={end} onPress={() => setOpen('end')} />
        </View>
      </View>
      <View style={styles.part}>
        <Heading text="Select report type" />
        <View style={[styles.row, styles.chips]}>
          {offered.map((type) => {
            const isChosen = chosen.includes(type);
            return (
              <Pressable
                key={type}
                accessibilityRole="checkbox"
                accessibilityLabel={type}
                aria-checked={isChosen}
                onPress={() => toggle(type)}
                style={[styles.chip, isChosen && styles.chosen]}
              >
                <CustomText
                  desc={isChosen ? `${type}  X` : type}
                  numberOfLines={1}
                  adjustfont
                  p3
                  semibold
                  center
                  textColor={isChosen ? colorSchemes.white : colorSchemes.black}
                />
              </Pressable>
            );
          })}
        </View>
      </View>
      <View style={styles.note}>
        <CustomText desc={'Note:\u00a0'} p2 bold textColor={colorSchemes.brownishGrey} />
        <CustomText desc="Report will be sent in" p2 regular textColor={colorSchemes.brownishGrey} />
        <CustomText desc=" ‘.xlx’ " p2 bold textColor={colorSchemes.brownishGrey} />
        <CustomText desc={'format\u00a0'} p2 regular textColor={colorSchemes.brownishGrey} />
      </View>
      <ButtonRow>
        <Button label="Cancel" colour={colorSchemes.brownishGrey} onPress={navigation.goBack} />
        <Button label="Send Report" submits disabled={problem !== ''} onPress={send} />
      </ButtonRow>
      {open === 'start' && <DatePicker title="Start Date" value={start} onConfirm={pickStart} onCancel={close} />}
      {open === 'end' && (
        <DatePicker title="End Date" value={end} earliest={start} onConfirm={pickEnd} onCancel={close} />
      )}
      <PopupCard visible={sentTo !== undefined}>
        <Letter size={120} />
        <CustomText desc="Report Request Sent" h4 bold center textColor={colorSchemes.black} />
        <CustomText desc={onItsWay(sentTo)} h5 regular center textColor={colorSchemes.greyBlack} />
        <Button
          label="Got it"
          onPress={() => {
            setSentTo(undefined);
            navigation.goBack();
          }}
        />
      </PopupCard>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  part: { gap: 10 },
  row: { flexDirection: 'row', gap: 12 },
  date: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 14,
    borderColor: colorSchemes.inputBorderColor,
  },
  chips: { flexWrap: 'wrap', gap: 8 },
  chip: {
    width: '31%',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colorSchemes.appThemeblue,
  },
  chosen: { backgroundColor: colorSchemes.appThemeblue },
  note: { flexDirection: 'row', flexWrap: 'wrap' },
});
