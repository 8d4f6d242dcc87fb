import { useState } from 'react';
import { useSingleRun } from '@/components/useSingleRun';
import { fileNameIn, typeByEnding } from '@/domain/files/fileNames';
import { fetchToShare } from '@/platform/sharing';
import { showToast } from '@/services/notices';
import { withPatience } from '@/services/withPatience';

const PATIENCE = 60_000;

/**
 * Hands a file of the web to other apps, under its own name and type. `preparing` says that the file
 * is still on its way (see `PreparingToShare`), `sharing` lasts until the phone's sheet is closed.
 */
export function useSharing(address: string) {
  const [preparing, setPreparing] = useState(false);
  const fetched = async () => {
    setPreparing(true);
    try {
      const described = { name: fileNameIn(address), type: typeByEnding(address) };
      return await withPatience(PATIENCE, (signal) => fetchToShare(address, described, signal));
    } catch {
      showToast("This file couldn't be shared.");
      return undefined;
    } finally {
      setPreparing(false);
    }
  };
  const [share, sharing] = useSingleRun(async () => {
    const file = await fetched();
    // A sheet that fails or is closed has nothing more to say.
    await file?.share().catch(() => undefined);
  });
  return { share, sharing, preparing };
}
