import { handleSuggestions } from './handleSuggestions';
import { dressOf, EMPTY, freeStarterKit, mayTryPro, newCommunityOf, unaccepted } from './wizard';

// The last column counts the lookups. With 29 letters only the ending "2" fits into 30, so one is
// made; with 30 letters none fits. Two free answers end the search early, while a lone free "club"
// takes all four.
test.each([
  ['a'.repeat(29), () => true, [`${'a'.repeat(29)}2`], 1],
  ['a'.repeat(30), () => true, [], 0],
  ['sketch', () => true, ['sketch2', 'thesketch'], 2],
  ['sketch', (handle: string) => handle.endsWith('club'), ['sketchclub'], 4],
])('instead of %s', async (base, isFree, expected, asked) => {
  const ask = jest.fn(async (handle: string) => isFree(handle));
  expect(await handleSuggestions(base, ask)).toEqual(expected);
  expect(ask).toHaveBeenCalledTimes(asked);
});

test('a handle that cannot be looked up costs only itself', async () => {
  const ask = async (handle: string) => {
    if (handle === 'sketch2') throw new Error('offline');
    return true;
  };
  // The failed lookup counts as taken, so the search goes on to the next two candidates.
  expect(await handleSuggestions('sketch', ask)).toEqual(['thesketch', 'sketchhq']);
});

const around = { preset: undefined, language: 'en' as const, welcome: 'Welcome!' };

test('a community without a topic and words is sent bare', () => {
  const body = newCommunityOf({ ...EMPTY, name: ' Sunday Sketchers ', about: '  ' }, around);
  expect(body).toMatchObject({ name: 'Sunday Sketchers', handle: 'sundaysketchers', niche: 'other' });
  // Keys are compared as well as values, because an optional field has to be absent and not merely
  // undefined. The description of the second body stays, as null.
  expect(Object.keys(body)).toEqual(['name', 'handle', 'niche', 'theme', 'starterKit']);
  expect(Object.keys(dressOf(EMPTY, undefined))).toEqual(['name', 'theme', 'description', 'placeShown']);
});

test('with a topic and the trial it is welcomed and starts on Pro', () =>
  expect(newCommunityOf({ ...EMPTY, name: 'Run', niche: 'fitness', plan: 'pro' }, around)).toMatchObject({
    welcomePost: 'Welcome!',
    startProTrial: true,
  }));

// For a free plan only the presence of `planRenewsAt` matters; the date is not compared with
// today.
test.each([
  ['is not known yet', undefined, true],
  ['was always free', { plan: 'free' }, true],
  ['is free again', { plan: 'free', planRenewsAt: '2027-01-17T00:00:00.000Z' }, false],
  ['is Pro', { plan: 'pro' }, false],
  ['was agreed on', { plan: 'custom' }, false],
] as const)('a plan that %s', (_, own, expected) => expect(mayTryPro(own)).toBe(expected));

test('paid groups are left out of the starter kit', () =>
  expect(
    freeStarterKit(
      [
        { key: 'updates', type: 'broadcast' },
        { key: 'squad', type: 'premium' },
      ],
      'hi',
    ),
  ).toEqual({ language: 'hi', skipGroups: ['squad'], groupPrices: [] }));

// Terms match in key and version, privacy only in key. The refund policy was not accepted either,
// but it is not among the required documents and so is not asked for.
test('a document accepted in an older version is accepted anew', () => {
  const document = (key: string, version: string) => ({ key, version, title: key, url: '', effectiveAt: '' });
  const documents = ['terms', 'privacy', 'refund_policy'].map((key) => document(key, '3'));
  const accepted = [
    { key: 'terms', version: '3' },
    { key: 'privacy', version: '2' },
  ];
  expect(unaccepted({ documents, accepted }).map(({ key }) => key)).toEqual(['privacy']);
});
