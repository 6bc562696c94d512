/** A text and where it begins, in points from the lower left corner. */
export interface Printed {
  text: string;
  x: number;
  y: number;
  size: number;
}

const plain = (text: string) => text.replace(/’/g, "'").replace(/\u00A0/g, ' ');

/** The built-in font has only these letters. */
const hasFont = ({ text }: Printed) => /^[ -~]*$/.test(plain(text));

const written = ({ text, x, y, size }: Printed) =>
  `BT /F1 ${size} Tf ${x} ${y} Td (${plain(text).replace(/[\\()]/g, '\\$&')}) Tj ET`;

/** A PDF file of one A4 page, for lines that its font has. */
export function pdfPage(printed: Printed[], print = written): Buffer {
  const stream = printed.map((line) => print(line)).join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const starts = objects.map((object, at) => {
    const start = file.length;
    file += `${at + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${starts.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}

/** The same for whatever people are called, in Hindi, too. The tools for drawing are large: only such a line loads them. */
export async function printPage(printed: Printed[]) {
  if (printed.every(hasFont)) return pdfPage(printed);
  const { pdfOutline } = await import('../cards/letters');
  return pdfPage(printed, (line) =>
    hasFont(line)
      ? written(line)
      : pdfOutline(line.text, line.x, line.y, { size: line.size, weight: 'regular' }),
  );
}
