/*
 * Checks through the rendered slider what its owner gets to hear, from taps and from a changed
 * edit count.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Slider } from './Slider';

test('a dot chooses, the knob does nothing, and each edit is announced', () => {
  const choose = jest.fn();
  const open = jest.fn();
  const slider = (edits: number) => (
    <Slider
      options={['Good', 'Fair', 'Bad']}
      selectedOption="Fair"
      selectedIndex={1}
      getSlectedIndex={choose}
      sliderName="sleep"
      onOpenSlider={open}
      editUpdaterChange={edits}
    />
  );
  render(slider(0));
  fireEvent.press(screen.getByRole('radio', { name: 'Fair' }));
  fireEvent.press(screen.getByRole('radio', { name: 'Bad' }));
  screen.rerender(slider(1));
  expect(choose.mock.calls).toEqual([[2]]);
  // The first call comes from mounting, the second from the edit count going from 0 to 1; the taps
  // add none.
  expect(open.mock.calls).toEqual([['sleep'], ['sleep']]);
});
