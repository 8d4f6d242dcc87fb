import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { FieldError } from './fields/FieldError';
import { SpokenText } from './SpokenText';

test('an iPhone, which knows no live regions, is told each change', () => {
  jest.useFakeTimers();
  const told = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  const page = (question: string, error?: string) => (
    <>
      <SpokenText text={question} />
      <FieldError text={error} />
    </>
  );
  const { rerender } = render(page('When were you born?'));
  act(() => jest.advanceTimersByTime(1000));
  rerender(page('When were you born?', 'Please provide your answer'));
  rerender(page("What's your height?"));
  act(() => jest.advanceTimersByTime(1000));
  expect(told.mock.calls.map(([text]) => text)).toEqual([
    'When were you born?',
    'Please provide your answer',
    "What's your height?",
  ]);
  jest.useRealTimers();
});
