import type { Beginning, RecordedSound, Recording } from './types';

export type * from './types';

const TENTH = 100;

/** What most phones can play, the best first. */
const kinds = [
  { type: 'audio/mp4', ending: 'm4a' },
  { type: 'audio/webm', ending: 'webm' },
];

/** Begins a recording and tells ten times a second how many milliseconds it has. */
export function record(onTime: (milliseconds: number) => void): Recording {
  let stopped = false;
  let recorder: MediaRecorder | undefined;
  const pieces: Blob[] = [];
  const kind = kinds.find(({ type }) => typeof MediaRecorder !== 'undefined' && MediaRecorder.isTypeSupported(type));
  const letGo = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

  const begin = async (): Promise<Beginning> => {
    try {
      if (!kind) return 'unavailable';
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      if (stopped) {
        letGo(stream);
        return 'ended';
      }
      const running = new MediaRecorder(stream, { mimeType: kind.type });
      const start = performance.now();
      const clock = setInterval(() => onTime(performance.now() - start), TENTH);
      running.ondataavailable = ({ data }) => pieces.push(data);
      running.addEventListener('stop', () => {
        clearInterval(clock);
        letGo(stream);
      });
      running.start();
      recorder = running;
      return 'recording';
    } catch (error) {
      if (stopped) return 'ended';
      return error instanceof DOMException && error.name === 'NotAllowedError' ? 'refused' : 'unavailable';
    }
  };

  return {
    started: begin(),
    stop: () =>
      new Promise<RecordedSound | undefined>((resolve) => {
        stopped = true;
        if (!recorder || !kind || recorder.state === 'inactive') return resolve(undefined);
        recorder.addEventListener('stop', () => {
          const path = URL.createObjectURL(new Blob(pieces, { type: kind.type }));
          resolve({ path, name: `voicenote${Date.now()}.${kind.ending}`, type: kind.type });
        });
        recorder.stop();
      }),
  };
}
