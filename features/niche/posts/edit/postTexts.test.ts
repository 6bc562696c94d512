/*
 * Takes sample posts of each kind through the round trip of an edit: textsOf gives the strings, a
 * test changes some of them as a person would, and changesOf must send just the difference.
 * Several tests first hand the texts back untouched and expect an empty change, which shows that
 * reading a post alters nothing. isComplete is asked along the way whether the typed texts could
 * stand. The expected payloads spread the stored one, so a field that got lost or was rewritten by
 * accident fails the test.
 */
import { samplePost } from '@/features/gallery/samplePosts';

import { changesOf, isComplete, textsOf } from './postTexts';

/**
 * The step says 20 minutes, which is 1200 seconds, but the stored timer has 900. A timer worked
 * out anew from the text would therefore show up in a test that leaves the steps alone.
 */
const dal = samplePost('creator', 'Dal', {
  kind: 'recipe',
  payload: {
    type: 'recipe',
    title: 'Dal',
    serves: 3,
    ingredients: ['1 cup dal', '2 tbsp salt'],
    steps: ['Boil 20 minutes'],
    stepItems: [{ text: 'Boil 20 minutes', timerSeconds: 900 }],
  },
});

// The post has no ingredientItems at first; a changed ingredient line writes both the lines and
// their items, while stepItems stays with its 900 seconds.
test('a corrected amount reaches what is cooked and bought by, and leaves the rest of the recipe', () => {
  const texts = textsOf(dal);
  expect(changesOf(dal, texts)).toEqual({});
  expect(changesOf(dal, { ...texts, ingredients: '1 cup dal\n2 tsp salt' })).toEqual({
    payload: {
      ...dal.payload,
      ingredients: ['1 cup dal', '2 tsp salt'],
      ingredientItems: [
        { name: 'dal', qty: 1, unit: 'cup' },
        { name: 'salt', qty: 2, unit: 'tsp' },
      ],
    },
  });
  // One of the two lists is enough for a recipe. A lone dash leaves no step, so with blank
  // ingredients nothing remains.
  expect(isComplete({ ...texts, ingredients: ' ' })).toBe(true);
  expect(isComplete({ ...texts, ingredients: ' ', steps: '-' })).toBe(false);
});

// The body "Dal" equals the title, so it is not offered as a text and follows the new name. Once
// the body differs, it is a text of its own and a new title leaves it alone.
test('the words of a recipe follow its name while they are the same', () => {
  const renamed = { ...textsOf(dal), title: 'Dal tadka ' };
  const payload = { ...dal.payload, title: 'Dal tadka' };
  expect(changesOf(dal, renamed)).toEqual({ body: 'Dal tadka', payload });
  const told = { ...dal, body: 'My grandmother’s' };
  expect(textsOf(told)).toMatchObject({ body: told.body });
  expect(changesOf(told, { ...renamed, body: told.body })).toEqual({ payload });
});

// A horoscope has no title to repeat, so its body counts as words of its own and can be emptied.
// Signs without a text come as empty strings and, being unchanged, are not added to the variants.
test('one sign of a horoscope is corrected, and words that stand at its head can be taken away', () => {
  const payload = {
    type: 'horoscope',
    date: '2026-03-05',
    variants: { leo: 'Rest.', aries: 'Go.' },
    details: {},
  };
  const post = samplePost('creator', 'Leo: wait', { kind: 'horoscope', payload });
  const texts = { ...textsOf(post), leo: 'Wait.', body: '' };
  expect(changesOf(post, texts)).toEqual({
    body: '',
    payload: { ...payload, variants: { leo: 'Wait.', aries: 'Go.' } },
  });
  // With these two blank no sign has any text left, which is the one case in which a horoscope is
  // incomplete.
  expect(isComplete({ ...texts, leo: '', aries: ' ' })).toBe(false);
  expect(textsOf({ ...post, body: null })).not.toHaveProperty('body');
});

/**
 * The null priceNote is read as an empty string. As that is no change, the stored null must come
 * through untouched.
 */
