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

/**
 * A message that a swipe towards the middle answers. Who moves by keys finds a button for it beneath the
 * message's edge, and who has a phone read to them an action at the writer's name.
 */
export function AnswerableRow({ own, writer, onReply, children }: AnswerableRowProps) {
  const [shifted, setShifted] = useState(false);
  return (
    <View>
      {!inBrowser && (
        <View
          accessible
          accessibilityLabel={writer}
          accessibilityActions={[{ name: 'reply', label: 'Reply' }]}
          onAccessibilityAction={onReply}
          style={styles.writer}
        />
      )}
      <SwipedRow
        byFinger
        to={own ? 'left' : 'right'}
        open={shifted}
        onOpen={onReply}
        onFocusAction={() => setShifted(true)}
        onClose={() => setShifted(false)}
        action={
          inBrowser ? (
            <IconButton
              icon="reply"
              label="Reply"
              colour={colorSchemes.qvBlue}
              onPress={onReply}
              style={styles.reply}
            />
          ) : undefined
        }
      >
        {children}
      </SwipedRow>
    </View>
  );
}

const styles = StyleSheet.create({
  writer: { position: 'absolute', top: 0, left: 0, right: 0, height: 12 },
  reply: { flex: 1, width: 75 },
});
