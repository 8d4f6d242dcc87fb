/*
 * Sends files in two steps: the file is stored first, and only the address that comes back goes
 * into a message for push. A chosen photo or PDF is held in state until sendPending takes it, one
 * at a time; voice notes skip that state and may overlap. Either step can fail, and then the file
 * is kept for another attempt.
 */
import { useEffect, useRef, useState } from 'react';
import type { ChosenFile } from '@/platform/fileChoice';
import { captureEvent } from '@/services/analytics';
import type { Answer } from '@/services/ask';
import { downloadFile } from '@/services/downloads';
import { sendLog } from '@/services/errorLog';
import { fileForm } from '@/services/fileForm';
import { showAlert, showToast } from '@/services/notices';
import type { CareTeamMember, ChatMessage, Profile } from '@/services/records';
import { uploadChatFile, uploadVoiceNote } from '@/services/requests/chat';
import type { VoiceNote } from './AudioRecorderPlayerComponent';
import { ownMessage, voiceNoteId } from './messages';

const FAILED = "Your file couldn't be sent. Please try again.";
const PAUSE = 2000;

interface Thread {
  thread: string | number | undefined;
  other: CareTeamMember;
  profile: Profile;
  /** Adds a message; false when that was refused. */
  push: (message: ChatMessage) => Promise<boolean>;
  listenAgain: () => void;
}

/** Stores a file; a failure is written down, and there is no address. */
async function stored(upload: () => Promise<Answer<string>>): Promise<string | undefined> {
  // A rejected promise is turned into the same shape as a refused answer. The callers build the
  // form inside the upload function, so a failure there is caught here too.
  const answer = await upload().catch((error: Error) => ({ ok: false as const, reason: error.message }));
  if (answer.ok) return answer.body;
  sendLog('Chat Upload Api Error', { error: answer.reason });
  return undefined;
}

/** The photo or PDF that waits to be sent, and voice notes. What fails stays ready to be sent again. */
export function useAttachments({ thread, other, profile, push, listenAgain }: Thread) {
  const [pending, setPending] = useState<ChosenFile>();
  const [uploading, setUploading] = useState(false);
  /** How many voice notes are on their way to the file store. */
  const [notes, setNotes] = useState(0);
  // A ref, because state changes only with the next render: two quick taps would both still see
  // uploading as false.
  const busy = useRef(false);
  const clock = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps listenAgain from being called after the page has gone.
  useEffect(() => () => clearTimeout(clock.current), []);

  /** Stores a photo or a document, and hands back the message that shows it. */
  const upload = async (file: ChosenFile): Promise<ChatMessage | undefined> => {
    if (thread === undefined) return undefined;
    const isPdf = file.type === 'application/pdf';
    // A PDF keeps its name behind the time, while a picture's name is replaced: "plate.jpg"
    // becomes something like "1700000000000.jpg".
    const named = isPdf
      ? { ...file, name: `${new Date().toISOString()}_${file.name}` }
      : { ...file, name: `${Date.now()}.jpg`, type: 'image/jpg' };
    const ends = { senderId: other.senderId ?? '', receiverId: other.receiverId ?? '' };
    const address = await stored(async () => uploadChatFile(ends, await fileForm('file', named)));
    if (!address) return undefined;
    const message = ownMessage(thread, profile, { message_type: isPdf ? 'pdf' : 'img', media_asset_url: address });
    if (!isPdf) {
      void downloadFile(address, message.created_at ?? '');
      clock.current ??= setTimeout(listenAgain, PAUSE);
    }
    return message;
  };

  const sendPending = async () => {
    if (!pending || busy.current) return;
    busy.current = true;
    setUploading(true);
    captureEvent('Chat_Upload_Document_clicked');
    const message = await upload(pending);
    // Released before push, which may wait long for a connection; the next file can be sent
    // meanwhile.
    busy.current = false;
    setUploading(false);
    // The pending file hasn't been touched yet, so it is still there to be sent again.
    if (!message) return showToast(FAILED);
    setPending(undefined);
    // Without a connection the message waits by itself, and holds nothing up.
    if (await push(message)) return;
    showToast(FAILED);
    // The refused file comes back only if no other has been chosen during the wait.
    setPending((now) => now ?? pending);
  };

  const uploadRecording = async (note: VoiceNote, repliedTo: string | null): Promise<void> => {
    if (thread === undefined) return;
    const file = {
      uri: note.sound.path,
      name: `${new Date().toISOString()}_audiofile.mp3`,
      type: 'audio/mpeg',
    };
    const email = profile.email ?? '';
    // Counted from the latest value because notes may overlap: with two under way, the first to
    // finish leaves 1, and uploadsNote stays true.
    setNotes((count) => count + 1);
    const address = await stored(async () => uploadVoiceNote(await fileForm('file', file, { email, type: 'audio' })));
    setNotes((count) => count - 1);
    const sent =
      address !== undefined &&
      (await push(
        ownMessage(thread, profile, {
          message_type: 'audio',
          media_asset_id: voiceNoteId(email),
          media_asset_url: address,
          recordTime: note.recordTime,
          repliedTo,
        }),
      ));
    if (sent) return;
    // Another try starts from the beginning, with a new upload, file name and note id, but the
    // same recording and the same answered message.
    showAlert("Your voice message couldn't be sent.", '', [
      { text: 'Delete', role: 'destructive' },
      { text: 'Try again', onPress: () => void uploadRecording(note, repliedTo) },
    ]);
  };

  return { pending, setPending, uploading, sendPending, uploadRecording, uploadsNote: notes > 0 };
}
