import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Choices } from '@/components/conversation/Choices';
import { LoadFailure } from '@/components/LoadFailure';
import type { IconName } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { toggled } from '@/domain/basics/toggled';
import {
  calorieTiles,
  exerciseTiles,
  exerciseTimeTiles,
  fitnessTiles,
  mealTiles,
  stepTiles,
} from '@/domain/questionnaire/lifestyle';
import type { LifestyleKey, Provenance } from '@/domain/questionnaire/lifestyle';
import { isOtherSource } from '@/domain/questionnaire/sources';
import type { Pending } from '@/domain/questionnaire/talk';
import { SleepWheels } from './SleepWheels';
import { TickBox } from './TickBox';
import { Tiles } from '@/components/fields/Tiles';

interface LifestyleControlProps {
  question: LifestyleKey;
  pending: Pending;
  provenance: Provenance;
  onChange: (pending: Pending) => void;
  /** Loads the clinics again; only there after a failure. */
  onRetry?: () => unknown;
}

const exerciseIcons: Partial<Record<string, IconName>> = {
  Yoga: 'yoga',
  Walking: 'walk',
  'Gym workout': 'dumbbell',
  Running: 'run',
  Callisthenics: 'gymnastics',
  Others: 'basketball',
};
const timeIcons: Partial<Record<string, IconName>> = {
  'After waking up': 'weather-sunset-up',
  'Post breakfast': 'coffee-outline',
  Evening: 'weather-sunset',
  'Post dinner': 'weather-night',
};
const mealIcons: Partial<Record<string, IconName>> = { Veg: 'leaf', 'Non-Veg': 'food-drumstick-outline' };

/** The kinds of exercise stand on two pages. */
function Exercises({ chosen, onChange }: { chosen: readonly string[]; onChange: (chosen: readonly string[]) => void }) {
  const [page, setPage] = useState<0 | 1>(0);
  return (
    <View style={styles.pages}>
      <Tiles
        several
        rows={2}
        tiles={exerciseTiles[page]}
        icons={exerciseIcons}
        chosen={chosen}
        onChoose={(kind) => onChange(toggled(chosen, kind))}
      />
      <Button
        kind="link"
        colour={colorSchemes.white}
        icon={page === 0 ? 'arrow-right' : 'arrow-left'}
        label={page === 0 ? 'More kinds' : 'Back to the first'}
        step={page === 0 ? 'more' : 'back'}
        onPress={() => setPage(page === 0 ? 1 : 0)}
      />
    </View>
  );
}

/** Shows through whom the person came; only an unknown source can be typed. */
function Source({ pending, provenance, onChange }: Pick<LifestyleControlProps, 'pending' | 'provenance' | 'onChange'>) {
  const { sources, referralCode } = provenance;
  const isOther = isOtherSource(sources);
  const label = referralCode ? 'Referral Code' : isOther ? 'Other' : 'Quorvellin';
  return (
    <View style={styles.panel}>
      <Choices wide options={[{ key: label, text: label }]} chosen={[label]} onChoose={() => undefined} />
      {referralCode !== '' && (
        <TextField
          label="Referral Code"
          labelHidden
          placeholder="Enter Referral Code here"
          editable={false}
          value={referralCode}
          onChangeText={onChange}
        />
      )}
      {isOther && !referralCode && (
        <TextField
          label="Other source"
          labelHidden
          placeholder="Enter other source here"
          autoFocus
          value={String(pending)}
          onChangeText={onChange}
        />
      )}
    </View>
  );
}

function Clinics({ pending, provenance, onChange, onRetry }: Omit<LifestyleControlProps, 'question'>) {
  const { clinics } = provenance;
  if (!clinics) {
    return (
      <View style={[styles.panel, styles.waiting]}>
        {onRetry ? <LoadFailure text="The clinics couldn't be loaded." onRetry={onRetry} /> : <Spinner />}
      </View>
    );
  }
  return (
    <TickBox rows={clinics.length}>
      <Choices
        wide
        dense
        options={clinics.map(({ _id, name }) => ({ key: _id, text: name }))}
        chosen={[String(pending)]}
        onChoose={(id) => onChange(id === pending ? '' : id)}
      />
    </TickBox>
  );
}

/** What a question of the second step is answered with. */
export function LifestyleControl({ question, ...rest }: LifestyleControlProps) {
  const { pending, onChange } = rest;
  const chosen = typeof pending === 'string' ? [pending] : pending;
  const choice = { chosen, onChoose: onChange };
  switch (question) {
    case 'fitnessLevel':
      return <Tiles tiles={fitnessTiles} {...choice} />;
    case 'excerciseType':
      return <Exercises chosen={chosen.filter(Boolean)} onChange={onChange} />;
    case 'steps':
      return <Tiles tiles={stepTiles} columns={4} {...choice} />;
    case 'excerciseTime':
      return <Tiles tiles={exerciseTimeTiles} icons={timeIcons} {...choice} />;
    case 'mealPreference':
      return <Tiles tiles={mealTiles} icons={mealIcons} {...choice} />;
    case 'caloryConsumption':
      return <Tiles tiles={calorieTiles} columns={3} {...choice} />;
    case 'sleep':
      return <SleepWheels value={String(pending)} onChange={onChange} />;
    case 'source':
      return <Source {...rest} />;
    case 'Clinic':
      return <Clinics {...rest} />;
  }
}

const styles = StyleSheet.create({
  pages: { gap: 2 },
  panel: { borderRadius: 20, padding: 8, backgroundColor: colorSchemes.white },
  waiting: { minHeight: 120, justifyContent: 'center', gap: 12 },
});
