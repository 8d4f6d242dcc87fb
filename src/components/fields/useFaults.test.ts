import { act, renderHook } from '@testing-library/react-native';
import { useFaults } from './useFaults';

test('a fault stands until its field holds something else, however late it is told', () => {
  const sent = { name: '', code: '000000' };
  const { result, rerender } = renderHook((held: typeof sent) => useFaults(held), { initialProps: sent });
  const told = () => [result.current[0]('name'), result.current[0]('code')];
  const [, tell] = result.current;

  act(() => tell({ name: 'Missing', code: 'Wrong' }));
  expect(told()).toEqual(['Missing', 'Wrong']);
  rerender({ ...sent, name: 'Asha' });
  expect(told()).toEqual([undefined, 'Wrong']);

  rerender({ name: 'Asha', code: '123456' });
  act(() => tell({ code: 'Wrong' }));
  expect(told()).toEqual([undefined, undefined]);
});
