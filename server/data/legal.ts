/*
 * Keeps the legal texts as sections and also turns them into simple web pages. The terms and the
 * privacy text are written once as lists of sections, and `asPage` flattens them for the page
 * table, so a changed section shows up in both forms. The remaining pages hold their text
 * directly.
 */
import type { LegalSection } from '@/services/records';

/**
 * Every argument after the type becomes one piece of `description`; with none, the list is empty.
 */
const section = (title: string, type: string, ...description: string[]): LegalSection => ({ title, type, description });

/**
 * The pieces of a description need not be whole sentences: 'On ', 'our web site' and the words
 * after it form one sentence in three pieces. Their order therefore matters.
 */
export const terms: LegalSection[] = [
  section(
    '1. About these terms',
    'Section 1',
    'These terms hold between you and Quorvellin when you use Tavo.fit.',
    'Tavo.fit helps you to follow a life plan. It does not replace your doctor.',
    'On ',
    'our web site',
    ' you find out more about us.',
    'Please read these terms before you begin.',
  ),
  section('2. Your account', 'Section 2', 'Your account is yours alone. Keep the codes that we send you to yourself.', 'Tell us at once when somebody else has used your account.'),
  section('3. Your health', 'Section 3', 'In an emergency call a doctor or an ambulance, not the app.', 'Do not change a dose without talking to your doctor.'),
  section('4. Payments', 'Section 4', 'Prices are without taxes, which your cart adds. A plan can be cancelled in the app.'),
  section('Grievance Officer', 'Griv', 'Quorvellin Grievance Officer', 'support@tavo.example'),
  section('Disclaimer', 'Disc', 'The figures in the app are as good as the readings behind them.'),
];

/**
 * Same shape as the terms, with its own numbering. The section on the Grievance Officer is written
 * out in both lists, so change it in both.
 */
export const privacy: LegalSection[] = [
  section('1. What we keep', 'Section 1', 'We keep what you tell us and what your devices measure: food, exercise, sleep, medicines and readings.'),
  section('2. Who sees it', 'Section 2', 'You and the coaches of your care team. Nobody else, unless the law asks for it.'),
  section('3. How long', 'Section 3', 'As long as you have an account. When you delete it, your data are deleted with it.'),
  section('Grievance Officer', 'Griv', 'Quorvellin Grievance Officer', 'support@tavo.example'),
];

/**
 * Gives two strings for each section, the title and then its pieces joined by spaces, and drops
 * `type`. The four privacy sections become eight strings.
 */
const asPage = (document: LegalSection[]) => document.flatMap(({ title, description }) => [title, description.join(' ')]);

/** The maker's web pages by their names. */
export const pages: Record<string, { title: string; text: string[] }> = {
  'terms-and-conditions.html': { title: 'Terms of Service', text: asPage(terms) },
  'privacy-policy.html': { title: 'Privacy Policy', text: asPage(privacy) },
  'plan-policy.html': {
    title: 'Plan Policy',
    text: [
      'A plan begins on the day you buy it and ends by itself. Bought again before that, it goes on from its end.',
      'You can cancel a plan in the app. Within 14 days, and before it begins, you get back all that you have paid, and later what is left of it. Care for life can be cancelled within 14 days.',
      'Sessions that you cancel a day ahead are not counted.',
    ],
  },
  'body-fat-charts': { title: 'Body fat', text: ['Here you would read how much body fat is healthy at which age.'] },
  'body-water': { title: 'Body water', text: ['Here you would read how much water a healthy body holds.'] },
  'body-composition': { title: 'Body composition', text: ['Here you would read what visceral fat is and how it is judged.'] },
  'total-protein': { title: 'Total protein', text: ['Here you would read how much protein a body needs.'] },
  'heart-health-score': { title: 'Heart Health Score', text: ['Here you would find out how healthy your heart is.'] },
};
