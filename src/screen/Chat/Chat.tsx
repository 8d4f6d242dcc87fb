/*
 * Shows one conversation and holds the state that its parts share: the typed text, the message
 * being answered, the waiting file, and whether the recorder or the file sheet is open. A text
 * goes from the input bar through sendText to push, which hands it to sendMessage; files and
 * recordings go through useAttachments, which is given the same push. Messages come in through
 * useThread and feed the list, the "Seen" line and the spoken arrival.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { SheetPage } from '@/components/SheetPage';
import { SpokenText } from '@/components/SpokenText';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useBegun } from '@/components/useBegun';
import { useWhileInFront } from '@/components/useWhileInFront';
import { isBlank } from '@/domain/basics/words';
import { isSeen } from '@/domain/chat/chatMessages';
import { chatAllowed } from '@/domain/people/contactRules';
import { sound } from '@/platform/sound';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { captureEverywhere } from '@/services/captureEverywhere';
import { showToast } from '@/services/notices';
import type { ChatMessage, KeyedMessage } from '@/services/records';
import { isThreadId, sendMessage } from '@/services/threads';
import { FileSheet } from '@/shared/files/FileSheet';
import { useAppDispatch, useAppSelector } from '@/store';
import { addBackGroundNotificationStatus, addChatScreenStatus } from '@/store/actions';
import { AudioRecorderPlayerComponent } from './AudioRecorderPlayerComponent';
import { InputBar } from './InputBar';
import { greeting, ownMessage } from './messages';
import { NothingYet } from './NothingYet';
import { PendingFile } from './PendingFile';
import { ReplyBar } from './ReplyBar';
import { ThreadList } from './ThreadList';
import type { ThreadListHandle } from './ThreadList';
import { useAppointment } from './useAppointment';
import { useArrival } from './useArrival';
import { useAttachments } from './useAttachments';
import { useLooks } from './useLooks';
import { useThread } from './useThread';

const NOT_SENT = "Your message couldn't be sent. Please try again.";

/** One conversation: its messages, and the bar to write, attach and record with. */
export default function Chat() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  // Without a navigator_detail this is a new empty object at each render: its fields read as
  // undefined instead of throwing, but it must not become a dependency of an effect.
  const { navigator_detail: other = {}, thread_id: thread, type } = useRouteParameters('Chat');
  const profile = useAppSelector((state) => state.product.profileDetails);
  const list = useRef<ThreadListHandle>(null);
  // The key joins reader and thread, so that each pair has its own text: profile 7 in thread 12
  // gives "chat 7 12".
  const [text, changeText] = useBegun<string>(`chat ${profile.id} ${thread}`, '');
  // The whole message is held because ReplyBar shows it; only its key is sent along.
  const [answered, setAnswered] = useState<KeyedMessage>();
  const [recording, setRecording] = useState(false);
  const [choosing, setChoosing] = useState(false);
  const appointment = useAppointment(other);

  const notified = () => dispatch(addBackGroundNotificationStatus({ type: 'CHAT_Background', status: false }));
  // As long as messages is undefined, failed chooses between the failure notice and the spinner.
  // Once there are messages they are shown even if failed is set, and an empty array shows
  // NothingYet.
  const { messages, newest, waiting, loaded, failed, refresh, listenAgain } = useThread(thread, notified);

  const arrival = useArrival(messages, profile.id);

  // A refused thread id and a rejected sendMessage both come back as false, so a caller learns of
  // a failure only by looking at the result.
  const push = async (message: ChatMessage): Promise<boolean> => {
    if (!isThreadId(thread)) return false;
    return sendMessage(String(thread), message).then(
      () => true,
      () => false,
    );
  };

  const { pending, setPending, uploading, sendPending, uploadRecording, uploadsNote } = useAttachments({
    thread,
    other,
    profile,
    push,
    listenAgain,
  });

  useLooks(loaded ? thread : undefined);
  // As an effect event this reads the current values without being a dependency, so the effect
  // below runs at mount and not at each render. Otherwise the greeting could be sent again and
  // again. Its result is dropped: a greeting that fails shows no notice.
  const open = useEffectEvent(() => {
    captureEverywhere('Chat_Screen_screen_landed');
    if (thread === undefined) return;
    if (type) void push(greeting(thread, profile, other, type));
  });
  const close = useEffectEvent(notified);
  useEffect(() => {
    open();
    const watch = AppState.addEventListener('change', (state) => {
      // Leaving the app also arrives here as a change; only the return to "active" is reported.
      if (state !== 'active') return;
      captureFbEvent('Chat_Screen_Active_Onscreen');
      void captureFirebaseAnalyticEvent('Chat_Screen_Active_Onscreen');
    });
    return () => {
      watch.remove();
      close();
    };
  }, []);

  // A voice note falls silent when its thread is covered or left.
  useWhileInFront(() => {
    sound.reset();
    // Set and taken back as a pair, so that the store doesn't go on saying that a chat is shown
    // after this one is covered.
    dispatch(addChatScreenStatus(true));
    return () => {
      sound.reset();
      dispatch(addChatScreenStatus(false));
    };
  });

  const sendText = async () => {
    // This comes before anything is cleared, so a text that can't be sent from here stays in the
    // field.
    if (isBlank(text) || thread === undefined) return;
    captureEverywhere('Chat_Send_Message_clicked');
    // The field and the reply are emptied before the wait, so that the next message can be begun
    // at once. This copy, and the answered of this render, are what a failure puts back.
    const written = text;
    changeText(() => '');
    setAnswered(undefined);
    const sent = await push(ownMessage(thread, profile, { body: written, repliedTo: answered?.key ?? null }));
    if (sent) return;
    showToast(NOT_SENT);
    // The failed text goes before whatever was typed meanwhile: "Hello" and "Are you there?"
    // become two lines. If the field is still empty, the filter drops it and no stray line break
    // is added.
    changeText((now) => [written, now].filter(Boolean).join('\n'));
    // A reply chosen during the wait wins over the one that failed.
    setAnswered((now) => now ?? answered);
  };

  /** What is in view is sent. While a file uploads, the next text can be written. */
  const shownFile = uploading ? undefined : pending;
  const sendFile = () => {
    // A document is no answer; a photo leaves the answer to the next text.
    if (pending?.type === 'application/pdf') setAnswered(undefined);
    return sendPending();
  };

  // With an assistant there is no microphone, and the file sheet offers only documents.
  const isAssistant = other.role === 'VIRTUAL_ASSISTANT';
  return (
    <SheetPage title={other.name} subtitle={other.specialization ?? undefined} onBack={navigation.goBack}>
      {appointment && (
        <Pressable
          accessibilityRole="button"
          onPress={() => {
            captureEverywhere('Chat_Appt_Details_Clicked', { role: profile.role });
            navigation.navigate('SlotDetail', {
              name: other.name ?? '',
              profilepic: other.user_image,
              item: appointment.item,
            });
          }}
          style={styles.appointment}
        >
          <CustomText desc={appointment.words} p2 semibold center textColor={colorSchemes.appThemeblue} />
        </Pressable>
      )}
      <View style={styles.messages}>
        {messages?.length === 0 ? (
          <NothingYet other={other} />
        ) : messages ? (
          <ThreadList ref={list} messages={messages} waiting={waiting} reader={profile.id} onReply={setAnswered} />
        ) : failed ? (
          <LoadFailure text="This conversation can't be shown now. Please check your connection." onRetry={refresh} />
        ) : (
          <Spinner />
        )}
      </View>
      {isSeen(newest, profile.id, other) && (
        <CustomText desc="Seen" p3 semibold textColor={colorSchemes.brownishGrey} style={styles.seen} />
      )}
      <SpokenText text={arrival} />
      {(uploading || uploadsNote) && <Spinner />}
      {answered && <ReplyBar message={answered} dismissReply={() => setAnswered(undefined)} />}
      {chatAllowed(other.communicationTypes) &&
        (recording ? (
          <View style={styles.recorder}>
            <AudioRecorderPlayerComponent
              shouldStartRecording
              onDelete={() => setRecording(false)}
              onUpload={(note) => {
                setRecording(false);
                // Without a note the recorder just closes, and the message being answered stays
                // for the next text.
                if (!note) return;
                void uploadRecording(note, answered?.key ?? null);
                setAnswered(undefined);
              }}
            />
          </View>
        ) : (
          <InputBar
            text={text}
            onChangeText={(typed) => changeText(() => typed)}
            attachment={shownFile && <PendingFile file={shownFile} onDelete={() => setPending(undefined)} />}
            idle={isBlank(text) && !pending}
            onSend={() => {
              // During an upload shownFile is undefined even if a file is still pending, so the
              // tap sends the text and not the same file twice.
              void (shownFile ? sendFile() : sendText());
              // This doesn't wait for the sending. The list is mounted only when there are
              // messages, so for a first message the ref is still null and nothing scrolls.
              list.current?.scrollToNewest();
            }}
            onAttach={() => setChoosing(true)}
            onRecord={isAssistant ? undefined : () => setRecording(true)}
          />
        ))}
      <FileSheet
        visible={choosing}
        sources={isAssistant ? ['pdf'] : ['camera', 'gallery', 'pdf']}
        picture={{ longestSide: 700 }}
        onClose={() => setChoosing(false)}
        onChosen={(file) => {
          // A file chosen now replaces one that was waiting.
          setPending(file);
          setChoosing(false);
        }}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  appointment: { paddingVertical: 10, backgroundColor: colorSchemes.iceBlue },
  messages: { flex: 1, justifyContent: 'center' },
  seen: { alignSelf: 'flex-end', paddingRight: 20, paddingBottom: 4 },
  recorder: { alignItems: 'center', paddingVertical: 8 },
});
