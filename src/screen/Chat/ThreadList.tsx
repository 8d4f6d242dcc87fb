import { FlashList } from '@shopify/flash-list';
import type { FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef, useState } from 'react';
import type { Ref, RefObject } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { dayHeading, findIndexById, isSamePerson, writerOf } from '@/domain/chat/chatMessages';
import type { KeyedMessage } from '@/services/records';
import { OwnBubble } from './OwnBubble';
import { OtherBubble } from './OtherBubble';
import { useReadingOrder } from './readingOrder';

export interface ThreadListHandle {
  scrollToNewest(): void;
}

interface ThreadListProps {
  /** Oldest first. */
  messages: KeyedMessage[];
  /** The keys of those that have not arrived yet. */
  waiting: ReadonlySet<string>;
  reader: string | undefined;
  onReply: (message: KeyedMessage) => void;
  ref?: Ref<ThreadListHandle>;
}

/** By then an iPhone's thread has given way to the keyboard, which it does bit by bit. */
const ROOM_IS_MADE = 300;

/** So near the thread's end nobody reads further up. */
const AT_END = 10;

/**
 * Keeps what stands at the thread's foot in view when the keyboard or an answer's bar takes the room below it. At
 * the end that is whatever is newest by then.
 */
function useKeptFoot(list: RefObject<FlashListRef<KeyedMessage> | null>) {
  const height = useRef(0);
  const offset = useRef(0);
  /** The end is in view, or the thread is on its way there. */
  const isAtEnd = useRef(true);
  const goToEnd = () => {
    isAtEnd.current = true;
    void list.current?.scrollToEnd({ animated: true });
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    if (contentSize.height - layoutMeasurement.height - contentOffset.y <= AT_END) isAtEnd.current = true;
    else if (contentOffset.y < offset.current) isAtEnd.current = false;
    offset.current = contentOffset.y;
  };

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const lost = height.current - layout.height;
    height.current = layout.height;
    if (lost <= 0) return;
    const foot = offset.current + lost;
    const wasAtEnd = isAtEnd.current;
    const follow = () => {
      if (isAtEnd.current) goToEnd();
      // Whoever has left the end meanwhile reads where they like.
      else if (!wasAtEnd) list.current?.scrollToOffset({ offset: foot, animated: true });
    };
    follow();
    setTimeout(follow, ROOM_IS_MADE);
  };
  return { goToEnd, onScroll, onLayout };
}

/** The messages of a thread, the newest at the bottom. Only those near the window are drawn. */
export function ThreadList({ messages, waiting, reader, onReply, ref }: ThreadListProps) {
  const list = useRef<FlashListRef<KeyedMessage>>(null);
  const scrollToItem = (index: number, animated = false) => {
    if (messages.length === 0) return;
    void list.current?.scrollToIndex({ index: Math.max(0, index), animated, viewPosition: 0.5 });
  };
  const { goToEnd, onScroll, onLayout } = useKeptFoot(list);
  useImperativeHandle(ref, () => ({ scrollToNewest: goToEnd }));
  const putInOrder = useReadingOrder(list);
  // The list begins with the newest message alone and leaves the others to a later frame, which a busy phone is long
  // in coming to. Given a new array it draws them at once.
  const [hasBegun, setHasBegun] = useState(false);

  const showList = ({ item, index }: { item: KeyedMessage; index: number }) => {
    const heading = dayHeading(messages, index);
    const isOwn = isSamePerson(item.user_id, reader);
    const quoted = item.repliedTo;
    const showQuoted = () => {
      const place = findIndexById(messages, quoted);
      scrollToItem(place < 0 ? messages.length - 1 : place);
    };
    const onPress = quoted ? showQuoted : undefined;
    const bubble = isOwn ? (
      <OwnBubble
        chatObject={item}
        oldMessages={messages}
        waiting={waiting.has(item.key)}
        reader={reader}
        onReply={onReply}
        onPress={onPress}
      />
    ) : (
      <OtherBubble chatObject={item} onReply={onReply} onPress={onPress} />
    );
    return (
      <View
        role="article"
        // A phone would read out the name in place of all that the row holds.
        aria-label={Platform.OS === 'web' ? writerOf(item, reader) : undefined}
        style={styles.row}
      >
        {heading !== undefined && (
          <CustomText
            accessibilityRole="header"
            desc={heading}
            p3
            semibold
            center
            textColor={colorSchemes.brownishGrey}
          />
        )}
        {quoted ? (
          <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
            {bubble}
          </Pressable>
        ) : (
          bubble
        )}
      </View>
    );
  };

  return (
    <FlashList
      ref={list}
      data={hasBegun ? [...messages] : messages}
      keyExtractor={({ key }) => key}
      getItemType={({ message_type }) => message_type}
      renderItem={showList}
      extraData={waiting}
      onLayout={onLayout}
      onScroll={onScroll}
      keyboardShouldPersistTaps="handled"
      onCommitLayoutEffect={() => {
        setHasBegun(true);
        putInOrder();
      }}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  row: { gap: 10, paddingVertical: 5 },
});
