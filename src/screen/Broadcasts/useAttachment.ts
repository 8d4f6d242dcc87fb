import { useState } from 'react';
import { bytesToMegaBytes } from '@/domain/people/recipients';
import { sizeOf } from '@/platform/fileChoice';
import type { ChosenFile } from '@/platform/fileChoice';
import { tellFailure } from '@/services/ask';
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
      .catch(() => ({ ok: false as const, reason: SOMETHING_WENT_WRONG.trim() }));
    if (!isNewest()) return;
    tellFailure(answer);
    setAttachment(answer.ok ? { ...row, url: answer.body } : undefined);
  };
  const remove = () => {
    uploads.forget();
    setAttachment(undefined);
  };
  return { attachment, uploading: attachment !== undefined && attachment.url === undefined, take, remove };
}
