import { getDocument, PDFWorker } from 'pdfjs-dist';

/** All documents share one: a reader of its own would go with its document, and take the others along. */
const worker = PDFWorker.create({
  port: new Worker(new URL('pdfjs-dist/build/pdf.worker.min.mjs', import.meta.url), { type: 'module' }),
});

/** Begins to read a PDF file. Only what shows one loads this module: the reader is larger than the whole app. */
export const openPdf = (url: string) => getDocument({ url, worker });
