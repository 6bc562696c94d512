import { alertBody, emptyAlert, usualGroup, withDraft, wrongFields } from './alertForm';

const note = {
  ...emptyAlert(),
  instrument: 'Nifty 50',
  rationale: 'A quiet week',
  entry: '₹24,000',
  target: '0',
  noteCloses: '2026-03-05',
};

test('a registered analyst’s levels go out as figures, until the end of the day in India', () => {
  expect(alertBody(note, { kind: 'market_note', registered: true })).toMatchObject({
    body: null,
    expiresAt: '2026-03-05T18:29:59.000Z',
    marketNote: { levels: { entry: 24000 }, educationOnly: false },
  });
  expect(alertBody(note, { kind: 'market_note', registered: false }).marketNote).toMatchObject({
    levels: {},
    educationOnly: true,
  });
});

test.each([
  ['a stop loss that is no figure', { stop: 'below 23k' }, ['stop']],
  ['0 for none', { stop: '0' }, []],
  ['a stop loss with a digit too many', { entry: '412', target: '455', stop: '4,980' }, ['stop']],
  ['a stop loss above the target of a fall', { entry: '412', target: '380', stop: '430' }, []],
  ['a stop loss below the target of a fall', { entry: '412', target: '380', stop: '43' }, ['stop']],
  ['a stop loss that was drawn after', { entry: '412', target: '455', stop: '430' }, []],
  ['a change without its level', { change: '+0.4' }, ['level']],
  ['an index before the open', { level: '24,310', change: '−0.4', opensAt: '9:15' }, []],
  ['a time that is none', { level: '24,310', change: '0', opensAt: 'nine' }, ['opensAt']],
  ['a day to close that has passed', { noteCloses: '2026-03-01' }, ['noteCloses']],
])('a market note with %s', (_, typed, wrong) =>
  expect(
    wrongFields(
      { ...note, ...typed },
      { kind: 'market_note', registered: true },
      Date.parse('2026-03-05T12:00'),
    ),
  ).toEqual(wrong),
);

test('a deal takes the store’s name from its page, and needs an end that is still to come', () => {
  const deal = { ...emptyAlert(), product: 'Roller', price: '38999', mrp: '0', storeUrl: 'trailmart.com/r' };
  const choices = { kind: 'deal', registered: false, storeHint: 'Trailmart' } as const;
  expect(wrongFields(deal, choices)).toEqual([]);
  expect(wrongFields({ ...deal, ends: '2020-01-01 10:00' }, choices)).toEqual(['ends']);
  expect(alertBody(deal, choices).deal).toEqual({
    product: 'Roller',
    pricePaise: 3_899_900,
    store: 'Trailmart',
    url: 'https://trailmart.com/r',
    endsAt: null,
  });
});

test('a draft fills only what fits', () =>
  expect(withDraft(note, { view: 'sideways', notify: 'yes', horizon: 'long', instrument: 'Gold' })).toEqual({
    ...note,
    horizon: 'long',
    instrument: 'Gold',
  }));

test.each([
  ['a market note goes to those who pay', 'market_note', ['broadcast', 'public', 'premium'], 'premium'],
  ['one for one of two levels is asked for', 'market_note', ['broadcast', 'premium', 'premium'], undefined],
  ['one where nobody pays goes to the channel', 'market_note', ['public', 'broadcast'], 'broadcast'],
  ['a job is for everybody', 'job_alert', ['premium', 'broadcast'], 'broadcast'],
] as const)('%s', (_, kind, types, chosen) => {
  expect(
    usualGroup(
      kind,
      types.map((type) => ({ type })),
    )?.type,
  ).toBe(chosen);
});