const review = samplePost('creator', 'Four note takers', {
  payload: {
    type: 'review',
    title: 'Four note takers',
    testedOn: 'One noisy meeting',
    summary: 'None is perfect',
    verdicts: [{ tool: 'Otto', line: 'Quick', verdict: 'pick' }],
    priceNote: null,
    paidPartnership: true,
  },
});

test('a review is corrected where its card reads it, and its words go along', () => {
  const texts = textsOf(review);
  expect(texts).not.toHaveProperty('body');
  expect(changesOf(review, texts)).toEqual({});
  // The second line has a tool and a verdict but no remark between them, so its record is expected
  // without a line.
  const verdicts = `${texts.verdicts}\nMemo · skip`;
  // Three ways of emptying or padding a text: the space after the title is trimmed, an emptied
  // testedOn stays an empty string, and a blank summary becomes null.
  const typed = { ...texts, title: 'Five note takers ', testedOn: '', summary: ' ', verdicts };
  expect(changesOf(review, typed)).toEqual({
    body: 'Five note takers',
    payload: {
      ...review.payload,
      title: 'Five note takers',
      testedOn: '',
      summary: null,
      verdicts: [
        { tool: 'Otto', line: 'Quick', verdict: 'pick' },
        { tool: 'Memo', verdict: 'skip' },
      ],
    },
  });
  expect(isComplete(typed)).toBe(true);
  expect(isComplete({ ...typed, verdicts: '' })).toBe(false);

  // With photos, the words stand in the place of the title: they are never left without.
  const twice = { ...review, body: 'Five note takers' };
  // Here the body differs from the title and so is offered. When it is emptied, the new title
  // takes its place instead of an empty string.
  expect(textsOf(twice)).toMatchObject({ title: 'Four note takers', body: 'Five note takers' });
  expect(changesOf(twice, { ...textsOf(twice), title: 'Five note takers', body: '' })).toMatchObject({
    body: 'Five note takers',
    payload: { title: 'Five note takers' },
  });
});

// Each row holds the type, the stored lists and the texts expected from them. "Rest:" keeps its
// colon without any stops, so that it is read back as the title of a day and not as a stop.
test.each([
  [
    'itinerary',
    {
      days: [
        { title: 'Arrival', stops: ['Leh', 'Shanti Stupa'] },
        { stops: ['Nubra', 'Hunder'] },
        { title: 'Rest', stops: [] },
      ],
    },
    { days: 'Arrival: Leh, Shanti Stupa\nNubra, Hunder\nRest:' },
  ],
  [
    'activity',
    {
      materials: [{ name: '2 - 3 sheets', note: 'old ones' }, { name: 'Glue' }],
      steps: [{ text: 'Fold it', note: 'press hard' }, { text: 'Let it dry' }],
      ageBand: '4 to 6 yrs',
      safety: 'An adult cuts',
    },
    {
      ageBand: '4 to 6 yrs',
      materials: '2 - 3 sheets · old ones\nGlue',
      steps: 'Fold it · press hard\nLet it dry',
      safety: 'An adult cuts',
    },
  ],
])('one line of the lists of an %s is corrected, and the others stay as they are', (type, lists, typed) => {
  // An activity is a plain text told apart by its payload, while an itinerary has a kind of its
  // own, so the two rows take both ways through typeOf.
  const payload = { type, title: 'Paper boat', minutes: 20, ...lists };
  const post = samplePost('creator', 'Paper boat', {
    kind: type === 'activity' ? 'text' : 'itinerary',
    payload,
  });
  const texts = textsOf(post);
  expect(texts).toEqual({ title: 'Paper boat', ...typed });
  const name = type === 'activity' ? 'steps' : 'days';
  const added = type === 'activity' ? { text: 'Sail' } : { stops: ['Sail'] };
  // Adding one line makes changesOf parse the whole list again. The earlier entries must come out
  // equal to the stored ones, with their titles and notes.
  const longer = { ...texts, [name]: `${texts[name]}\nSail` };
  expect(isComplete(longer)).toBe(true);
  const { [name]: before } = lists as Record<string, unknown>;
  expect(changesOf(post, longer)).toEqual({
    payload: { ...payload, [name]: [...(before as object[]), added] },
  });
});

