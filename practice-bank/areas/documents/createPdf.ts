/** A text with its position, in points from the top-left corner of the page. */
export interface PdfText {
  text: string;
  x: number;
  y: number;
  size?: number;
  isBold?: boolean;
  /** True if the text ends at `x` instead of starting there. */
  isRight?: boolean;
}

const WIDTH = 612;
const HEIGHT = 792;

/** Character widths of Helvetica, in thousandths of the font size, for right-aligned amounts. */
const WIDTHS: Record<string, number> = { ',': 278, '.': 278, '-': 333 };
const DIGIT_WIDTH = 556;

function measure(text: string, size: number): number {
  return [...text].reduce((width, character) => width + (WIDTHS[character] ?? DIGIT_WIDTH), 0) * (size / 1000);
}

function toPdfOperators({ text, x, y, size = 10, isBold, isRight }: PdfText): string {
  const left = isRight ? x - measure(text, size) : x;
  const escaped = text.replaceAll('’', "'").replace(/[\\()]/g, '\\$&');
  return `BT /${isBold ? 'Bold' : 'Plain'} ${size} Tf ${left.toFixed(2)} ${HEIGHT - y} Td (${escaped}) Tj ET`;
}

function createFont(name: string): string {
  return `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
}

/** Returns a PDF document with pages in US letter size. */
export function createPdf(pages: PdfText[][]): Buffer {
  const numberOf = (page: number) => 5 + page * 2;
  const list = pages.map((_, page) => `${numberOf(page)} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${list}] /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /Plain 3 0 R /Bold 4 0 R >> >> >>`,
    createFont('Helvetica'),
    createFont('Helvetica-Bold'),
    ...pages.flatMap((words, page) => {
      const content = words.map(toPdfOperators).join('\n');
      return [
        `<< /Type /Page /Parent 2 0 R /Contents ${numberOf(page) + 1} 0 R >>`,
        `<< /Length ${Buffer.byteLength(content, 'latin1')} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = Buffer.byteLength(file, 'latin1');
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = Buffer.byteLength(file, 'latin1');
  const size = objects.length + 1;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}
