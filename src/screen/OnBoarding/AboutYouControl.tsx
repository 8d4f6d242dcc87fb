import { StyleSheet, View } from 'react-native';
import { DateWheels } from '@/components/pickers/DateWheels';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { ValueRuler } from '@/components/pickers/ValueRuler';
import { dayIn, dayText, inchesIn, usualBirthDate } from '@/domain/questionnaire/aboutYou';
import type { AboutYouKey } from '@/domain/questionnaire/aboutYou';
import { countryHere } from '@/domain/places/countryHere';
import { lBtoweight, roundWeightTotLB } from '@/domain/basics/units';
import { GenderTiles } from '@/components/fields/GenderTiles';
import { LatePhoneField } from '@/components/fields/LatePhoneField';

interface AboutYouControlProps {
  question: AboutYouKey;
  pending: string;
  usesPounds: boolean;
  onChange: (pending: string) => void;
  onValidMobile: (mobile: string | undefined) => void;
  /** The keyboard's own way to say "next". */
  onSubmit: () => void;
}

/** What a question of the first step is answered with. */
export function AboutYouControl({
  question,
  pending,
  usesPounds,
  onChange,
  onValidMobile,
  onSubmit,
}: AboutYouControlProps) {
  switch (question) {
    case 'name':
      return (
        <TextField
          label="Full name"
          labelHidden
          placeholder="Enter your full name"
          autoFocus
          autoComplete="name"
          autoCapitalize="words"
          returnKeyType="next"
          submitBehavior="submit"
          value={pending}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
        />
      );
    case 'gender':
      return <GenderTiles chosen={pending} onChoose={onChange} />;
    case 'mobile':
      return (
        <LatePhoneField
          value={pending}
          defaultCountry={usesPounds ? 'US' : countryHere()}
          onChange={onChange}
          onValid={onValidMobile}
          onSubmit={onSubmit}
        />
      );
    case 'dob':
      return (
        <View style={styles.card}>
          <DateWheels
            value={dayIn(pending || usualBirthDate(new Date()))}
            onChange={(date) => onChange(dayText(date))}
          />
        </View>
      );
    case 'height':
      return <ValueRuler scale="height" start={inchesIn(pending)} accessibilityLabel="Height" onChange={onChange} />;
    case 'weight':
      return usesPounds ? (
        <ValueRuler
          scale="pounds"
          start={roundWeightTotLB(Number(pending))}
          accessibilityLabel="Weight"
          onChange={(pounds) => onChange(lBtoweight(Number(pounds)))}
        />
      ) : (
        <ValueRuler scale="kilograms" start={Number(pending)} accessibilityLabel="Weight" onChange={onChange} />
      );
  }
}

const styles = StyleSheet.create({
  card: { borderRadius: 20, paddingVertical: 4, backgroundColor: colorSchemes.white },
});
