import { useState } from 'react';
import { useConclude } from '@/components/useConclude';
import { bytesToMegaBytes } from '@/domain/people/recipients';
import { sizeOf } from '@/platform/fileChoice';
import type { ChosenFile } from '@/platform/fileChoice';
import type { Answer } from '@/services/ask';
import { fileForm } from '@/services/fileForm';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { newestReply } from '@/services/newestReply';
import { showToast } from '@/services/notices';
import { broadCastAttachmentUpload } from '@/services/requests/broadcasts';
import type { FileSource } from '@/shared/files/useFileSources';

const LARGEST = 10_000_000;

interface Attachment {
  kind: 'img' | 'pdf';
  name: string;
  /** On this phone. */
  uri: string;
  /** On the server, once it is there. */
  url?: string;
}

const named = (file: ChosenFile, source: FileSource): ChosenFile =>
  source === 'camera'
    ? { ...file, name: `${Date.now()}.jpg`, type: 'image/jpg' }
    : { ...file, name: `${new Date().toISOString()}_${file.name}` };

/** The one file of a broadcast. A new pick and a removal drop what was there, also what is still on its way. */
export function useAttachment(email: string) {
  const conclude = useConclude();
  const [attachment, setAttachment] = useState<Attachment>();
  const [uploads] = useState(newestReply);

  /** False for a file that is too large; then all stays as it was. */
  const take = async (chosen: ChosenFile, source: FileSource): Promise<boolean> => {
    const size = await sizeOf(chosen).catch(() => 0);
    if (size > LARGEST) {
      showToast('Maximum File Size Exceeded', 'long');
      return false;
    }
    console.debug('Attachment of', bytesToMegaBytes(size));
    void upload(named(chosen, source), source === 'pdf' ? 'pdf' : 'img');
    return true;
  };
  const upload = async (file: ChosenFile, kind: Attachment['kind']) => {
    const { isNewest } = uploads.begin();
    const row = { kind, name: file.name, uri: file.uri };
    setAttachment(row);
    const answer = await fileForm('file', file)
      .then((form) => broadCastAttachmentUpload(email, form))
      .catch((): Answer<string> => ({ ok: false, reason: SOMETHING_WENT_WRONG.trim() }));
    if (!isNewest()) return;
    conclude(answer, { what: 'attachment', done: 'uploaded' });
    setAttachment(answer.ok ? { ...row, url: answer.body } : undefined);
  };
  const remove = () => {
    uploads.forget();
    setAttachment(undefined);
  };
  /** What has been picked since stays. */
  const forgetSent = (sent: Attachment | undefined) => setAttachment((now) => (now === sent ? undefined : now));
  const uploading = attachment !== undefined && attachment.url === undefined;
  return { attachment, uploading, take, remove, forgetSent };
}
