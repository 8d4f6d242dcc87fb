import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { BottomSheet } from '../popups/BottomSheet';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { LongList } from '../lists/LongList';
import { SearchField } from '../fields/SearchField';
import { colorSchemes } from '../theme';

export interface Choice<Value extends string | number = string> {
  value: Value;
  label: string;
}

interface ChoiceSheetProps<Value extends string | number> {
  visible: boolean;
  title: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  onClose: () => void;
}

const ROW_HEIGHT = 52;
/** From so many choices on, typing finds one faster than scrolling. */
const MANY = 20;

/** A list to choose from that opens below the screen. */
export function ChoiceSheet<Value extends string | number>({
  visible,
  title,
  choices,
  chosen,
  onChoose,
  onClose,
}: ChoiceSheetProps<Value>) {
  const window = useAppWindow();
  const [typed, setTyped] = useState('');
  const searched = choices.length >= MANY;
  const wanted = typed.trim().toLowerCase();
  const found = choices.filter((choice) => choice.label.toLowerCase().includes(wanted));
  const close = () => {
    setTyped('');
    onClose();
  };

  return (
    <BottomSheet visible={visible} onClose={close} scrolls={false} height={searched ? window.height * 0.8 : undefined}>
      <CustomText accessibilityRole="header" desc={title} h4 bold textColor={colorSchemes.black} style={styles.title} />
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
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  title: { paddingHorizontal: 20, paddingBottom: 12 },
  search: { paddingHorizontal: 20, paddingBottom: 8 },
  choice: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  pressed: { backgroundColor: colorSchemes.iceBlue },
});
