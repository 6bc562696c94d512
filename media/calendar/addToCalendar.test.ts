import { openOutside } from '@/device/links/openOutside';
import { shareFile } from '@/device/files/shareFile';

import { addToCalendar } from './addToCalendar';
import { itemFromIcs } from './itemFromIcs';

jest.mock('@/device/links/openOutside', () => ({ openOutside: jest.fn(async () => true) }));
jest.mock('@/device/files/shareFile', () => ({ shareFile: jest.fn() }));
beforeEach(() => jest.clearAllMocks());

const ics = (...lines: string[]) => ['BEGIN:VEVENT', ...lines, 'END:VEVENT'].join('\r\n');
const start = 'DTSTART;VALUE=DATE-TIME:20260302T133000Z';

test('folded and escaped values are read as they were meant', () => {
  const item = itemFromIcs(
    ics(start, 'SUMMARY:Ratios\\, part 2', 'DESCRIPTION:Bring a pen\\nand C:\\\\no', ' tes'),
  );
  expect(item).toMatchObject({ title: 'Ratios, part 2', details: 'Bring a pen\nand C:\\notes' });
});

test('the calendar opens with an hour under the given title, and the link before the description', async () => {
  await addToCalendar({
    name: 'a.ics',
    title: 'Maths & more',
    data: ics(start, 'DESCRIPTION:Words', 'URL:https://a.test/b'),
  });
  expect(jest.mocked(openOutside).mock.lastCall?.[0].split('/calendar/render?')[1]).toBe(
    'action=TEMPLATE&text=Maths%20%26%20more&dates=20260302T133000Z/20260302T143000Z&details=https%3A%2F%2Fa.test%2Fb',
  );
  expect(shareFile).not.toHaveBeenCalled();
});

test.each(['DTSTART;TZID=Asia/Kolkata:20260302T190000', 'DTSTART:20261399T000000Z'])(
  '%s is handed over as a file',
  async (line) => {
    await addToCalendar({ name: 'a.ics', title: 'Maths', data: ics(line) });
    expect(shareFile).toHaveBeenCalledWith({
      name: 'a.ics',
      title: 'Maths',
      data: ics(line),
      mimeType: 'text/calendar',
    });
    expect(openOutside).not.toHaveBeenCalled();
  },
);
