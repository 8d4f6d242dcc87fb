import { clearNotices, currentNotices, dismissNotice, showAlert, showToast } from './notices';

beforeEach(clearNotices);

test('notices wait in the order they were given and leave one by one', () => {
  showToast('Saved');
  showAlert('Connection failed', 'Please try again later.');
  const [toast, alert] = currentNotices();
  expect(toast).toMatchObject({ kind: 'toast', text: 'Saved', length: 'short' });
  expect(alert).toMatchObject({ kind: 'alert', buttons: [{ text: 'OK' }], cancelable: false });

  dismissNotice(toast!.id);
  expect(currentNotices()).toEqual([alert]);
});

test('five alerts of the same words are one that says how many they were', () => {
  const lost = () => showAlert("Your meal wasn't saved", 'Please try again later.');
  for (let times = 0; times < 5; times++) lost();
  showAlert("Your meal wasn't saved", 'The dish is not known.');
  // What a press leads to is asked for each time.
  const signOut = () => showAlert('Your password is changed', '', [{ text: 'Ok', onPress: () => undefined }]);
  signOut();
  signOut();
  const told = () => currentNotices().map((notice) => notice.kind === 'alert' && notice.times);
  expect(told()).toEqual([5, 1, 1, 1]);

  dismissNotice(currentNotices()[0]!.id);
  lost();
  expect(told()).toEqual([1, 1, 1, 1]);
});
