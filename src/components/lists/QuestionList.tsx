/*
 * Turns questions into the entries of a `FoldingList`, which itself keeps what is open.
 */
import { StyleSheet } from 'react-native';
import { CustomText } from '../CustomText';
import { FoldingList } from './FoldingList';
import { colorSchemes } from '../theme';

interface QuestionListProps {
  questions: readonly { question?: string; answer?: string; expand?: boolean }[];
}

/** Numbered questions; a tap folds the answer out. */
export function QuestionList({ questions }: QuestionListProps) {
  // The position serves as the key in both props, so the two must count alike. `expand` counts
  // only at the first render, since the list takes `openAtFirst` as the start of its state; the
  // first question has key 0 and title number 1.
  return (
    <FoldingList
      openAtFirst={questions.flatMap(({ expand }, place) => (expand === true ? [String(place)] : []))}
      entries={questions.map(({ question = '', answer = '' }, place) => ({
        key: String(place),
        title: `${place + 1} . ${question}`,
        content: (
          <CustomText desc={`A: ${answer}`} p1 regular textColor={colorSchemes.greyBlack} style={styles.answer} />
        ),
      }))}
    />
  );
}

const styles = StyleSheet.create({ answer: { paddingHorizontal: 16, paddingBottom: 16 } });
