/*
 * Checks through the rendered questions that `FoldingList` keeps no more than one answer open
 * after a tap, although several may start open.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { QuestionList } from './QuestionList';

test('a tap opens one answer and closes the others, those that were open at first too', () => {
  const questions = ['one', 'two', 'three'].map((word, place) => ({ question: word, answer: word, expand: place < 2 }));
  render(<QuestionList questions={questions} />);
  // Closed answers aren't rendered at all, so finding the text is enough to tell that one is open.
  const shown = () => ['one', 'two', 'three'].filter((word) => screen.queryByText(`A: ${word}`));
  expect(shown()).toEqual(['one', 'two']);
  fireEvent.press(screen.getByRole('button', { name: '3 . three' }));
  expect(shown()).toEqual(['three']);
  fireEvent.press(screen.getByRole('button', { name: '3 . three' }));
  expect(shown()).toEqual([]);
});
