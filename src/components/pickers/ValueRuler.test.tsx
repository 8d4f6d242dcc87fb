/*
 * Slides the ruler by scroll events and checks that `onChange` stays silent until a person takes
 * over. The offsets are pixels, and in these cases 10 of them make one tick.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { ValueRuler } from './ValueRuler';

const slide = (x: number) =>
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x, y: 0 } } });

// After the start come the offset at which the ruler opens and the one a hand moves it to. A start
// of 20 kilograms lies below the scale, so it opens at 0.
test.each([
  ['height', 66, 420, 460, ['5.10']],
  ['pounds', 143, 770, 3300, ['396']],
  ['hba1c', 72, 320, 600, ['10.0']],
  ['kilograms', 20, 0, 350, ['65']],
] as const)('a ruler of %s tells nothing on its way to %d', (scale, start, opens, moved, told) => {
  const onChange = jest.fn();
  render(<ValueRuler scale={scale} start={start} accessibilityLabel="Ruler" onChange={onChange} />);
  // Neither the halfway point nor the arrival is told: the ruler checks whether it has arrived
  // before it notes the arrival.
  [opens / 2, opens, moved].forEach(slide);
  expect(onChange.mock.calls.flat().slice(-1)).toEqual(told);
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('a hand that stops it on its way has chosen', () => {
  const onChange = jest.fn();
  render(<ValueRuler scale="kilograms" start={65} accessibilityLabel="Ruler" onChange={onChange} />);
  slide(100);
  // Touching reports the tick already under the line, "40"; the slide after it then counts as the
  // person's own.
  fireEvent(screen.getByLabelText('Ruler'), 'startShouldSetResponderCapture');
  slide(110);
  expect(onChange.mock.calls).toEqual([['40'], ['41']]);
});

test('a ruler that has gone chooses nothing any more', () => {
  const onChange = jest.fn();
  render(<ValueRuler scale="hba1c" start={65} accessibilityLabel="Ruler" onChange={onChange} />);
  slide(250);
  // The handler is kept from before the unmount, as a late browser event would use it. The ruler
  // had arrived at 250, so only its check for a mounted scroller keeps this 0 from being reported.
  const { onScroll } = screen.UNSAFE_getByType(ScrollView).props;
  screen.unmount();
  onScroll({ nativeEvent: { contentOffset: { x: 0, y: 0 } } });
  expect(onChange).not.toHaveBeenCalled();
});
