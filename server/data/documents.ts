/*
 * Gives one participant a set of documents, each with a stored file behind it. A fixed list
 * describes them; `demoDocuments` walks through it, produces each file's bytes, puts them into
 * `world.uploads` under a random id and builds the record whose path leads to that id. The bytes
 * come from PDFs made on the spot or from pictures on disk.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setHours } from 'date-fns/setHours';
import { subDays } from 'date-fns/subDays';
import type { DocumentKind } from '@/services/records';
import { pdf, pdfOf } from '../files';
import type { World } from '../world';

/**
 * Reads synchronously, relative to this module's folder, and throws if the picture is missing,
 * which would stop `demoDocuments` midway.
 */
const picture = (name: string) => readFileSync(join(__dirname, '..', 'content', 'records', name));

const yearlyCheck = () =>
  pdfOf([
    {
      title: 'Yearly health check',
      lines: ['Asha Raman', 'Blood pressure 128 / 82 mmHg', 'Weight 72.4 kg', 'Touch the title to write to the clinic.'],
      link: 'mailto:clinic@tavo.example',
    },
    { title: 'Blood', lines: ['HbA1c 6.9 %', 'LDL 112 mg/dL', 'Creatinine 0.8 mg/dL'] },
    { title: 'What comes next', lines: ['Another test of HbA1c in three months.', 'An eye examination this year.'] },
  ]);

interface DemoDocument {
  kind: DocumentKind;
  /**
   * What the reader sees; it may be long and contain spaces, as it never becomes part of the path.
   */
  name: string;
  /** At the end of the file's address. */
  file: string;
  type: string;
  /**
   * A function, so that PDFs are made and pictures read when `demoDocuments` runs, not when the
   * module loads.
   */
  content: () => Buffer;
  daysAgo: number;
  /**
   * Left out means visible: it defaults to false and is stored inverted, as `userAccess`.
   */
  hidden?: boolean;
}

/**
 * `file` has to be unique in this list, because the document's id is made from it alone. The
 * entries aren't sorted by age.
 */
const list: DemoDocument[] = [
  { kind: 'LABREPORT', name: 'Yearly health check.pdf', file: 'check.pdf', type: 'application/pdf', content: yearlyCheck, daysAgo: 4 },
  { kind: 'LABREPORT', name: 'SCAN.PDF', file: 'SCAN.PDF', type: 'application/pdf', content: () => pdf('Scan of the knee', ['Nothing unusual was found.']), daysAgo: 19 },
  { kind: 'LABREPORT', name: 'Blood test.png', file: 'blood-test.png', type: 'image/png', content: () => picture('blood-test.png'), daysAgo: 46 },
  { kind: 'DIETLOG', name: 'Diet log of November.pdf', file: 'diet.pdf', type: 'application/pdf', content: () => pdf('Diet log', ['1,640 kcal a day on average.']), daysAgo: 60 },
  { kind: 'CGMREPORT', name: 'Glucose sensor, two weeks.pdf', file: 'sensor.pdf', type: 'application/pdf', content: () => pdf('Glucose sensor', ['In range for 71 % of the time.']), daysAgo: 75 },
  {
    kind: 'MISCELLANEOUS',
    name: 'Discharge summary and everything that the hospital wrote about the operation of the left knee in spring.pdf',
    file: 'discharge.pdf',
    type: 'application/pdf',
    content: () => pdf('Discharge summary', ['The knee may be moved again.']),
    daysAgo: 240,
  },
  { kind: 'PROGRAMSPECIFICFILE', name: 'Notes of the coaches.pdf', file: 'notes.pdf', type: 'application/pdf', content: () => pdf('Notes', ['For coaches only.']), daysAgo: 90, hidden: true },
  { kind: 'PRESCRIPTION', name: 'Prescription of Dr. Farida.jpg', file: 'prescription.jpg', type: 'image/jpeg', content: () => picture('prescription.jpg'), daysAgo: 12 },
  { kind: 'PRESCRIPTION', name: 'Eye drops.pdf', file: 'eye-drops.pdf', type: 'application/pdf', content: () => pdf('Eye drops', ['One drop in each eye, in the evening.']), daysAgo: 130 },
];

/** Gives Asha the documents of a year. */
export function demoDocuments(world: World, now: Date) {
  // Replaces the documents that the participant had, whereas uploads are only added. The
  // participant must already be in `world`.
  world.get('participant-asha').documents = list.map(({ kind, name, file, type, content, daysAgo, hidden = false }) => {
    const id = randomUUID();
    world.uploads.set(id, { type, data: content() });
    // The path repeats the upload's key, so the two must stay the same. The upload time keeps the
    // minutes of `now`: at 09:20 on 10 May, four days ago becomes 16:20 on 6 May.
    return {
      id: `document-${file}`,
      fileType: [kind],
      fileName: name,
      path: `/content/uploads/${id}/${file}`,
      uploadedAt: setHours(subDays(now, daysAgo), 16).toISOString(),
      userAccess: !hidden,
    };
  });
}
