import { act, renderHook } from '@testing-library/react-native';
import { useBegun } from './useBegun';

const open = () => renderHook(() => useBegun<string>('broadcast meera', ''));

test('a late answer to a page that was left takes the sent text out of the open one, and no other', () => {
  const left = open();
  act(() => left.result.current[1](() => 'Good morning'));
  const [, change] = left.result.current;
  left.unmount();
  const { result } = open();
  expect(result.current[0]).toBe('Good morning');
  const isSent = () => act(() => change((now) => (now === 'Good morning' ? '' : now)));
  isSent();
  expect(result.current[0]).toBe('');

  act(() => result.current[1](() => 'See you tomorrow'));
  isSent();
  expect(result.current[0]).toBe('See you tomorrow');
  expect(open().result.current[0]).toBe('See you tomorrow');
});
