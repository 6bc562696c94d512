/** @jest-environment node */
import { printPage } from './pdfPage';

// The dash in the third line is outside printable ASCII, so it is drawn, too: seven shapes,
// besides three from the second line. One `Tj` remains.
test('a name in Hindi is drawn into the file letter by letter; other lines stay text', async () => {
  const lines = ['Meera (coach)', 'राम 🏃', '10K – run'];
  const file = await printPage(lines.map((text, row) => ({ text, x: 70, y: 700 - row * 40, size: 20 })));
  const pdf = file.toString('latin1');
  expect(pdf).toContain(String.raw`(Meera \(coach\)) Tj`);
  expect(pdf.match(/ Tj/g)).toHaveLength(1);
  expect(pdf.match(/ h f Q/g)).toHaveLength(3 + 7);
});
