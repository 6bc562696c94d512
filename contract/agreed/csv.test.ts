import { csvCell, csvText, readCsvRows, typedCell } from './csv';

test.each([
  [csvCell(-250), '-250'],
  [csvCell(null), ''],
  [csvCell('5 km, "easy"\nthen rest'), '"5 km, ""easy""\nthen rest"'],
  [csvCell('one\rtwo'), 'one\rtwo'],
  [typedCell('=SUM(A1:A9)'), "'=SUM(A1:A9)"],
  [typedCell('-20%, "today"'), `"'-20%, ""today"""`],
  [typedCell('Asha = best'), 'Asha = best'],
])('%j is written as %j', (written, expected) => expect(written).toBe(expected));

test.each([
  [
    '\uFEFFbody,a\n1,2\n',
    [
      ['body', 'a'],
      ['1', '2'],
    ],
  ],
  ['x,"1,5","say ""hi"""\r\ny', [['x', '1,5', 'say "hi"'], ['y']]],
  ['a,b\r\r\nc,', [['a', 'b'], [''], ['c', '']]],
  ['5" pipe,"two\nlines" more', [['5" pipe', 'two\nlines more']]],
  ['', []],
  ['""', []],
])('%j has the rows %j', (text, rows) => expect(readCsvRows(text)).toEqual(rows));

test('what is written is read again', () => {
  const rows = [
    ['name', 'note'],
    ['Asha', '"quick", and\nkind'],
  ];
  expect(readCsvRows(csvText(rows.map((cells) => cells.map(csvCell))))).toEqual(rows);
});
