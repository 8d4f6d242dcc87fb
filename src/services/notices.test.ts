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
