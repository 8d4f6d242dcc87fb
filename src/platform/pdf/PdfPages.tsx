import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PdfPagesProps } from './types';

interface Link {
  address: string;
  /** In parts of the page's width and height. */
  left: number;
  top: number;
  width: number;
  height: number;
}

async function linksOf(page: PDFPageProxy): Promise<Link[]> {
  const view = page.getViewport({ scale: 1 });
  const marks = (await page.getAnnotations()) as { url?: string; rect: [number, number, number, number] }[];
  return marks.flatMap(({ url, rect }) => {
    if (!url) return [];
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
  onPressLink: (address: string) => void;
}

const percent = (part: number) => `${part * 100}%` as const;

/** One page, drawn when it first comes into view. */
function Page({ document, number, usualRatio, onPressLink }: PageProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [ratio, setRatio] = useState(usualRatio);
  const [links, setLinks] = useState<Link[]>([]);

  useEffect(() => {
    const sheet = canvas.current;
    if (!sheet) return;
    let gone = false;
    const draw = async () => {
      const page = await document.getPage(number);
      if (gone) return;
      const { width, height } = page.getViewport({ scale: 1 });
      setRatio(width / height);
      const viewport = page.getViewport({ scale: (sheet.clientWidth * Math.max(devicePixelRatio, 2)) / width });
      Object.assign(sheet, { width: viewport.width, height: viewport.height });
      await page.render({ canvas: sheet, viewport }).promise;
      const found = await linksOf(page);
      if (!gone) setLinks(found);
    };
    const watch = new IntersectionObserver(([entry]) => {
      if (!entry?.isIntersecting) return;
      watch.disconnect();
      // A page that can't be drawn stays white; the others are still worth reading.
      draw().catch(() => undefined);
    });
    watch.observe(sheet);
    return () => {
      gone = true;
      watch.disconnect();
    };
  }, [document, number]);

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

/** The pages of a PDF file, as wide as there is room. */
export function PdfPages({ uri, preview, onProgress, onLoaded, onFailed, onPressLink }: PdfPagesProps) {
  const [opened, setOpened] = useState<{ document: PDFDocumentProxy; ratio: number }>();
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
      gone = true;
      close();
    };
  }, [uri]);

  if (!opened) return null;
  const numbers = Array.from({ length: preview ? 1 : opened.document.numPages }, (_, place) => place + 1);
  return (
    <ScrollView style={styles.pages} contentContainerStyle={styles.list}>
      {numbers.map((number) => (
        <Page
          key={number}
          document={opened.document}
          number={number}
          usualRatio={opened.ratio}
          onPressLink={onPressLink}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  list: { gap: 8 },
  page: { width: '100%', backgroundColor: 'white' },
});
