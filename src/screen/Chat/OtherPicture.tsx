import { useEffect, useState } from 'react';
import { webAddress } from '@/components/WebPage/webAddress';
import { checkFile, downloadFile } from '@/services/downloads';
import { SharedPicture } from './SharedPicture';

/** A picture that the other one has sent. It is kept on the phone, and shown from there the next time. */
export function OtherPicture({ address, sentAt }: { address: string; sentAt: string }) {
  const [kept, setKept] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let gone = false;
    void checkFile(address, sentAt).then(({ isExists, filePath }) => {
      if (!isExists) return downloadFile(address, sentAt);
      if (!gone) setKept(`file://${filePath}`);
    });
    return () => {
      gone = true;
    };
  }, [address, sentAt]);
  return <SharedPicture address={address} shown={kept ?? webAddress(address) ?? ''} />;
}
