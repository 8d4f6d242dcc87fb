/*
 * Opens a PDF with pdf.js and lists its pages, each on a canvas of its own with its links laid
 * over it as anchors. PdfPages owns the document and closes it when the address changes or it is
 * unmounted. Each Page watches whether it is in view, draws itself then and empties its canvas
 * when it leaves. Both effects are asynchronous, so each keeps a flag that stops late results from
 * being used after its cleanup.
 */
import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PdfPagesProps } from './types';

interface Link {
  address: string;
  /** In parts of the page's width and height. */
  left: number;
  top: number;
  width: number;
  height: number;
}

/**
 * Gives places as parts of the page, so they hold at whatever size it is shown. On a page of 600
 * by 800, the rectangle 60, 700, 180, 740 becomes left 0.1, top 0.075, width 0.2 and height 0.05.
 */
async function linksOf(page: PDFPageProxy): Promise<Link[]> {
  const view = page.getViewport({ scale: 1 });
  const marks = (await page.getAnnotations()) as { url?: string; rect: [number, number, number, number] }[];
  return marks.flatMap(({ url, rect }) => {
    if (!url) return [];
    // A PDF counts upwards from the bottom, the viewport downwards from the top, and a turned page
    // can swap corners; hence the minima and absolute values below.
    const [left = 0, bottom = 0, right = 0, top = 0] = view.convertToViewportRectangle(rect) as number[];
    return [
      {
        address: url,
        left: Math.min(left, right) / view.width,
        top: Math.min(top, bottom) / view.height,
        width: Math.abs(right - left) / view.width,
        height: Math.abs(bottom - top) / view.height,
      },
    ];
  });
}

interface PageProps {
  document: PDFDocumentProxy;
  number: number;
  /** Of width to height, until the page's own is known. */
  usualRatio: number;
  larger: boolean;
  onPressLink: (address: string) => void;
}

const percent = (part: number) => `${part * 100}%` as const;

/** Dots across a page; more would take up too much memory. */
const MOST_DOTS = 2400;

/** One page. Only while it is in view does its drawing take up memory. */
function Page({ document, number, usualRatio, larger, onPressLink }: PageProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [inView, setInView] = useState(false);
  // The first page's ratio holds the place until this page is read, so the list has about its
  // right length from the start.
  const [ratio, setRatio] = useState(usualRatio);
  const [links, setLinks] = useState<Link[]>([]);

  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => setInView(entry?.isIntersecting === true));
    if (canvas.current) watch.observe(canvas.current);
    return () => watch.disconnect();
  }, []);

  useEffect(() => {
    const sheet = canvas.current;
    if (!sheet || !inView) return;
    let gone = false;
    let stop = () => {};
    const draw = async () => {
      const page = await document.getPage(number);
      if (gone) return;
      const { width, height } = page.getViewport({ scale: 1 });
      setRatio(width / height);
      // Dot for dot as the screen has them: small print that is scaled afterwards gets misread.
      const dots = Math.min(sheet.clientWidth * window.devicePixelRatio, MOST_DOTS);
      // A page 600 wide on a sheet of 390 with 3 dots to the pixel gets 1170 dots, a scale of
      // 1.95. Enlarged to 975 it would need 2925, so it is held to 2400, a scale of 4.
      const viewport = page.getViewport({ scale: dots / width });
      Object.assign(sheet, { width: viewport.width, height: viewport.height });
      const drawing = page.render({ canvas: sheet, viewport });
      // Cancelling makes the promise below reject, which ends draw before it looks for links.
      stop = () => drawing.cancel();
      await drawing.promise;
      const found = await linksOf(page);
      if (!gone) setLinks(found);
    };
    // A page that can't be drawn stays white; the others are still worth reading.
    draw().catch(() => undefined);
    return () => {
      gone = true;
      stop();
      // Lets go of the canvas's pixels. The page keeps its place, since its size comes from the
      // styles.
      sheet.width = 0;
    };
  }, [document, number, inView, larger]);

  return (
    <View style={[styles.page, { aspectRatio: ratio }]}>
      <canvas ref={canvas} role="img" aria-label={`Page ${number}`} style={{ width: '100%', height: '100%' }} />
      {links.map(({ address, left, top, width, height }, place) => (
        <a
          key={place}
          href={address}
          aria-label={address}
          onClick={(event) => {
            event.preventDefault();
            onPressLink(address);
          }}
          style={{
            position: 'absolute',
            left: percent(left),
            top: percent(top),
            width: percent(width),
            height: percent(height),
          }}
        />
      ))}
    </View>
  );
}

/** The pages of a PDF file, as wide as there is room; a double tap makes them larger and small again. */
export function PdfPages({ uri, preview, onProgress, onLoaded, onFailed, onPressLink }: PdfPagesProps) {
  const [opened, setOpened] = useState<{ document: PDFDocumentProxy; ratio: number }>();
  const [larger, setLarger] = useState(false);
  // Calls the newest callbacks without being a dependency, so a parent that passes new functions
  // doesn't make the file open again.
  const tell = useEffectEvent((outcome: 'progress' | 'loaded' | 'failed') =>
    ({ progress: onProgress, loaded: onLoaded, failed: onFailed })[outcome](),
  );

  useEffect(() => {
    let gone = false;
    let close = () => {};
    const open = async () => {
      const { openPdf } = await import('./openPdf');
      if (gone) return;
      const reading = openPdf(uri);
      // Set before the first wait on the file, so that a cleanup can also stop one that is still
      // loading.
      close = () => void reading.destroy();
      reading.onProgress = () => tell('progress');
      const document = await reading.promise;
      const { width, height } = (await document.getPage(1)).getViewport({ scale: 1 });
      if (gone) return;
      setOpened({ document, ratio: width / height });
      tell('loaded');
    };
    open().catch(() => !gone && tell('failed'));
    return () => {
      // Comes before close: destroying a file that is still loading rejects its promise, and that
      // must not be told as a failure.
      gone = true;
      close();
    };
  }, [uri]);

  if (!opened) return null;
  // pdf.js counts pages from 1.
  const numbers = Array.from({ length: preview ? 1 : opened.document.numPages }, (_, place) => place + 1);
  return (
    <div
      onDoubleClick={() => setLarger(!larger)}
      style={{ flex: 1, alignSelf: 'stretch', overflow: 'auto', touchAction: 'manipulation' }}
    >
      <View style={[styles.list, larger && styles.larger]}>
        {numbers.map((number) => (
          <Page
            key={number}
            document={opened.document}
            number={number}
            usualRatio={opened.ratio}
            larger={larger}
            onPressLink={onPressLink}
          />
        ))}
      </View>
    </div>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  larger: { width: '250%' },
  page: { width: '100%', backgroundColor: 'white' },
});
