export interface PdfPage {
  title: string;
  lines: readonly string[];
  /** Where a tap on the title leads. */
  link?: string;
}

/** Letters beyond Western Europe's alphabet that the file's font has all the same. */
const moreLetters: Partial<Record<string, number>> = {
  '€': 128,
  '…': 133,
  '‘': 145,
  '’': 146,
  '“': 147,
  '”': 148,
  '•': 149,
  '–': 150,
  '—': 151,
};

/** The place of a letter in the file's font; none for other scripts. */
function placeOf(letter: string): number | undefined {
  const code = letter.codePointAt(0) ?? 0;
  return (code >= 32 && code < 127) || (code >= 160 && code < 256) ? code : moreLetters[letter];
}

/** Whether a PDF of ours can show every letter of a text. */
export const canBePrinted = (text: string) => [...text.normalize()].every((letter) => placeOf(letter) !== undefined);

/** A text as it stands in a PDF: brackets would end it, and only plain letters stand for themselves. */
const printed = (text: string) =>
  [...text.normalize()]
    .map((letter) => {
      const place = placeOf(letter) ?? 63;
      return place < 127 && !'()\\'.includes(letter)
        ? String.fromCharCode(place)
        : `\\${place.toString(8).padStart(3, '0')}`;
    })
    .join('');

/** Pages of text as a PDF file. */
export function pdfOf(pages: readonly PdfPage[]): Buffer {
  const pageNumber = (place: number) => 4 + 2 * place;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_, place) => `${pageNumber(place)} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap(({ title, lines, link }, place) => {
      const text = lines.map((line) => `0 -24 Td (${printed(line)}) Tj`).join(' ');
      const drawing = `BT /F1 22 Tf 60 760 Td (${printed(title)}) Tj /F1 13 Tf ${text} ET`;
      const links = link
        ? `/Annots [<< /Type /Annot /Subtype /Link /Rect [60 750 500 785] /Border [0 0 0] /A << /S /URI /URI (${link}) >> >>] `
        : '';
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] ${links}/Resources << /Font << /F1 3 0 R >> >> /Contents ${pageNumber(place) + 1} 0 R >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  return Buffer.from(
    `${file}${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
  );
}

export const pdf = (title: string, lines: readonly string[]) => pdfOf([{ title, lines }]);

/** A sound that swells and fades like a slow breath. */
export interface Tone {
  seconds: number;
  /** How long a breath takes, in seconds. */
  breath: number;
  /** One for each breath, in turn, in hertz. */
  notes: readonly number[];
}

/** The sound as a WAV file. */
export function toneFile({ seconds, breath, notes }: Tone): Buffer {
  const rate = 8000;
  const samples = Buffer.alloc(seconds * rate);
  for (let place = 0; place < samples.length; place++) {
    const now = place / rate;
    const loudness = 40 * Math.sin((Math.PI * now) / breath) ** 2;
    const note = notes[Math.floor(now / breath) % notes.length] ?? 0;
    samples[place] = 128 + Math.round(loudness * Math.sin(2 * Math.PI * note * now));
  }
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.write('data', 36);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
}

/** Half a minute of a low tone. */
export const breathingTone = () => toneFile({ seconds: 30, breath: 6, notes: [110] });
