import { clearNotices, currentNotices } from './notices';
import { handleInvalidResponses } from './handleInvalidResponses';

test.each([
  [new Response('This code is no longer valid.', { status: 400 }), 'This code is no longer valid.'],
  [new Response('', { status: 502 }), 'Oops, something went wrong. Please try again. 502'],
  [{ message: 'Network request failed' }, 'Oops, something went wrong. Please try again. '],
  [
    { status: 500, text: () => Promise.reject(new Error('read before')) },
    'Oops, something went wrong. Please try again. 500',
  ],
])('a refused reply is told in words', async (reply, text) => {
  clearNotices();
  await handleInvalidResponses(reply);
  expect(currentNotices()).toEqual([expect.objectContaining({ kind: 'toast', length: 'short', text })]);
});