test('a wrong price or link of a look is corrected, and each piece keeps its place on the photo', () => {
  // The name of this piece holds the very separator used between the parts of a line, its link is
  // empty, and the last piece has no price: all three must survive the trip through the lines.
  const kurta = { x: 0.4, y: 0.3, product: 'Kurta · blue', pricePaise: 145000, url: '', productId: 'kurta' };
  const shoes = {
    x: 0.5,
    y: 0.9,
    product: 'Sandals',
    pricePaise: 129900,
    url: 'https://a.example/1',
    pickId: 'p',
  };
  const bag = { x: 0.8, y: 0.7, product: 'Tote', url: 'https://b.example/tote' };
  const payload = { type: 'look', title: 'Indigo', imageAssetId: 'photo', tags: [kurta, shoes, bag] };
  const post = samplePost('creator', 'Indigo', { kind: 'look', payload });
  const texts = textsOf(post);
  expect(changesOf(post, texts)).toEqual({});
  // Replaces the first match in the lines of the pieces and gives the new tags, or false where
  // isComplete refuses the text.
  const tagsAfter = (from: string, to: string) => {
    const typed = { ...texts, pieces: texts.pieces!.replace(from, to) };
    return isComplete(typed) && changesOf(post, typed).payload?.tags;
  };
  // Prices are typed in rupees and stored in paise: 129900 is shown as 1299, and 999.50 is stored
  // as 99950. The pickId stays, since the link is the same.
  expect(tagsAfter('1299', '999.50')).toEqual([kurta, { ...shoes, pricePaise: 99950 }, bag]);
  // A new link drops the pickId that went with the old one, and gets the https that was not typed.
  const { pickId: _pick, ...linked } = shoes;
  expect(tagsAfter('https://a.example/1', 'c.example/2')).toEqual([
    kurta,
    { ...linked, url: 'https://c.example/2' },
    bag,
  ]);
  // Takes out the first line with its line break. The pieces that follow keep their own places and
  // do not move up into that of the kurta.
  expect(tagsAfter(`${texts.pieces!.split('\n')[0]}\n`, '')).toEqual([shoes, bag]);
  // A piece without a product, or with a link that is none, holds back the whole look.
  for (const wrong of [tagsAfter('Tote', ''), tagsAfter('https://b.example/tote', 'b')])
    expect(wrong).toBe(false);
});

test('the code, link and last day of a deal are corrected, not its price', () => {
  // Built from local time, so that the field shows 23:59 in whatever time zone the test runs.
  const endsAt = new Date(2027, 0, 5, 23, 59).toISOString();
  const deal = { product: 'Kajal', pricePaise: 29_900, store: 'Trailmart', url: 'https://a.example', endsAt };
  const post = samplePost('creator', '', {
    kind: 'deal',
    payload: { title: 'Kajal', deal: { ...deal, coupon: 'ONAM02' } },
  });
  const texts = textsOf(post);
  expect(changesOf(post, texts)).toEqual({});
  const typed = { ...texts, coupon: 'ONAM20', url: 'b.example/kajal', endsAt: '' };
  expect(isComplete(typed)).toBe(true);
  // The price is carried over from the stored deal, and an emptied last day is sent as null.
  const right = { ...deal, coupon: 'ONAM20', url: 'https://b.example/kajal', endsAt: null };
  expect(changesOf(post, typed)).toEqual({ payload: { title: 'Kajal', deal: right } });
  for (const wrong of [{ url: 'b' }, { store: ' ' }]) expect(isComplete({ ...typed, ...wrong })).toBe(false);
});

test('a prompt that was corrected is the one that is copied, and still answers its post', () => {
  const payload = {
    type: 'fix',
    prompt: 'Sum it up',
    why: 'Short',
    forMessageId: 'question',
    fixedAt: 'today',
  };
  // The body differs from the prompt on purpose: a prompt is always repeated as the words, so this
  // body is neither offered nor kept once the prompt changes.
  const fix = samplePost('creator', 'Corrected in vain', { payload });
  expect(textsOf(fix)).toEqual({ prompt: 'Sum it up', why: 'Short' });
  const prompt = 'Sum it up in five lines';
  expect(changesOf(fix, { prompt, why: '' })).toEqual({
    body: prompt,
    payload: { ...payload, prompt, why: null },
  });
});

