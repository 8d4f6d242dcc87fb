/*
 * Picks the component that draws a message from its message_type. Whether the message is the
 * reader's own sets the colours, and for some kinds also the component or what it is given.
 */
import { useAppNavigation } from '@/routes';
import type { KeyedMessage } from '@/services/records';
import { AudioNotePlayer } from './AudioNotePlayer';
import { looks } from './Bubble';
import { DocumentTile } from './DocumentTile';
import { FilmTile } from './FilmTile';
import { MessageText } from './MessageText';
import { OtherPicture } from './OtherPicture';
import { OwnPicture } from './OwnPicture';

interface MessageContentProps {
  message: KeyedMessage;
  own: boolean;
  /**
   * Only a text receives this; the other kinds are drawn without it.
   */
  onPress?: () => void;
}

/** What a message says or carries, by its kind; a kind that the app doesn't know shows nothing. */
export function MessageContent({ message, own, onPress }: MessageContentProps) {
  const navigation = useAppNavigation();
  // The defaults replace undefined but not null; media_asset_id and recordTime have none and may
  // be missing.
  const { message_type, body = '', media_asset_id, media_asset_url = '', created_at = '', recordTime } = message;
  const look = own ? looks.own : looks.other;
  switch (message_type) {
    case 'text':
      return (
        <MessageText
          text={body}
          colour={look.text}
          linkColour={look.link}
          onPress={onPress}
          onSubscription={own ? undefined : () => navigation.navigate('SubscriptionAndDevices')}
        />
      );
    case 'img':
      // The reader's own photo is looked up by its file name alone, the other one's by address and
      // time of sending, hence sentAt.
      return own ? (
        <OwnPicture address={media_asset_url} />
      ) : (
        <OtherPicture address={media_asset_url} sentAt={created_at} />
      );
    case 'video':
      return <FilmTile address={media_asset_url} thumbnail={message.thumbnail} />;
    case 'pdf':
      return <DocumentTile address={media_asset_url} colour={look.text} />;
    case 'audio':
      return (
        <AudioNotePlayer
          audioData={{ media_asset_url, media_asset_id }}
          navigateFrom={own ? undefined : 'question'}
          recordTime={own ? recordTime : undefined}
        />
      );
    default:
      return null;
  }
}
