import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist';

/** Begins to read a PDF file. Only what shows one loads this module: the reader is larger than the whole app. */
export function openPdf(url: string) {
  GlobalWorkerOptions.workerPort ??= new Worker(new URL('pdfjs-dist/build/pdf.worker.min.mjs', import.meta.url), {
    type: 'module',
  });
  return getDocument({ url });
}