test('a stream needs its title and a link of the web', () => {
  const payload = { type: 'stream', title: 'Ranked', url: 'https://streams.example/old' };
  const stream = samplePost('creator', 'Ranked', { payload });
  // Just the link changes, so no body is sent along, although the title is the same as the words.
  const texts = { ...textsOf(stream), url: 'streams.example/new' };
  expect(changesOf(stream, texts)).toEqual({ payload: { ...payload, url: 'https://streams.example/new' } });
  expect(isComplete(texts)).toBe(true);
  expect(isComplete({ ...texts, url: 'new' })).toBe(false);
  expect(isComplete({ ...texts, title: ' ' })).toBe(false);
});

test('a job keeps what was not corrected; what was emptied is left out', () => {
  const jobAlert = {
    role: 'Research intern',
    company: 'Kaveri Research',
    location: 'Bengaluru',
    experience: 'Freshers',
    applyUrl: 'https://jobs.example/intern',
    salary: '₹18,000 a month',
    summary: 'Read and write',
    deadline: '2026-03-15',
  };
  const job = samplePost('creator', null, {
    kind: 'job_alert',
    payload: { title: jobAlert.role, jobAlert, state: 'open' },
  });
  const texts = textsOf(job);
  expect(changesOf(job, texts)).toEqual({});
  // Two fields are emptied with different results: the summary disappears from the record, while
  // the deadline stays in it as null.
  const typed = { ...texts, role: 'Research trainee', salary: '₹28,000 a month', summary: '', deadline: '' };
  const { summary: _, ...kept } = jobAlert;
  expect(changesOf(job, typed)).toEqual({
    payload: {
      title: 'Research trainee',
      jobAlert: { ...kept, role: 'Research trainee', salary: '₹28,000 a month', deadline: null },
      state: 'open',
    },
  });
  // A change of the body alone sends no payload at all.
  expect(changesOf(job, { ...texts, body: 'Say hello from us' })).toEqual({ body: 'Say hello from us' });
  expect(isComplete(typed)).toBe(true);
  expect(isComplete({ ...typed, company: '' })).toBe(false);
  expect(isComplete({ ...typed, applyUrl: '' })).toBe(false);
});

test('a market note is corrected where its card reads it, until it has its result', () => {
  const marketNote = {
    instrument: 'Reliance',
    view: 'bullish',
    levels: { entry: 1410, target: 1465, stopLoss: 1309 },
    educationOnly: false,
    dataAsOf: '2026-03-01',
    horizon: 'days',
    rationale: 'Volume',
  };
  const payload = { title: 'Reliance', marketNote };
  const note = samplePost('creator', null, { kind: 'market_note', payload });
  const texts = textsOf(note);
  expect(changesOf(note, texts)).toEqual({});
  // The emptied target loses its key, and "1,390" is read as 1390 in spite of its comma.
  const typed = { ...texts, target: '', stop: '1,390' };
  expect(changesOf(note, typed)).toEqual({
    payload: { ...payload, marketNote: { ...marketNote, levels: { entry: 1410, stopLoss: 1390 } } },
  });
  expect(isComplete(typed)).toBe(true);
  // 1930 lies above both the entry of 1410 and the target of 1465, where no stop of a rising call
  // can be.
  expect(isComplete({ ...texts, stop: '1,930' })).toBe(false);
  expect(isComplete({ ...texts, stop: 'soon' })).toBe(false);

  // A note that only teaches offers no view or levels, and one with an outcome offers nothing but
  // its body.
  const taught = { ...payload, marketNote: { ...marketNote, levels: {}, educationOnly: true } };
  expect(textsOf({ ...note, payload: taught })).toEqual({
    instrument: 'Reliance',
    rationale: 'Volume',
    body: '',
  });
  const ended = { ...payload, outcome: { result: 'stop_hit' } };
  expect(textsOf({ ...note, payload: ended })).toEqual({ body: '' });
});
