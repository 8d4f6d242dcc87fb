import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Switch } from '@/components/fields/Switch';
import { TextField } from '@/components/fields/TextField';
import type { PeriodDayLog } from '@/services/records';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import type { CycleImage } from './getImages';
import { Chips } from './Chips';
import { toggled } from '@/domain/basics/toggled';

const flows = [
  ['LIGHT', 'Light'],
  ['MEDIUM', 'Medium'],
  ['HEAVY', 'Heavy'],
] as const;

const kinds = [
  ['SPOTTING', 'Spotting'],
  ['STICKY', 'Sticky'],
  ['CREAMY', 'Creamy'],
  ['EGG_WHITE', 'Egg White'],
  ['WATERY', 'Watery'],
] as const;

const protections = [
  ['Protected', 'Protected'],
  ['Unprotected', 'Unprotected'],
] as const;

interface QuestionProps {
  image: CycleImage;
  text: string;
  /** Answers with yes or no; what follows stands below. */
  on?: boolean;
  onTurn?: (on: boolean) => void;
  children?: ReactNode;
}

const Question = ({ image, text, on = false, onTurn, children }: QuestionProps) => (
  <View style={styles.question}>
    <View style={styles.row}>
      <View style={styles.picture}>
        <CustomImage source={image} size={24} />
      </View>
      <CustomText desc={text} h5 semibold textColor={Colors.black} style={styles.text} />
      {onTurn && <Switch label={text.replace(/\s+/g, ' ')} on={on} onChange={onTurn} />}
    </View>
    {children}
  </View>
);

interface GeneralTabProps {
  log: PeriodDayLog;
  /** Whether the day is one of a period. */
  bleeds: boolean;
  onChange: (changes: PeriodDayLog) => void;
  /** Whether the kinds of discharge are asked for. */
  hasDischarge: boolean;
  onDischarge: (has: boolean) => void;
}

export const dischargeOf = ({ vaginalDischarge }: PeriodDayLog) =>
  Array.isArray(vaginalDischarge) ? vaginalDischarge : [];

export function GeneralTab({ log, bleeds, onChange, hasDischarge, onDischarge }: GeneralTabProps) {
  const discharge = dischargeOf(log);

  return (
    <>
      {bleeds ? (
        <Question image="flowLikeImage" text="What's your flow like?">
          <Chips
            label="What's your flow like?"
            options={flows}
            chosen={log.bloodFlowType ? [log.bloodFlowType] : []}
            onChoose={(bloodFlowType) => onChange({ bloodFlowType })}
          />
        </Question>
      ) : (
        <Question
          image="vaginalDischargeImage"
          text={'Was there any vaginal\ndischarge?'}
          on={hasDischarge}
          onTurn={(on) => {
            onDischarge(on);
            if (!on) onChange({ vaginalDischarge: '' });
          }}
        >
          {hasDischarge && (
            <Chips
              label="Vaginal discharge"
              several
              options={kinds}
              chosen={discharge}
              onChoose={(kind) => onChange({ vaginalDischarge: toggled(discharge, kind) })}
            />
          )}
        </Question>
      )}
      <Question
        image="getSomeImage"
        text="Sexual activity"
        on={log.intimacy === true}
        onTurn={(intimacy) => onChange({ intimacy, intimacyProtection: null })}
      >
        {log.intimacy === true && (
          <Chips
            label="Protection"
            options={protections}
            chosen={log.intimacyProtection ? [log.intimacyProtection] : []}
            onChoose={(protection) =>
              onChange({ intimacyProtection: protection, isProtected: protection === 'Protected' })
            }
          />
        )}
      </Question>
      <Question
        image="oneTimePillsImage"
        text="Took any one-time pill?"
        on={log.medicines === true}
        onTurn={(medicines) => onChange({ medicines })}
      />
      <TextField
        label="Notes"
        labelHidden
        multiline
        icon={log.feelings ? undefined : 'pencil-outline'}
        placeholder="Feeling's time. How's it going, girl?"
        value={log.feelings ?? ''}
        onChangeText={(feelings) => onChange({ feelings })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  question: { gap: 10, paddingBottom: 12, borderBottomWidth: 1, borderColor: Colors.gray200 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lavendarMist,
  },
  text: { flex: 1 },
});
