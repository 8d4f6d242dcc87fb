import type { AssessmentQuestion } from '../records/assessments';

type Questions = readonly AssessmentQuestion[] | undefined;

const questionOf = (alias: string | undefined, questions: Questions) => questions?.find((one) => one.alias === alias);

/** A question's wording with the first name in its place. */
export function getQuestion(alias: string | undefined, questions: Questions, firstName: string): string {
  const text = questionOf(alias, questions)?.question ?? '';
  // A function, since "$&" in a name would stand for something else.
  return text.replace(text.includes('[[Name]]') ? '[[Name]]' : '[[NAME]]', () => firstName);
}

export const getOptionsList = (alias: string | undefined, questions: Questions) =>
  questionOf(alias, questions)?.optionList;

/** The film that shows how something is done, and its still. */
export function getThumbnailAndVideoURL(alias: string | undefined, questions: Questions) {
  const { thumbnail, link: videoUrl, videoId } = questionOf(alias, questions) ?? {};
  return { thumbnail, videoUrl, videoId };
}
