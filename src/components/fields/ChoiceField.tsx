import { useId, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { spokenRoles } from '@/platform/spokenRoles';
import { ChoiceSheet } from '../pickers/ChoiceSheet';
import type { Choice } from '../pickers/ChoiceSheet';
import { CustomText } from '../CustomText';
import { FieldError } from './FieldError';
import { toldFault } from './faults';
import { fieldFrame } from './fieldFrame';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

interface ChoiceFieldProps<Value extends string | number> {
  label: string;
  placeholder?: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  error?: string;
}

/** A field whose value is chosen from a list that opens below the screen. */
export function ChoiceField<Value extends string | number>({
  label,
  placeholder = 'Choose',
  choices,
  chosen,
  onChoose,
  error,
}: ChoiceFieldProps<Value>) {
  const errorId = useId();
  const [open, setOpen] = useState(false);
  const text = choices.find(({ value }) => value === chosen)?.label;

  return (
    <View style={fieldFrame.field}>
      <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} />
      <Pressable
        accessibilityRole={spokenRoles.choice}
        accessibilityLabel={`${label}, ${text ?? placeholder}`}
        aria-expanded={open}
        {...toldFault(error, errorId)}
        onPress={() => setOpen(true)}
        style={[fieldFrame.box, error ? styles.wrong : undefined]}
      >
        <CustomText
          desc={text ?? placeholder}
          h5
          regular
          numberOfLines={1}
          textColor={text === undefined ? colorSchemes.buttonBlack : colorSchemes.black}
          style={styles.text}
        />
        <Icon name="chevron-down" />
      </Pressable>
      <FieldError id={errorId} text={error} />
      <ChoiceSheet
        visible={open}
        title={label}
        choices={choices}
        chosen={chosen}
        onChoose={onChoose}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wrong: { borderColor: colorSchemes.cleanRed },
  text: { flex: 1 },
});
