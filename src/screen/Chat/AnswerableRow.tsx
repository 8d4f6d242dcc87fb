import { useState } from 'react';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/IconButton';
import { SwipedRow } from '@/components/lists/SwipedRow';
import { colorSchemes } from '@/components/theme';

interface AnswerableRowProps {
  own: boolean;
  /** Whose message it is. */
  writer: string;
  onReply: () => void;
  children: ReactNode;
}

const inBrowser = Platform.OS === 'web';

/** Stands in the free room beside the message while the mouse is over it, or while it has the focus itself. */
function ReplyButton({ own, hovered, onPress }: { own: boolean; hovered: boolean; onPress: () => void }) {
  const [focused, setFocused] = useState(false);
  return (
    <View
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.reply, own ? styles.left : styles.right, !hovered && !focused && styles.unseen]}
    >
      <IconButton icon="reply" label="Reply" colour={colorSchemes.qvBlue} onPress={onPress} />
    </View>
  );
}

/** A message that a swipe answers. Those who can't swipe have a button, or an action at the name of its writer. */
export function AnswerableRow({ own, writer, onReply, children }: AnswerableRowProps) {
  const [hovered, setHovered] = useState(false);
  return (
    <View
      onPointerEnter={({ nativeEvent }) => setHovered(nativeEvent.pointerType === 'mouse')}
      onPointerLeave={() => setHovered(false)}
    >
      {!inBrowser && (
        <View
          accessible
          accessibilityLabel={writer}
          accessibilityActions={[{ name: 'reply', label: 'Reply' }]}
          onAccessibilityAction={onReply}
          style={styles.writer}
        />
      )}
      <SwipedRow byFinger to={own ? 'left' : 'right'} onOpen={onReply}>
        {children}
      </SwipedRow>
      {inBrowser && <ReplyButton own={own} hovered={hovered} onPress={onReply} />}
    </View>
  );
}

const styles = StyleSheet.create({
  writer: { position: 'absolute', top: 0, left: 0, right: 0, height: 12 },
  reply: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { left: 0 },
  right: { right: 0 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
