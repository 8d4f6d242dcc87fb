import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { FINAL, useStep } from '@/components/finalStep';
import { useTextSize } from '@/components/appWindow';
import { colorSchemes, fontSchemes } from '@/components/theme';

const LOWEST = 46;

interface ControlProps {
  icon: IconName;
  label: string;
  onPress: () => unknown;
  filled?: boolean;
  /** What it serves now: a second tap on one must not press the next. */
  step?: string;
}

function Control({ icon, label, onPress, filled = false, step }: ControlProps) {
  const stepId = useStep(step);
  return (
    <Pressable
      nativeID={stepId}
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.control}
    >
      <View style={[styles.circle, filled && styles.filled]}>
        <Icon name={icon} size={24} colour={filled ? colorSchemes.white : colorSchemes.qvBlue} />
      </View>
    </Pressable>
  );
}

interface InputBarProps {
  text: string;
  onChangeText: (text: string) => void;
  /** Stands in place of the field: a photo or a document that waits to be sent. */
  attachment?: ReactNode;
  /** Nothing is typed and nothing waits, so that a file or a voice note can be begun. */
  idle: boolean;
  onSend: () => void;
  onAttach: () => void;
  /** Without it there is no microphone. */
  onRecord?: () => void;
}

/** Where one writes, attaches and records. */
export function InputBar({ text, onChangeText, attachment, idle, onSend, onAttach, onRecord }: InputBarProps) {
  const textSize = useTextSize();
  const field = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // A browser's field doesn't grow by itself.
  const [height, setHeight] = useState(LOWEST);
  return (
    <View style={styles.bar}>
      {attachment || (
        <TextInput
          ref={field}
          multiline
          // In a browser its height at first; on a phone it would never grow beyond it.
          numberOfLines={Platform.OS === 'web' ? 1 : undefined}
          value={text}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onContentSizeChange={({ nativeEvent }) => setHeight(nativeEvent.contentSize.height)}
          placeholder="Start typing here"
          placeholderTextColor={colorSchemes.brownishGrey}
          accessibilityLabel="Message"
          allowFontScaling={false}
          style={[
            styles.field,
            { fontSize: textSize(16) },
            focused && styles.focused,
            Platform.OS === 'web' && { height: text === '' ? LOWEST : Math.max(height, LOWEST) },
          ]}
        />
      )}
      <Control
        icon="send"
        label="Send"
        filled
        step={attachment ? 'send-file' : 'send-text'}
        onPress={() => {
          onSend();
          // The keyboard stays while one goes on writing.
          field.current?.focus();
        }}
      />
      {/* The last of them comes to stand where "Send" was. */}
      {idle && <Control icon="paperclip" label="Attach a file" step={FINAL} onPress={onAttach} />}
      {idle && onRecord && <Control icon="microphone" label="Record a voice message" step={FINAL} onPress={onRecord} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 12, paddingVertical: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: LOWEST,
    maxHeight: 100,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1.5,
    borderColor: colorSchemes.inputBorderColor,
    borderRadius: 23,
    fontFamily: fontSchemes.Regular,
    color: colorSchemes.black,
    backgroundColor: colorSchemes.white,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: colorSchemes.appThemeblue },
  control: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  filled: { backgroundColor: colorSchemes.qvBlue },
});
