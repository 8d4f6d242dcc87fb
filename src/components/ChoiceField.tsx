import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from './appWindow';
import { BottomSheet } from './BottomSheet';
import { CustomText } from './CustomText';
import { FieldError } from './FieldError';
import { Icon } from './Icon';
import { LongList } from './LongList';
import { SearchField } from './SearchField';
import { colorSchemes } from './theme';

export interface Choice<Value extends string | number = string> {
  value: Value;
  label: string;
}

interface ChoiceFieldProps<Value extends string | number> {
  label: string;
  placeholder?: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  error?: string;
}

const ROW_HEIGHT = 52;
/** From so many choices on, typing finds one faster than scrolling. */
const MANY = 20;

/** A field whose value is chosen from a list that opens below the screen. */
export function ChoiceField<Value extends string | number>({
  label,
  placeholder = 'Choose',
  choices,
  chosen,
  onChoose,
  error,
}: ChoiceFieldProps<Value>) {
  const window = useAppWindow();
  const [open, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const text = choices.find(({ value }) => value === chosen)?.label;
  const searched = choices.length >= MANY;
  const wanted = typed.trim().toLowerCase();
  const found = choices.filter((choice) => choice.label.toLowerCase().includes(wanted));
  const close = () => {
    setOpen(false);
    setTyped('');
  };

  return (
    <View style={styles.field}>
      <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} />
      <Pressable
        accessibilityRole="combobox"
        accessibilityLabel={`${label}, ${text ?? placeholder}`}
        aria-expanded={open}
        onPress={() => setOpen(true)}
        style={[styles.box, error ? styles.wrong : undefined]}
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
      <FieldError text={error} />
      <BottomSheet visible={open} onClose={close} scrolls={false} height={searched ? window.height * 0.8 : undefined}>
        <CustomText
          accessibilityRole="header"
          desc={label}
          h4
          bold
          textColor={colorSchemes.black}
          style={styles.title}
        />
        {searched && (
          <View style={styles.search}>
            <SearchField value={typed} onChangeText={setTyped} />
          </View>
        )}
        <LongList
          items={found}
          keyOf={({ value }) => String(value)}
          rowHeight={ROW_HEIGHT}
          empty="Nothing found"
          renderRow={(choice) => (
            <Pressable
              accessibilityRole="radio"
              accessibilityLabel={choice.label}
              aria-checked={choice.value === chosen}
              onPress={() => {
                close();
                onChoose(choice.value);
              }}
              style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
            >
              <CustomText
                desc={choice.label}
                h5
                semibold={choice.value === chosen}
                regular={choice.value !== chosen}
                numberOfLines={2}
                textColor={colorSchemes.black}
                style={styles.text}
              />
              {choice.value === chosen && <Icon name="check" colour={colorSchemes.appButtonTheme} />}
            </Pressable>
          )}
        />
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  box: {
    marginVertical: 6,
    minHeight: 52,
    borderWidth: 1.5,
    borderRadius: 14,
    borderColor: colorSchemes.inputBorderColor,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colorSchemes.white,
  },
  wrong: { borderColor: colorSchemes.cleanRed },
  text: { flex: 1 },
  title: { paddingHorizontal: 20, paddingBottom: 12 },
  search: { paddingHorizontal: 20, paddingBottom: 8 },
  choice: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  pressed: { backgroundColor: colorSchemes.iceBlue },
});
