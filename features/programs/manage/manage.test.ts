import type { ProgramItem } from '@/contract/programs';

import { amountOf } from '../programDays';
import { beganOnDay, dayOnTopOf, itemsAfterSave, valuesOfDay } from './dayDraft';
import { draftOfItem, newItem, toWire } from './itemDraft';
import { catalogueOrder, isRunning, missedDays } from './listRules';
import { itemOfLine, lineOfItem, newLine } from './planLines';
import { parseBlocks, settingsChange, typedWeeks } from './settingsForm';

const item = (change: Partial<ProgramItem>): ProgramItem => ({
  idx: 0,
  title: 'Squats',
  detail: null,
  note: null,
  mediaId: null,
  done: false,
  ...change,
});

test('what an item’s numbers make follows them, and what its coach typed stays', () => {
  const made = draftOfItem(item({ detail: '3 × 12', sets: 3, reps: 12 }));
  expect(toWire({ ...made, sets: 4 }).detail).toBe('4 × 12');
  const typed = draftOfItem(item({ detail: 'slowly', sets: 3, reps: 12, swaps: ['Lunges'] }));
  expect(toWire({ ...typed, sets: 4 })).toMatchObject({ detail: 'slowly', swaps: ['Lunges'] });
});

test.each<[Partial<ProgramItem>, string | undefined, string]>([
  [{ sets: 3, reps: 12 }, '3 × 12', '3 × 12'],
  [{ reps: 5 }, '× 5', '× 5'],
  [{ reps: 5, seconds: 60 }, '5 × 60 s', '5 × 60 s'],
  [{ sets: 3, seconds: 45 }, '3 × 45 s', '3 × 45 s'],
  [{ sets: 3, reps: 10, seconds: 5 }, '3 × 10 × 5 s', '3 × 10 × 5 s'],
  [{ sets: 3 }, undefined, ''],
  [{ sets: 3, reps: 10, detail: '5 kg, each side' }, '5 kg, each side', '3 × 10 · 5 kg, each side'],
  [
    { sets: 3, reps: 12, detail: '3 sets of 12, rest 60 s' },
    '3 sets of 12, rest 60 s',
    '3 sets of 12, rest 60 s',
  ],
])('members read how often and how long to do %j', (typed, stored, read) => {
  const { detail } = toWire(draftOfItem(item(typed)));
  expect(detail).toBe(stored);
  expect(amountOf(item({ ...typed, detail: detail ?? null }))).toBe(read);
  // Days that were saved before told a part of the numbers.
  const { sets, reps, seconds } = typed;
  const before = sets && reps ? `${sets} × ${reps}` : seconds ? `${seconds} s` : null;
  const old = item({ ...typed, detail: typed.detail ?? before });
  expect([toWire(draftOfItem(old)).detail, amountOf(old)]).toEqual([stored, read]);
});

test('a day that a colleague writes into meanwhile keeps their words and mine', () => {
  const day = (...items: Partial<ProgramItem>[]) => ({ title: 'Legs', tip: null, items: items.map(item) });
  const [squats, plank] = [
    { id: 'a', note: 'Slowly' },
    { id: 'b', title: 'Plank', detail: '30 s' },
  ];
  const opened = day(squats, plank);
  const now = {
    ...day(squats, { ...plank, title: 'Side plank' }, { id: 'c', title: 'Lunges' }),
    title: 'Core',
  };
  const typed = [...opened.items.map(draftOfItem), { ...newItem(), title: 'Stairs' }];
  typed[0]!.note = '';
  const saved = dayOnTopOf(valuesOfDay(now), valuesOfDay(opened), { title: 'Legs', tip: '', items: typed });
  expect(saved.title).toBe('Core');
  expect(saved.items.map(({ id, title, note }) => [id, title, note])).toEqual([
    ['a', 'Squats', undefined],
    ['b', 'Side plank', undefined],
    [undefined, 'Stairs', undefined],
    ['c', 'Lunges', undefined],
  ]);
  // Saved once more after a lost answer, nothing doubles.
  const arrived = { ...now, items: [...now.items, item({ id: 'd', title: 'Stairs' })] };
  const again = dayOnTopOf(valuesOfDay(arrived), valuesOfDay(opened), {
    title: 'Legs',
    tip: '',
    items: typed,
  });
  expect(again.items.map(({ id }) => id)).toEqual(['a', 'b', 'd', 'c']);
  expect(again.names[2]).toBe(typed[2]!.key);
});

test('of two who write the notes of weeks, each keeps their words', () => {
  const week = (from: number, title: string, note: string | null = null) => ({ from, to: from, title, note });
  const opened = {
    title: 'Spring',
    weekBlocks: [week(1, 'Begin'), week(4, 'Rest')],
    checkinMetrics: ['weight'],
  };
  const now = {
    ...opened,
    weekBlocks: [week(1, 'Begin', 'Hers'), week(2, 'Her second'), week(4, 'Rest')],
    checkinMetrics: ['weight', 'waist'],
  };
  const typed = {
    ...opened,
    weekBlocks: [week(1, 'Start'), week(3, 'Mine')],
    checkinMetrics: ['weight', 'sleep'],
  };
  expect(settingsChange(now, { opened, typed })).toEqual({
    weekBlocks: [week(1, 'Start', 'Hers'), week(2, 'Her second'), week(3, 'Mine')],
    checkinMetrics: ['weight', 'sleep', 'waist'],
  });
});

