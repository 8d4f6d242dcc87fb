import type { KeyedMessage } from '@/services/records';
import { AnswerableRow } from './AnswerableRow';
import { Bubble } from './Bubble';
import { MessageContent } from './MessageContent';

interface QuestionProps {
  chatObject: KeyedMessage;
  onReply: (message: KeyedMessage) => void;
  onPress?: () => void;
}

/** A message of the other one, at the left. Pushed to the right it is answered. */
export function OtherBubble({ chatObject, onReply, onPress }: QuestionProps) {
  return (
    <AnswerableRow own={false} writer={chatObject.user_name ?? ''} onReply={() => onReply(chatObject)}>
      <Bubble own={false} sentAt={chatObject.created_at}>
        <MessageContent key={chatObject.key} message={chatObject} own={false} onPress={onPress} />
      </Bubble>
    </AnswerableRow>
  );
}
