import { act, renderHook } from '@testing-library/react-native';
import { useOwnChanges } from './useOwnChanges';

it.each([
  ['was saved all the same', '250'],
  ['was not saved', '500'],
])('a dose whose first change %s is what the form says at the next try', (_, kept) => {
  for (const next of ['250', '500', '750']) {
    const form = renderHook((dose: string) => useOwnChanges({ dose, unit: 'mg' }), { initialProps: '500' });
    const save = (now: string) => {
      let saved = {};
      act(() => void (saved = form.result.current({ dose: now, unit: 'ml' })));
      return saved;
    };
    form.rerender('250');
    expect(save('500')).toEqual({ dose: '250', unit: 'ml' });
    form.rerender(next);
    expect(save(kept)).toEqual({ dose: next, unit: 'ml' });
  }
});
