/** @jest-environment node */
import { readCsvRows } from '@/contract/agreed/csv';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { ledgerOf } from '../money/ledger';
import { ordersOf } from '../money/storedOrders';
import { type RunningService, startService } from '../startService';
import { communityBy, personBy } from '../world/access';

const RIVERSIDE = demoId('community riverside');
const file = (report: string) => `GET /v1/communities/${RIVERSIDE}/insights/export?report=${report}`;

let platform: RunningService;
// Port 0 lets the system choose a free port, so runs side by side don't collide. The void keeps
// the hook from returning the service.
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

test('the creator gets all sales, and a member’s name runs no formula', async () => {
  const { world } = platform.service;
  const { members } = communityBy(world, RIVERSIDE);
  // The name holds an equals sign, quotes and a comma, so it tries both the guard against formulas
  // and the quoting of cells.
  personBy(world, members.at(-1)!.personId).displayName = '=HYPERLINK("http://bad","Asha")';
  const creator = await callerAs(platform.url, 'creator');

  const sales = await creator(file('sales'));
  // The byte order mark tells spreadsheet programs that the text is UTF-8.
  expect(sales.csv.startsWith('\uFEFFdate,')).toBe(true);
  const [head, ...lines] = readCsvRows(sales.csv);
  // An order that was returned must still be listed.
  const { number } = ordersOf(world).find(({ id }) => id === demoId('order riverside returned'))!;
  expect(lines.map((cells) => cells[head!.indexOf('order')])).toContain(number);
  expect(lines).toHaveLength(sales.rows);
  const earned = lines.reduce((sum, cells) => sum + Number(cells[head!.indexOf('earned_inr')]), 0);
  const ledger = ledgerOf(world).filter(
    ({ communityId, kind }) =>
      communityId === RIVERSIDE && ['sale', 'refund', 'credit_spend', 'tip'].includes(kind),
  );
  // Held money counts as earned too. The file has rupees and the ledger paise, so the sum is
  // multiplied by 100 and rounded, which removes the small errors of decimal fractions.
  const paise = ledger.reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);
  expect(Math.round(earned * 100)).toBe(paise);

  const [columns, ...people] = readCsvRows((await creator(file('members'))).csv);
  expect(people.map((cells) => cells[columns!.indexOf('plan')])).toContain('10K squad (month)');
  // The leading apostrophe makes a spreadsheet take the cell as text.
  expect(people.map(([name]) => name)).toContain('\'=HYPERLINK("http://bad","Asha")');
  expect(people).toHaveLength(members.filter(({ status }) => status === 'active').length);
});

// The last row asks for a name that every plain object inherits; a lookup that didn't test for own
// keys would find a function there.
test.each([
  ['moderator', 'sales', 'creator.only'],
  ['member', 'members', 'staff.not_allowed'],
  ['creator', 'toString', 'report.unknown'],
] as const)('a %s gets no file "%s"', async (who, report, code) => {
  expect((await (await callerAs(platform.url, who))(file(report))).code).toBe(code);
});
