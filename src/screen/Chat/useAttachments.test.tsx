/*
 * Runs useAttachments with a mocked upload that succeeds, and varies only what push does with the
 * finished message. Both tests go through sendPhoto, which returns the hook's state shortly after
 * sending.
 */
import { act, renderHook } from '@testing-library/react-native';
import { currentNotices } from '@/services/notices';
import { uploadChatFile } from '@/services/requests/chat';
import { useAttachments } from './useAttachments';

jest.mock('@/services/requests/chat');
jest.mock('@/services/downloads', () => ({ downloadFile: async () => undefined }));
jest.mock('@/services/fileForm', () => ({ fileForm: async () => new FormData() }));

const photo = { uri: 'blob:photo', name: 'plate.jpg', type: 'image/jpeg' };

async function sendPhoto(push: () => Promise<boolean>) {
  jest.mocked(uploadChatFile).mockResolvedValue({ ok: true, status: 200, body: 'https://files.example/plate.jpg' });
  const { result } = renderHook(() =>
    useAttachments({ thread: 'asha-meera', other: {}, profile: { id: 'asha' }, push, listenAgain: () => undefined }),
  );
  // Choosing has an act of its own: sendPending reads the pending file of its render, so the hook
  // must render again before it is called.
  await act(async () => result.current.setPending(photo));
  await act(async () => {
    // Not awaited, since push may never settle; the 20 milliseconds of real time let the mocked
    // upload finish.
    void result.current.sendPending();
    await new Promise((resolve) => setTimeout(resolve, 20));
  });
  return result.current;
}

test('a photo whose message waits for the connection holds up no other', async () => {
  // This push never settles, as when a message waits for a connection.
  expect(await sendPhoto(() => new Promise(() => undefined))).toMatchObject({ uploading: false, pending: undefined });
});

test('a photo whose message is refused is told, and stays ready to be sent', async () => {
  expect(await sendPhoto(async () => false)).toMatchObject({ uploading: false, pending: photo });
  expect(currentNotices()).toHaveLength(1);
});