test('what was typed before the app was ended comes back on the day as it stands now', () => {
  const day = (tip: string, ...items: Partial<ProgramItem>[]) => ({
    title: 'Legs',
    tip,
    items: items.map(item),
  });
  const [squats, plank] = [{ id: 'a' }, { id: 'b', title: 'Plank' }];
  const began = day('Drink', squats, plank);
  const typed = [...began.items.map(draftOfItem), { ...newItem(), title: 'Stairs' }];
  typed[0]!.note = 'Slowly';
  const kept = { title: 'Legs', tip: 'Drink first', items: typed, over: valuesOfDay(began) };
  const now = valuesOfDay({
    ...day('Rest', { ...squats, note: 'Fast' }, { id: 'c', title: 'Lunges' }),
    title: 'Core',
  });
  const stored = JSON.parse(JSON.stringify(kept)) as typeof kept;
  const form = beganOnDay(now, stored)!;
  expect([form.title, form.tip]).toEqual(['Core', 'Drink first']);
  expect(form.items.map(({ id, title, note }) => [id, title, note])).toEqual([
    ['a', 'Squats', 'Slowly'],
    [undefined, 'Stairs', ''],
    ['c', 'Lunges', ''],
  ]);
  // Where both have written, the colleague's words are still to be shown.
  expect([form.over.title, form.over.tip, form.over.items[0]!.note]).toEqual(['Core', 'Drink', undefined]);
  const { names: _names, ...saved } = dayOnTopOf(now, form.over, form);
  expect(saved.items).toHaveLength(3);
  const arrived = { ...saved, items: saved.items.map((each) => ({ ...each, id: each.id ?? 'd' })) };
  expect(beganOnDay(arrived, stored)).toBeNull();
});

test('a day that stays open after its save shows a colleague’s words, and keeps what was typed since', () => {
  const sent = ['a', 'b'].map((id) => draftOfItem(item({ id })));
  const all = [sent[0]!, { ...sent[1]!, note: 'Slowly' }];
  const saved = ['a', 'b'].map((id) => item({ id, note: 'No peanuts' }));
  const ids = new Map([...'ab'].map((id) => [id, id]));
  const after = itemsAfterSave(all, { sent, saved, ids });
  expect(after.map(({ key, note }) => [key, note])).toEqual([
    [sent[0]!.key, 'No peanuts'],
    [sent[1]!.key, 'Slowly'],
  ]);
});

test('lines of a plan become items and come back whole', () => {
  const line = { ...newLine('Evening'), title: ' Porridge ' };
  expect(itemOfLine(line)).toEqual({ title: 'Porridge', part: 'Evening' });
  const full = itemOfLine({
    ...line,
    time: '8 am',
    amount: ' 2 cups',
    swaps: ' oats, upma,,oats , idli, a, b, c',
  });
  expect(full).toMatchObject({ detail: '8 am · 2 cups', swaps: ['oats', 'upma', 'idli', 'a', 'b'] });
  expect(itemOfLine(lineOfItem(item(full)))).toEqual(full);
  // What was added to it in its day's own editor.
  const more = { id: 'a', note: 'Soak overnight', mediaId: 'clip', productId: 'p', productName: 'Millet' };
  expect(itemOfLine({ ...lineOfItem(item({ ...full, ...more })), title: 'Millet' })).toEqual({
    ...full,
    ...more,
    title: 'Millet',
  });
  const counted = lineOfItem(item({ detail: '3 × 12', sets: 3, reps: 12 }));
  expect(itemOfLine({ ...counted, amount: '4 × 12' })).toEqual({ title: 'Squats', detail: '4 × 12' });
});

const row = (weeks: string, title = 'Base') => ({ weeks, title, note: '' });
test.each([
  [[row('5'), row('1-4')], 5, [1, 5]],
  [[row('1–2'), row('x', ' ')], 2, [1]],
  [[row(typedWeeks('३–४ weeks'))], 4, [3]],
  [[row('1-3'), row('3-4')], 4, null],
  [[row('4-2')], 4, null],
  [[row('1-6')], 5, null],
  [[row('soon')], 4, null],
])('weeks %j of %d', (rows, last, starts) => {
  expect(parseBlocks(rows, last)?.map(({ from }) => from) ?? null).toEqual(starts);
  const noted = parseBlocks([{ weeks: '1', title: ' ', note: 'Light weights ' }], last);
  expect(noted).toEqual([{ from: 1, to: 1, title: 'Light weights', note: null }]);
});

test('a stopped run misses no days, and what is locked comes first', () => {
  const run = { startedOn: '2026-03-01', currentDay: 5, daysDone: 1, completedAt: null, stoppedAt: null };
  expect(isRunning({ myProgress: { ...run, stoppedAt: '2026-03-03T00:00:00Z' } })).toBe(false);
  expect(missedDays({ days: 14, myProgress: run })).toBe(3);
  expect(missedDays({ days: 14, myProgress: { ...run, currentDay: 20 } })).toBe(13);
  const order = catalogueOrder([
    { locked: false, publishedAt: '2026-02' },
    { locked: true, publishedAt: '2026-01' },
    { locked: false, publishedAt: '2026-03' },
  ]);
  expect(order.map(({ publishedAt }) => publishedAt)).toEqual(['2026-01', '2026-03', '2026-02']);
});
