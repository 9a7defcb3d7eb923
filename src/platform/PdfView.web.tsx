/*
 * Shows a PDF in a scrollable `div` whose children are one canvas for each drawn page. An effect
 * sends the URL and the width to a worker, whose answers pass through `hear` to the callbacks or
 * add a canvas. Page numbers come from the order of the children, so `showPage` and `tellPage`
 * rely on pages arriving in order.
 */
import { createElement, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { DrawAnswer, DrawRequest } from './drawPages.web';
import type { PdfViewProps } from './PdfView.types';

function createPage({ picture, text }: Extract<DrawAnswer, { kind: 'drawn' }>): HTMLCanvasElement {
  // Read before the transfer below, which detaches the bitmap and sets its size to 0.
  const { width, height } = picture;
  const canvas = Object.assign(document.createElement('canvas'), { width, height, role: 'img', ariaLabel: text });
  Object.assign(canvas.style, { display: 'block', width: '100%', marginBottom: '10px' });
  canvas.getContext('bitmaprenderer')?.transferFromImageBitmap(picture);
  return canvas;
}

/** Renders the pages in a web worker, which keeps the PDF library out of the application's bundle. */
export function PdfView({ ref, uri, onLoadComplete, onPageChanged, onError, style, testID }: PdfViewProps) {
  const frame = useRef<HTMLElement>(null);
  const pages = () => [...(frame.current?.children ?? [])] as HTMLElement[];
  useImperativeHandle(ref, () => ({
    // Page 1 is child 0. For a page that isn't drawn yet, `top` is undefined and the scroll
    // position stays.
    showPage: (page) => frame.current?.scrollTo({ top: pages()[page - 1]?.offsetTop }),
  }));

  const hear = useEffectEvent((answer: DrawAnswer) => {
    if (answer.kind === 'opened') {
      onLoadComplete?.(answer.pageCount);
    } else if (answer.kind === 'drawn') {
      frame.current?.append(createPage(answer));
    } else if (answer.kind === 'failed') {
      onError?.();
    }
  });
  useEffect(() => {
    // In physical pixels, for sharp pages: 400 CSS pixels at a ratio of 2 request 800.
    const width = (frame.current?.clientWidth ?? 0) * window.devicePixelRatio;
    const worker = new Worker(new URL('./drawPages.web', window.location.href));
    worker.addEventListener('message', ({ data }: MessageEvent<DrawAnswer>) => hear(data));
    worker.addEventListener('error', () => hear({ kind: 'failed' }));
    worker.postMessage({ uri, width } satisfies DrawRequest);
    // Stops the worker first, so that no page of the old document is added after the frame has
    // been emptied.
    return () => {
      worker.terminate();
      frame.current?.replaceChildren();
    };
  }, [uri]);

  const tellPage = () => {
    const { scrollTop = 0, clientHeight = 0 } = frame.current ?? {};
    // The current page is the one in the middle of the view: a short last page never reaches the top.
    const page = pages().findLastIndex(({ offsetTop }) => offsetTop <= scrollTop + clientHeight / 2) + 1;
    // With pages at 0, 510 and 1020, a `scrollTop` of 300 and a height of 600, the middle is 600,
    // which gives page 2. Without pages, the index -1 becomes 0, and then 1.
    onPageChanged?.(Math.max(1, page));
  };
  // `position: relative` makes each page's `offsetTop` count from this element, as the scrolling
  // code expects.
  return createElement('div', {
    ref: frame,
    tabIndex: 0,
    role: 'document',
    'data-testid': testID,
    onScroll: tellPage,
    style: { position: 'relative', overflowY: 'auto', ...StyleSheet.flatten(style) },
  });
}
