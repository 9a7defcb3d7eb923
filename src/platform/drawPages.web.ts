/*
 * Renders a PDF document in a worker. A request starts `renderPages`, which fetches the file,
 * announces the page count, and then sends the pages one by one in order, each as a bitmap with
 * its text. An error ends the work with `failed`, possibly after some pages were sent.
 */
import { getDocument, VerbosityLevel } from 'pdfjs-dist';
// The parser of pdf.js. Without this import, pdf.js would start a second worker for it.
import 'pdfjs-dist/build/pdf.worker.mjs';

/** The message from `PdfView` to this worker. */
export interface DrawRequest {
  uri: string;
  /** In device pixels. */
  width: number;
}

/** This worker's messages to `PdfView`: the page count, then each rendered page, or an error. */
export type DrawAnswer =
  { kind: 'opened'; pageCount: number } | { kind: 'drawn'; picture: ImageBitmap; text: string } | { kind: 'failed' };

/**
 * Gives pdf.js its temporary canvases. A worker has no `document` to create canvas elements with.
 */
class CanvasFactory {
  create(width: number, height: number) {
    const canvas = new OffscreenCanvas(width, height);
    return { canvas, context: canvas.getContext('2d') };
  }
  getNoAlphaContext(canvas: OffscreenCanvas) {
    return canvas.getContext('2d', { alpha: false });
  }
  reset({ canvas }: { canvas: OffscreenCanvas }, width: number, height: number) {
    Object.assign(canvas, { width, height });
  }
  destroy({ canvas }: { canvas: OffscreenCanvas }) {
    // A size of zero frees the pixel memory without waiting for garbage collection.
    Object.assign(canvas, { width: 0, height: 0 });
  }
}

const answer = (message: DrawAnswer, moved: Transferable[] = []) => self.postMessage(message, { transfer: moved });

async function renderPages({ uri, width }: DrawRequest): Promise<void> {
  const reply = await fetch(uri);
  const settings = {
    CanvasFactory,
    verbosity: VerbosityLevel.ERRORS,
    ownerDocument: { fonts: Reflect.get(self, 'fonts') } as Document,
  };
  const file = await getDocument({ ...settings, data: await reply.arrayBuffer() }).promise;
  answer({ kind: 'opened', pageCount: file.numPages });
  for (let number = 1; number <= file.numPages; number += 1) {
    const page = await file.getPage(number);
    // A page 600 units wide drawn at a width of 1200 gets scale 2. The scale is computed per page,
    // so pages of different sizes come out equally wide.
    const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
    const canvas = new OffscreenCanvas(viewport.width, viewport.height);
    await page.render({ canvas: canvas as unknown as HTMLCanvasElement, viewport }).promise;
    const { items } = await page.getTextContent();
    const text = items.map((item) => ('str' in item ? item.str : '')).join(' ');
    const picture = canvas.transferToImageBitmap();
    // The bitmap is moved to the receiver instead of copied, and can't be used here afterwards.
    answer({ kind: 'drawn', picture, text }, [picture]);
  }
}

self.addEventListener('message', ({ data }: MessageEvent<DrawRequest>) => {
  renderPages(data).catch(() => answer({ kind: 'failed' }));
});
