import type { FetchedFile } from './types';

export type * from './types';

function save(file: File) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  // The download has begun by then.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

/** Fetches a file, to hand it to another app or, where a browser can't do that, to its downloads. */
export async function fetchToShare(
  address: string,
  { name, type }: { name: string; type?: string },
  signal: AbortSignal,
): Promise<FetchedFile> {
  const reply = await fetch(address, { signal, credentials: 'omit' });
  if (!reply.ok) throw new Error(`The file couldn't be had: ${reply.status}`);
  const content = await reply.blob();
  const file = new File([content], name, { type: type ?? content.type });
  return {
    async share() {
      if (!navigator.canShare?.({ files: [file] })) return save(file);
      try {
        await navigator.share({ files: [file] });
      } catch (error) {
        // Closing the sheet is an answer; a browser that refuses after all still has its downloads.
        if (!(error instanceof DOMException && error.name === 'AbortError')) save(file);
      }
    },
  };
}
