import { findObjectById, writerOf } from '@/domain/chat/chatMessages';
import type { KeyedMessage } from '@/services/records';
import { AnswerableRow } from './AnswerableRow';
import { Bubble } from './Bubble';
import { MessageContent } from './MessageContent';
import { QuotedMessage } from './QuotedMessage';

interface AnswerProps {
  chatObject: KeyedMessage;
  /** Among them is the message that this one answers. */
  oldMessages: readonly KeyedMessage[];
  reader: string | undefined;
  /** Not arrived yet. */
  waiting: boolean;
  onReply: (message: KeyedMessage) => void;
  onPress?: () => void;
}

/** The reader's own message, at the right. Pushed to the left it is answered. */
export function OwnBubble({ chatObject, oldMessages, reader, waiting, onReply, onPress }: AnswerProps) {
  const quoted = findObjectById(oldMessages, chatObject.repliedTo);
  return (
    <AnswerableRow own writer={writerOf(chatObject, reader)} onReply={() => onReply(chatObject)}>
      <Bubble own sentAt={chatObject.created_at} waiting={waiting}>
        {quoted && <QuotedMessage message={quoted} reader={reader} />}
        <MessageContent key={chatObject.key} message={chatObject} own onPress={onPress} />
      </Bubble>
    </AnswerableRow>
  );
}
