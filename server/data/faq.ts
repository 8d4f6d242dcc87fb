/*
 * Holds the help texts as plain data: one list grouped by subject for the app, and one flat list
 * about referring somebody. Both are typed against the record types, so the compiler checks their
 * shape.
 */
import type { AppFaqGroup, ReferralFaqItem } from '@/services/records';

/** Questions about the app, by subject. */
export const appFaq: AppFaqGroup[] = [
  {
    type: 'Getting started',
    faq: [
      { question: 'Who makes my life plan?', answer: 'It follows from your answers to the questionnaire. Your health coach looks at it with you and changes what doesn’t suit you.' },
      { question: 'Can I use the app on a second phone?', answer: 'Yes. Sign in with the same mobile number or e-mail address, and everything is there.' },
    ],
  },
  {
    type: 'Readings and devices',
    faq: [
      { question: 'How do my steps get into the app?', answer: 'Connect your phone’s health platform under Profile, Settings. You can read more at www.tavo.example/site/steps.' },
      { question: 'I typed a wrong reading. What now?', answer: 'Write to your health coach, or to support@tavo.example.' },
    ],
  },
  {
    type: 'Plans and payment',
    faq: [{ question: 'When does my plan end?', answer: 'Profile, Subscription Management shows the day. Nothing is renewed by itself.' }],
  },
];

/**
 * The key here is `quesion`, while the entries of `appFaq` use `question`. An entry moved from one
 * list to the other needs its key changed, and it also loses or gains the group with a `type`
 * around it.
 */
export const referralFaq: ReferralFaqItem[] = [
  { quesion: 'Whom can I refer?', answer: 'Anybody from 18 to 80 years who lives with diabetes, hypertension or another chronic condition, or is at risk.' },
  { quesion: 'What do we both get?', answer: 'One free session each, once the other person has been on a quarterly or yearly plan for 8 days.' },
];
