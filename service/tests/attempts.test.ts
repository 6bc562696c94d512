/** @jest-environment node */
import { deflateRawSync } from 'node:zlib';

import type { RankRow, Test, TestSeries } from '@/contract/tests';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { soldProduct } from '../money/bought';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { productsOf } from '../market/storedProducts';
import { type RunningService, startService } from '../startService';
import { communityBy, membershipOf } from '../world/access';
import { personId } from '../world/people';
import { testsOf } from './storedTests';

const chalkId = demoId('community chalk');
const C = `/v1/communities/${chalkId}`;
/**
 * The path must go on ending in the test's id: several tests below find the stored record by
 * asking whether this string ends with it. Suffixes such as /attempts are added by the caller.
 */
const test1 = (key: string) => `${C}/tests/${demoId(`test chalk ${key}`)}`;

let platform: RunningService;
/**
 * Empty until beforeEach has run. The cast promises a caller for each PersonName, but just creator
 * and member are filled in, so a test that needs somebody else must first add them to that list.
 */
const calls = {} as Record<PersonName, Awaited<ReturnType<typeof callerAs>>>;

// Tests below change prices, buyers, teams and memberships in the stored world and mostly leave
// them changed, so each one counts on a service of its own. Port 0 lets the system pick a free
// port, which is why the callers are made anew from the new url.
beforeEach(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member'] as const) calls[who] = await callerAs(platform.url, who);
});
afterEach(() => platform.stop());

test('a test is taken once at a time, marked as told, and handed in when its time is up', async () => {
  const run = await calls.member(`POST ${test1('speed')}/attempts`);
  const [first, second] = run.questions;
  const answer = (id: string, choice: number) =>
    calls.member(`PUT ${C}/attempts/${run.id}/answers/${id}`, { choice, markedForReview: false });
  // This is the live record within the running service, not an answer over HTTP. It gives the test
  // the right choices, and a change to it, such as a new endsAt, takes effect in the service at
  // once.
  const stored = testsOf(communityBy(platform.service.world, chalkId)).find(({ id }) =>
    test1('speed').endsWith(id),
  )!;
  const right = (id: string) => stored.questions.find((each) => each.id === id)!.answer;
  await answer(first.id, right(first.id));
  // Adding one and wrapping at 4 gives a choice that is surely wrong and still within four
  // options: a right answer of 1 becomes 2, and 3 becomes 0.
  await answer(second.id, (right(second.id) + 1) % 4);
  // Starting again while an attempt is open returns that same attempt with its answers. Other
  // tests use this to read the current state of a run.
  const again = await calls.member(`POST ${test1('speed')}/attempts`);
  expect([again.id, again.questions[0].choice]).toEqual([run.id, right(first.id)]);

  // The newest attempt is the last in the list. Putting its end a minute back stands for the time
  // running out, and calling runTasks by hand does the periodic work now, so the test need not
  // wait for it.
  stored.attempts.at(-1)!.endsAt = new Date(Date.now() - 60_000).toISOString();
  runTasks(platform.service.world);
  const result = await calls.member(`GET ${C}/attempts/${run.id}`);
  // Nobody called submit, yet the state is submitted. One right answer brings 1 and one wrong
  // answer takes 0.25, which leaves 0.75; questions without an answer change nothing.
  expect(result).toMatchObject({ state: 'submitted', score: 0.75, rankedOf: 3, rank: 3 });
  expect(result.review.filter(({ correct }: { correct: boolean | null }) => correct === false)).toHaveLength(
    1,
  );
  expect(await answer(first.id, 0)).toMatchObject({ code: 'attempt.submitted' });

  const wish = { only: 'wrong', timed: false, revealEach: true };
  // Practice on wrong answers holds just the second question, the one answered wrongly above. It
  // has no end because timed is false, and it must not appear among myAttempts, which still counts
  // one.
  const practice = await calls.member(`POST ${test1('speed')}/practice`, wish);
  expect(practice).toMatchObject({ endsAt: null, questions: [{ id: second.id }] });
  expect((await calls.member(`GET ${test1('speed')}`)).myAttempts).toHaveLength(1);
});

test('an answer of the last moment counts, though it arrives after it', async () => {
  const run = await calls.member(`POST ${test1('speed')}/attempts`);
  const stored = testsOf(communityBy(platform.service.world, chalkId)).find(({ id }) =>
    test1('speed').endsWith(id),
  )!;
  // The end lies two seconds back when the answer is sent, and the answer still counts. The end is
  // kept in a constant because submittedAt must later equal it exactly, not the moment at which
  // the submit request came in.
  const end = new Date(Date.now() - 2000).toISOString();
  stored.attempts.at(-1)!.endsAt = end;
  runTasks(platform.service.world);
  const [{ id, answer }] = stored.questions as [(typeof stored.questions)[number]];
  await calls.member(`PUT ${C}/attempts/${run.id}/answers/${id}`, { choice: answer });
  expect((await calls.member(`POST ${C}/attempts/${run.id}/submit`)).score).toBe(1);
  expect(stored.attempts.at(-1)!.submittedAt).toBe(end);
});

test('what a phone could not send does not go over what its owner has answered on a tablet since', async () => {
  const phone = calls.member;
  // A second sign-in of the same person. The service has to tell the two callers apart, since an
  // old answer is treated differently depending on which of them sent the one before.
  const tablet = await callerAs(platform.url, 'member');
  const run = await phone(`POST ${test1('speed')}/attempts`);
  const [{ id }] = run.questions;
  const answer = `PUT ${C}/attempts/${run.id}/answers/${id}`;
  // Reads by starting the test again, which hands back the open attempt, so asking for the choice
  // changes nothing.
  const choiceNow = async () => (await tablet(`POST ${test1('speed')}/attempts`)).questions[0].choice;
  await tablet(answer, { choice: 2, markedForReview: false });
  // agoMs says how long before sending the answer was given. This one is a minute old while the
  // tablet answered just now, so 2 stays. The tablet's own late answer does replace its earlier
  // one and gives 3, and the phone's fresh answer with agoMs 0 then wins with 0.
  await phone(answer, { choice: 1, markedForReview: false, agoMs: 60_000 });
  expect(await choiceNow()).toBe(2);
  // Its own last answer may have been on its way for long.
  await tablet(answer, { choice: 3, markedForReview: false, agoMs: 60_000 });
  expect(await choiceNow()).toBe(3);
  await phone(answer, { choice: 0, markedForReview: false, agoMs: 0 });
  expect(await choiceNow()).toBe(0);
});

// The limit for late answers lies somewhere between the two rows: 30 minutes after the end the
// answer still counts, after 90 it does not. The middle column serves the title alone, hence the
// unused parameter.
test.each([
  [30, 'was handed in by itself', 1],
  [90, 'ended too long ago', 0],
])('an answer without a network, %i minutes late: its test %s', async (minutes, _, score) => {
  const run = await calls.member(`POST ${test1('speed')}/attempts`);
  const stored = testsOf(communityBy(platform.service.world, chalkId)).find(({ id }) =>
    test1('speed').endsWith(id),
  )!;
  stored.attempts.at(-1)!.endsAt = new Date(Date.now() - minutes * 60_000).toISOString();
  runTasks(platform.service.world);
  const [{ id, answer }] = stored.questions as [(typeof stored.questions)[number]];
  const send = () => calls.member(`PUT ${C}/attempts/${run.id}/answers/${id}`, { choice: answer });
  // The answer has to be sent before the result is read. Reading the result shows the right
  // answers, and from then on the very same request is refused, also in the row where it was
  // accepted the first time.
  await send();
  expect(await calls.member(`GET ${C}/attempts/${run.id}`)).toMatchObject({ state: 'submitted', score });
  // By now the right answers have been read.
  expect(await send()).toMatchObject({ code: 'attempt.submitted' });
});

test('practice comes to every question of a long test', async () => {
  const body = { only: 'all', timed: false, revealEach: false };
  const seen = new Set<string>();
  // Takes one practice round and answers each question in it with the first option, right or not.
  // The ids go into a set shared by both rounds, which shows how many different questions have
  // come up.
  const practise = async () => {
    const { id, questions } = await calls.member(`POST ${test1('fractions')}/practice`, body);
    for (const question of questions) {
      seen.add(question.id);
      await calls.member(`PUT ${C}/attempts/${id}/answers/${question.id}`, { choice: 0 });
    }
    return questions.length;
  };
  // Array items are evaluated in order, so seen.size is read after the round has finished. A round
  // holds 30 questions. The second one has to bring the 5 that were left out and fills up with 25
  // known ones, which makes 35 seen.
  expect([await practise(), seen.size]).toEqual([30, 30]);
  expect([await practise(), seen.size]).toEqual([30, 35]);
});

test('whoever got the questions mixed reads their numbers as the teacher does', async () => {
  await calls.creator(`PATCH ${test1('speed')}`, { shuffle: true });
  const run = await calls.member(`POST ${test1('speed')}/attempts`);
  const { questions } = await calls.creator(`GET ${test1('speed')}/questions`);
  const idsOf = (list: { id: string }[]) => list.map(({ id }) => id);
  // The taker gets another order than the teacher, but the review after handing in is back in the
  // teacher's order. Its numbers start at 1, so the last one equals the count of questions.
  expect(idsOf(run.questions)).not.toEqual(idsOf(questions));
  const { review } = await calls.member(`POST ${C}/attempts/${run.id}/submit`);
  expect(idsOf(review)).toEqual(idsOf(questions));
  expect(review.at(-1).number).toBe(questions.length);
});

// The first test belongs to a series that the member has not bought. The second refuses a new
// attempt with a code of its own, although practice on it works in the test above.
test.each([
  ['mock-1', 'tests.locked'],
  ['fractions', 'tests.closed'],
])('the test "%s" refuses with %s', async (key, code) => {
  expect(await calls.member(`POST ${test1(key)}/attempts`)).toMatchObject({ code });
});

/** A workbook with one sheet, packed as spreadsheets pack theirs. */
function workbook(sheet: string, styles = '') {
  const files = Object.entries({ 'xl/worksheets/sheet1.xml': sheet, 'xl/styles.xml': styles });
  const packed: Buffer[] = [];
  const entries: Buffer[] = [];
  for (const [path, text] of files) {
    const name = Buffer.from(path);
    const data = deflateRawSync(Buffer.from(text));
    // A new buffer is filled with zeros, so just the signature and the length of the name are set
    // in this local header. Compression method and packed size are written in the directory entry
    // below, and a reader has to take them from there.
    const head = Buffer.alloc(30);
    head.writeUInt32LE(0x04034b50, 0);
    head.writeUInt16LE(name.length, 26);
    const entry = Buffer.alloc(46);
    entry.writeUInt32LE(0x02014b50, 0);
    entry.writeUInt16LE(8, 10);
    entry.writeUInt32LE(data.length, 20);
    entry.writeUInt16LE(name.length, 28);
    // The offset must be taken before this file is pushed, as it is the place where its own header
    // will begin. The first file starts at 0; the second at 30 for the header, 24 for the name of
    // the first, plus the packed length of its data.
    entry.writeUInt32LE(Buffer.concat(packed).length, 42);
    packed.push(head, name, data);
    entries.push(entry, name);
  }
  const end = Buffer.alloc(22);
  end.writeUInt32LE(0x06054b50, 0);
  end.writeUInt16LE(files.length, 10);
  // The directory follows directly after the packed files, so their total length is where it
  // starts. Changing the order of the parts in the concat below would make this offset wrong.
  end.writeUInt32LE(Buffer.concat(packed).length, 16);
  return Buffer.concat([...packed, ...entries, end]).toString('base64');
}
/**
 * There are letters for eight columns; a ninth text would get a broken cell reference. The texts
 * go into the XML unescaped, so a caller has to write &lt; where the sheet shows a smaller-than
 * sign.
 */
const cells = (row: number, texts: string[]) =>
  `<row r="${row}">${texts.map((text, at) => `<c r="${'ABCDEFGH'[at]}${row}" t="inlineStr"><is><t>${text}</t></is></c>`).join('')}</row>`;

test('a workbook is read as its sheet shows it: powers, decimals, percent, days, true or false', async () => {
  const raised = '<r><rPr><vertAlign val="superscript"/><sz val="11"/></rPr><t>-5</t></r>';
  const body = `<c r="A2" t="inlineStr"><is><r><t>What is 2</t></r>${raised}<r><rPr><b/></rPr><t>?</t></r></is></c>`;
  // Each of these strings is the rest of a cell tag after its reference, which the template at the
  // end adds. The number s is the position in the cellXfs list below, so s="1" means the second
  // format there. This value is used twice: as option B and as the answer.
  const seven = 's="1"><v>7.0000000000000007E-2</v>';
  // The same day number under two formats must give two different options: style 2 shows 15 Aug,
  // style 3 shows 15 Aug 1947.
  const days = [2, 3].map((style) => `s="${style}"><v>17394</v>`);
  const row = ['><v>2.2999999999999998</v>', seven, 't="b"><v>1</v>', ...days, 's="4"><v>30</v>', seven];
  const heads = cells(1, ['Question', 'A', 'B', 'C', 'D', 'E', 'F', 'Answer']);
  const sheet = `${heads}<row r="2">${body}${row.map((cell, at) => `<c r="${'BCDEFGH'[at]}2" ${cell}</c>`).join('')}</row>`;
  const own =
    '<numFmt numFmtId="164" formatCode="[$-409]d\\-mmm\\-yyyy;@"/><numFmt numFmtId="165" formatCode="0&quot; days&quot;"/>';
  // The order decides which style number a format gets: 0, 1, 2, 3 and 4 stand for the ids 0, 9,
  // 16, 164 and 165. The last format has the word days in quotes, whose letters must not turn the
  // 30 into a date; it is read as plain 30.
  const used = [0, 9, 16, 164, 165].map((id) => `<xf numFmtId="${id}" fontId="0"/>`);
  const styles = `${own}<cellXfs>${used.join('')}</cellXfs>`;
  const draft = test1('circles');
  const sent = { xlsxBase64: workbook(sheet, styles), hasHeader: true, dryRun: false };
  // The answer column shows 7%, like the option at index 1, so the answer is matched by what the
  // cells show and not by their raw numbers. Imported questions go to the end of the list, which
  // is why the last one is checked.
  expect(await calls.creator(`POST ${draft}/questions/import`, sent)).toMatchObject({ added: 1, errors: [] });
  expect((await calls.creator(`GET ${draft}/questions`)).questions.at(-1)).toMatchObject({
    body: 'What is 2⁻⁵?',
    options: ['2.3', '7%', 'TRUE', '15 Aug', '15 Aug 1947', '30'],
    answer: 1,
  });
});

test('a series costs what its product costs, and adds up everybody’s first scores', async () => {
  const mocks = demoId('market product chalk bank-mocks');
  const { world } = platform.service;
  const community = communityBy(world, chalkId);
  // A price of 0 opens the series without any purchase. The attempt on mock-1 further down depends
  // on this, since the member has not bought the series.
  productsOf(community).find(({ id }) => id === mocks)!.pricePaise = 0;
  const { series } = await calls.member(`GET ${C}/test-series`);
  expect(series).toMatchObject([{ productId: mocks, pricePaise: 0, locked: false }]);

  const mock = testsOf(community).find(({ id }) => id === demoId('test chalk mock-1'))!;
  const run = await calls.member(`POST ${test1('mock-1')}/attempts`);
  const [first] = run.questions;
  const { answer } = mock.questions.find(({ id }) => id === first.id)!;
  await calls.member(`PUT ${C}/attempts/${run.id}/answers/${first.id}`, { choice: answer });
  await calls.member(`POST ${C}/attempts/${run.id}/submit`);
  const ranks = await calls.creator(`GET ${C}/test-series/${mocks}/ranks`);
  // toMatchObject also compares the length of an array, so this proves that the member's row is
  // the sole one. One right answer in one test of the series makes a total of 1.
  expect(ranks.rows).toMatchObject([{ rank: 1, score: 1 }]);
});

test('where a group hides names, its tests do, too, though another group shows them, and old ranks keep that', async () => {
  const community = communityBy(platform.service.world, chalkId);
  // The quiz needs an attempt by somebody other than the member, because the helper below leaves
  // out the member's own row. With nobody else in the ranks, both lists would be empty and could
  // not differ.
  const { id, groupId } = testsOf(community).find(
    ({ kind, attempts }) =>
      kind === 'daily_quiz' && attempts.some(({ personId: who }) => who !== personId('arjun')),
  )!;
  const group = community.groups.find((each) => each.id === groupId)!;
  const others = async () =>
    (await calls.member(`GET ${C}/tests/${id}/ranks`)).rows
      .filter(({ isMe }: RankRow) => !isMe)
      .map(({ alias }: RankRow) => alias);
  // All groups show names at first. Then names are hidden just in the group of this quiz, so the
  // aliases must come from that group's setting, whatever the others say.
  for (const each of community.groups) each.settings.hiddenIdentities = false;
  const names = await others();
  group.settings.hiddenIdentities = true;
  const aliases = await others();
  expect(aliases).not.toEqual(names);
  // Hiding is turned off again through the API, and the ranks still show the same aliases: results
  // from the time of hidden names are not uncovered later.
  await calls.creator(`PATCH ${C}/groups/${group.id}`, { settings: { hiddenIdentities: false } });
  expect(await others()).toEqual(aliases);
});

test('who can read the answers has a score and no rank, and takes nobody’s', async () => {
  const handIn = async (who: 'creator' | 'member') => {
    const { id } = await calls[who](`POST ${test1('speed')}/attempts`);
    return calls[who](`POST ${C}/attempts/${id}/submit`);
  };
  // The creator hands in first and is counted neither here nor afterwards: rankedOf is 2, and the
  // member then becomes the third of 3. If the creator took a place, the member would see 4.
  expect(await handIn('creator')).toMatchObject({ score: 0, rank: null, rankedOf: 2 });
  expect(await handIn('member')).toMatchObject({ score: 0, rank: 3, rankedOf: 3 });
  const { rows, me } = await calls.creator(`GET ${test1('speed')}/ranks`);
  expect([rows.length, me]).toEqual([3, null]);
});

test('whoever joins the team keeps the rank that they had won before', async () => {
  const community = communityBy(platform.service.world, chalkId);
  const before = (await calls.creator(`GET ${test1('fractions')}/ranks`)).rows;
  expect(before).toHaveLength(3);
  // The time of joining comes after the member's attempt on this test, so the rank won before
  // stays. The copy of the first team entry supplies the remaining fields, and the ranks must be
  // exactly what they were.
  const since = new Date().toISOString();
  community.team.push({ ...community.team[0]!, personId: personId('arjun'), since });
  expect((await calls.member(`GET ${test1('fractions')}/ranks`)).me).toMatchObject({ rank: 2, score: 28.75 });
  expect((await calls.creator(`GET ${test1('fractions')}/ranks`)).rows).toEqual(before);
  community.team.pop();
});

test('a helper who has bought a test takes it like anybody else, unless they run the classes', async () => {
  const community = communityBy(platform.service.world, chalkId);
  const mocks = demoId('market product chalk bank-mocks');
  const me = personId('arjun');
  // Spreading makes a new team entry, so the later changes to since and permissions through at(-1)
  // do not touch the first one. With this permission and no purchase the member counts as staff:
  // asTaker is absent and all 35 questions can be read.
  community.team.push({ ...community.team[0]!, personId: me, permissions: ['moderation.review'] });
  expect((await calls.member(`GET ${test1('mock-1')}`)).asTaker).toBeUndefined();
  expect((await calls.member(`GET ${test1('mock-1')}/questions`)).questions).toHaveLength(35);

  const bought = { personId: me, boughtAt: new Date().toISOString() };
  soldProduct(community, mocks).buyers.push(bought);
  expect(await calls.member(`GET ${test1('mock-1')}`)).toMatchObject({
    asTaker: { ranked: false },
    locked: false,
  });
  expect(await calls.member(`GET ${test1('mock-1')}/questions`)).toMatchObject({ code: 'staff.not_allowed' });
  // As a buyer the helper may not put a test of their own into the series either, which is refused
  // as invalid input and not as a missing permission.
  const own = { title: 'Mock 3', publish: false, seriesProductId: mocks };
  expect(await calls.member(`POST ${C}/tests`, own)).toMatchObject({ code: 'validation.failed' });
  const { id } = await calls.member(`POST ${test1('mock-1')}/attempts`);
  // She could read it before she bought it.
  expect(await calls.member(`POST ${C}/attempts/${id}/submit`)).toMatchObject({ rank: null, rankedOf: 0 });
  // Moving the start on the team to a time after the attempt turns the same result into a ranked
  // one, 1 of 1. The rank therefore follows from comparing the times when it is read and is not
  // fixed at submission.
  community.team.at(-1)!.since = new Date().toISOString();
  expect(await calls.member(`GET ${C}/attempts/${id}`)).toMatchObject({ rank: 1, rankedOf: 1 });

  // The permission to run courses outweighs the purchase: the helper is no longer a taker and can
  // read the questions again.
  community.team.at(-1)!.permissions = ['courses.manage'];
  expect((await calls.member(`GET ${test1('mock-1')}`)).asTaker).toBeUndefined();
  expect((await calls.member(`GET ${test1('mock-1')}/questions`)).questions).toHaveLength(35);
});

test('whoever is out of the group of a test finds their result, and nobody else’s', async () => {
  const run = await calls.member(`POST ${test1('speed')}/attempts`);
  await calls.member(`POST ${C}/attempts/${run.id}/submit`);
  const community = communityBy(platform.service.world, chalkId);
  // Takes a group without the member and makes it private, then moves the published tests of kind
  // series into it. The list may afterwards hold just the two tests that the member has an attempt
  // on; the ranks, which show other people, answer as if the test did not exist.
  const group = community.groups.find(({ members }) =>
    members.every(({ personId: id }) => id !== personId('arjun')),
  )!;
  Object.assign(group, { type: 'private' });
  const stored = testsOf(community).filter(({ publishedAt, kind }) => publishedAt && kind === 'series');
  for (const test of stored) test.groupId = group.id;
  const { tests } = await calls.member(`GET ${C}/tests`);
  const found: Test[] = tests.filter(({ kind }: Test) => kind === 'series');
  expect(found.map(({ title, attempted }) => [title, attempted])).toEqual([
    ['Speed maths in twenty minutes', true],
    ['Fractions and decimals', true],
  ]);
  expect(found[0]!.lastAttemptId).toBe(run.id);
  expect(await calls.member(`GET ${C}/attempts/${run.id}`)).toMatchObject({ state: 'submitted' });
  expect(await calls.member(`GET ${test1('speed')}/ranks`)).toMatchObject({ code: 'test.not_found' });
});

test('a series stays open to its buyer after a ban, and nothing else does', async () => {
  const community = communityBy(platform.service.world, chalkId);
  const mocks = demoId('market product chalk bank-mocks');
  membershipOf(community, personId('arjun'))!.status = 'banned';
  const shut = { code: 'membership.required' };
  for (const path of [`${C}/tests`, `${C}/test-series`, test1('mock-1')])
    expect(await calls.member(`GET ${path}`)).toMatchObject(shut);

  soldProduct(community, mocks).buyers.push({
    personId: personId('arjun'),
    boughtAt: new Date().toISOString(),
  });
  const { tests } = await calls.member(`GET ${C}/tests`);
  // Comparing sets shows two things at once: at least one test is listed, and none belongs to
  // another series or to no series.
  expect(new Set(tests.map(({ seriesProductId }: Test) => seriesProductId))).toEqual(new Set([mocks]));
  expect((await calls.member(`GET ${C}/test-series`)).series).toMatchObject([
    { productId: mocks, locked: false },
  ]);
  const { id } = await calls.member(`POST ${test1('mock-1')}/attempts`);
  expect(await calls.member(`POST ${C}/attempts/${id}/submit`)).toMatchObject({ state: 'submitted' });
  expect(await calls.member(`GET ${C}/test-series/${mocks}/ranks`)).toMatchObject({ me: { rank: 1 } });
  expect(await calls.member(`POST ${test1('speed')}/attempts`)).toMatchObject(shut);
});

test('questions are read from both kinds of files; bad rows are named and nothing is stored before a yes', async () => {
  const draft = test1('circles');
  const before = (await calls.creator(`GET ${draft}/questions`)).questions.length;
  const read = (sheet: object, dryRun: boolean) =>
    calls.creator(`POST ${draft}/questions/import`, { ...sheet, hasHeader: true, dryRun });
  // Rows are counted as in the file, with the heading as row 1. Row 2 is good. Row 3 has no
  // question, row 4 names option C but has two options, and row 5 has an option of 501 characters.
  // Of the last two headings, the Hindi one supplies the subject, so Maths is stored there and not
  // Minus.
  const csv = [
    'Question,A,B,Answer,Why,Topic,विषय',
    '"2 - 7?",-5,5,A,Seven is more,Minus,Maths',
    ',1,2,A',
    '"1, 2 or 3?",1,2,C',
    `Long?,1,${'x'.repeat(501)},A`,
  ].join('\n');
  const found = { added: 1, errors: [{ row: 3 }, { row: 4 }, { row: 5 }] };
  // The dry run reports the same count and the same bad rows as the real import, but the number of
  // stored questions stays as it was. The real import then stores the good row in spite of the
  // three bad ones.
  expect(await read({ csv }, true)).toMatchObject(found);
  expect((await calls.creator(`GET ${draft}/questions`)).questions).toHaveLength(before);
  expect(await read({ csv }, false)).toMatchObject(found);
  expect((await calls.creator(`GET ${draft}/questions`)).questions.at(-1)).toMatchObject({
    explanation: 'Seven is more',
    subject: 'Maths',
  });
  const sheet = `<sheetData>${cells(1, ['Question', 'A', 'B', 'Answer'])}${cells(2, ['3 &lt; 4?', 'yes', 'no', 'yes'])}</sheetData>`;
  expect(await read({ xlsxBase64: workbook(sheet) }, false)).toMatchObject({ added: 1, errors: [] });
  expect((await calls.creator(`GET ${draft}/questions`)).questions.at(-1)).toMatchObject({
    body: '3 < 4?',
    answer: 0,
  });
  // Content that cannot be opened as a workbook fails as a whole with its own code, not with a
  // list of rows.
  expect(await read({ xlsxBase64: 'bm8gemlw' }, true)).toMatchObject({ code: 'tests.sheet_unreadable' });
});

test('the letter of the right answer in a file is that of its column, also where another option reads like it', async () => {
  // In the first row the answer D means the fourth column, index 3, although the first option also
  // reads D. In the second row h is no column letter of the four, so it is matched with the text
  // H, regardless of case, and gives 3 again.
  const csv = 'Question,A,B,C,D,Answer\nWho sits next to F?,D,E,A,B,D\nWho sits next to G?,D,E,A,H,h';
  const sent = { csv, hasHeader: true, dryRun: false };
  await calls.creator(`POST ${test1('circles')}/questions/import`, sent);
  const { questions } = await calls.creator(`GET ${test1('circles')}/questions`);
  expect(questions.slice(-2).map(({ answer }: { answer: number }) => answer)).toEqual([3, 3]);
});

// A lone row can be ambiguous, so the answer column has to be understood as a whole. For "2 + 1?"
// with 2, 3 and 4, the answer 2 is a position under "numbers", because Pune and Delhi leave no
// other reading, while 3 is a text under "texts", next to an answer of 10. Under "words" the A is
// the option that reads A, not the first column. One answer given as a word does not turn a column
// of numbers into texts.
test.each([
  [
    'numbers',
    'Question,Option 1,Option 2,Option 3,Correct option\n2 + 1?,2,3,4,2\nCapital?,Pune,Delhi,Goa,2',
  ],
  ['texts', 'Question,Option 1,Option 2,Option 3,Correct answer\n2 + 1?,2,3,4,3\n5 + 5?,9,10,11,10'],
  ['Hindi', 'प्रश्न,विकल्प क,विकल्प ख,विकल्प ग,सही उत्तर\nराजधानी?,पुणे,दिल्ली,गोवा,(ख)\n2 + 1?,2,3,4,विकल्प ख'],
  ['Hindi digits', 'प्रश्न,विकल्प १,विकल्प २,विकल्प ३,उत्तर\nराजधानी?,पुणे,दिल्ली,गोवा,२\n2 + 1?,2,3,4,(२)'],
  [
    'words',
    'Question,A,B,C,D,Answer\nCapital?,Pune,Delhi,Goa,Agra,Delhi\nRed?,Ink,Blood,Tea,Milk,Blood\nWho sits next to F?,D,A,E,B,A',
  ],
  [
    'numbers but one',
    'Question,A,B,C,Answer\nCapital?,Pune,Delhi,Goa,2\nRed?,Ink,Blood,Tea,Blood\n2 + 1?,2,3,4,2',
  ],
])(
  'a file of questions is read as its teacher writes it: the second option is right in %s',
  async (_, csv) => {
    const sent = { csv, hasHeader: true, dryRun: false };
    const found = await calls.creator(`POST ${test1('circles')}/questions/import`, sent);
    expect(found).toEqual({ added: csv.split('\n').length - 1, errors: [] });
    const { questions } = await calls.creator(`GET ${test1('circles')}/questions`);
    // The new questions are the last ones in the draft, so the count that the import returned cuts
    // them out. The set then has to hold nothing but index 1.
    const added = questions.slice(-found.added).map(({ answer }: { answer: number }) => answer);
    expect(new Set(added)).toEqual(new Set([1]));
  },
);

test('a wrong question is corrected after the test: marks are counted again, and whoever has others hears of it', async () => {
  const asked = (answer: number) => ({ body: 'Half of 9?', options: ['4', '4.5', '5'], answer });
  const { id } = await calls.creator(`POST ${C}/tests`, { title: 'Halves', publish: false });
  const path = `${C}/tests/${id}`;
  const { questions } = await calls.creator(`POST ${path}/questions`, { questions: [asked(0), asked(2)] });
  const [first, second] = questions.map((question: { id: string }) => `${path}/questions/${question.id}`);
  // Deleting works while the test is still a draft. It leaves one question, which is needed for
  // the refusal further down, where the last question of a test cannot be deleted.
  await calls.creator(`DELETE ${second}`);
  await calls.creator(`PATCH ${path}`, { published: true });
  const attempt = await calls.member(`POST ${path}/attempts`);
  expect(attempt.questions).toHaveLength(1);
  // She has not handed it in, and is asked what stands there now.
  expect(await calls.creator(`GET ${path}`)).toMatchObject({ isTaken: true, rankedAttempts: 0 });
  await calls.creator(`PUT ${first}`, { ...asked(0), body: 'What is half of 9?' });
  expect((await calls.member(`POST ${path}/attempts`)).questions[0].body).toBe('What is half of 9?');
  // Choice 1 is 4.5, while the stored answer is still 0, so the score starts at 0. It becomes 1
  // when the teacher corrects the answer to index 1.
  await calls.member(`PUT ${C}/attempts/${attempt.id}/answers/${attempt.questions[0].id}`, { choice: 1 });
  expect((await calls.member(`POST ${C}/attempts/${attempt.id}/submit`)).score).toBe(0);

  expect(await calls.creator(`DELETE ${first}`)).toMatchObject({ code: 'tests.empty' });
  // Taking away an option is refused once the test has been taken, since an attempt may point to
  // it. Changing the words or the right answer stays possible.
  expect(await calls.creator(`PUT ${first}`, { ...asked(1), options: ['4', '4.5'] })).toMatchObject({
    code: 'tests.in_use',
  });
  expect(await calls.member(`PUT ${first}`, asked(1))).toMatchObject({ code: 'staff.not_allowed' });
  await calls.creator(`PUT ${first}`, asked(1));
  expect((await calls.member(`GET ${C}/attempts/${attempt.id}`)).score).toBe(1);
  const { notifications } = await calls.member('GET /v1/me/notifications');
  // The newest notification comes first. The second one stems from the change of wording while the
  // attempt was still open: then there were no marks to tell, so it asks to read the question
  // again.
  expect(notifications.slice(0, 2).map(({ body }: { body: string }) => body)).toEqual([
    'A question was corrected. Your marks are now 1',
    'Question 1 was corrected. Read it again',
  ]);

  // Her answer goes along with its words.
  await calls.creator(`PUT ${first}`, { ...asked(0), options: ['4.5', '5', '4'] });
  // The chosen 4.5 has moved from index 1 to index 0 in the new order. The stored choice follows
  // the text to 0, which is now the right answer, so the score stays 1.
  const { score: same, review } = await calls.member(`GET ${C}/attempts/${attempt.id}`);
  expect([same, review[0].choice]).toEqual([1, 0]);

  const marking = { correct: 4, wrong: -1, skipped: 0 };
  // The same marking is sent twice to show that marks are counted anew from the answers and not
  // added to: one right answer gives 4 after both requests.
  for (const sent of [marking, marking]) await calls.creator(`PATCH ${path}`, { marking: sent });
  const { score, rank } = await calls.member(`GET ${C}/attempts/${attempt.id}`);
  expect([score, rank]).toEqual([4, 1]);
});

// Options 0 and 2 both read 20, so either choice counts as right. In the first row option 2
// becomes 25, and whoever chose it moves to the 20 at index 0. In the second row option 0 itself
// becomes 22 and remains the answer, so its choice stays at 0 and does not follow the 20 to index
// 2.
test.each([
  ['wrong', 2, ['20', '18', '25']],
  ['right', 0, ['22', '18', '20']],
])('an answer typed twice has its marks, also once the %s one is corrected', async (_, choice, corrected) => {
  const { id } = await calls.creator(`POST ${C}/tests`, { title: 'Angles', publish: false });
  const path = `${C}/tests/${id}`;
  const asked = (...options: string[]) => ({ body: '2x + 3x + 4x = 180. x?', options, answer: 0 });
  const { questions } = await calls.creator(`POST ${path}/questions`, {
    questions: [asked('20', '18', '20')],
  });
  await calls.creator(`PATCH ${path}`, { published: true });
  const run = await calls.member(`POST ${path}/attempts`);
  await calls.member(`PUT ${C}/attempts/${run.id}/answers/${questions[0].id}`, { choice });
  await calls.member(`POST ${C}/attempts/${run.id}/submit`);
  const result = async () => {
    const { score, subjects, review } = await calls.member(`GET ${C}/attempts/${run.id}`);
    return [score, subjects[0].correct, review[0].correct, review[0].choice, review[0].answer];
  };
  // The review names the chosen one of the two equal options as the answer, so nobody sees a right
  // choice next to a different right index.
  expect(await result()).toEqual([1, 1, true, choice, choice]);
  await calls.creator(`PUT ${path}/questions/${questions[0].id}`, asked(...corrected));
  expect(await result()).toEqual([1, 1, true, 0, 0]);
});

test('a question without a right answer is taken out after the test, and costs nobody marks', async () => {
  const { id } = await calls.creator(`POST ${C}/tests`, {
    title: 'Sums',
    publish: false,
    marking: { correct: 2, wrong: -0.66, skipped: 0 },
  });
  const path = `${C}/tests/${id}`;
  const asked = (answer: number) => ({ body: '2 + 2?', options: ['3', '4'], answer });
  const { questions } = await calls.creator(`POST ${path}/questions`, { questions: [asked(0), asked(1)] });
  await calls.creator(`PATCH ${path}`, { published: true });
  const run = await calls.member(`POST ${path}/attempts`);
  for (const question of questions)
    await calls.member(`PUT ${C}/attempts/${run.id}/answers/${question.id}`, { choice: 1 });
  // The first question is answered wrongly and the second rightly: 2 - 0.66 gives 1.34. toBe
  // compares exactly, so a remainder from floating-point sums would fail here. Without the first
  // question its deduction goes too, which leaves 2.
  expect((await calls.member(`POST ${C}/attempts/${run.id}/submit`)).score).toBe(1.34);
  await calls.creator(`DELETE ${path}/questions/${questions[0].id}`);
  const { score, review } = await calls.member(`GET ${C}/attempts/${run.id}`);
  expect([score, review.length]).toEqual([2, 1]);
  const [{ body }] = (await calls.member('GET /v1/me/notifications')).notifications;
  expect(body).toBe('A question was taken out. Your marks are now 2');
});

test('answers that are held back are not told in a practice either; another try does not begin by itself', async () => {
  const question = { body: '2 + 2?', options: ['3', '4'], answer: 1 };
  const { id } = await calls.creator(`POST ${C}/tests`, {
    title: 'Sums',
    publish: false,
    showAnswers: 'never',
  });
  const path = `${C}/tests/${id}`;
  await calls.creator(`POST ${path}/questions`, { questions: [question] });
  await calls.creator(`PATCH ${path}`, { published: true });
  const first = await calls.member(`POST ${path}/attempts`);
  testsOf(communityBy(platform.service.world, demoId('community chalk'))).find(
    (test) => test.id === id,
  )!.attempts[0]!.endsAt = new Date().toISOString();
  // The time has run out but nothing was handed in yet, so the same attempt comes back and no
  // second one is begun.
  expect((await calls.member(`POST ${path}/attempts`)).id).toBe(first.id);
  await calls.member(`POST ${C}/attempts/${first.id}/submit`);

  const practice = await calls.member(`POST ${path}/practice`, {
    only: 'all',
    timed: false,
    revealEach: true,
  });
  const [{ id: questionId }] = practice.questions;
  const answer = `PUT ${C}/attempts/${practice.id}/answers/${questionId}`;
  // revealEach was asked for, but the test's own setting holds the answers back, so the reply to
  // an answer is empty and the result has no review.
  expect(await calls.member(answer, { choice: 0 })).toEqual({});
  const result = await calls.member(`POST ${C}/attempts/${practice.id}/submit`);
  expect([result.score, result.review]).toEqual([0, undefined]);
  // The setting is looked up when a result is read: once it allows answers after submission, the
  // practice that was finished earlier shows its review too.
  await calls.creator(`PATCH ${path}`, { showAnswers: 'after_submit' });
  expect((await calls.member(`GET ${C}/attempts/${practice.id}`)).review).toHaveLength(1);
});

test('a test that was bought with its series stays with its buyers when it is put elsewhere', async () => {
  const mocks = demoId('market product chalk bank-mocks');
  const buyer = { personId: personId('arjun'), boughtAt: new Date().toISOString() };
  // buyers is the live list of the stored product, so pushing to it is the purchase, and taking
  // the same object out later undoes it.
  const { buyers } = soldProduct(communityBy(platform.service.world, chalkId), mocks);
  buyers.push(buyer);
  const next = { name: 'Next year', pricePaise: 50_000, publish: false };
  const other = await calls.creator(`POST ${C}/test-series`, next);
  // Collects the ids of the tests that the member sees under the bought series. Comparing this
  // list before and after each move shows that the test has not left it.
  const inMocks = async () => {
    const { series } = await calls.member(`GET ${C}/test-series`);
    return series.find(({ productId }: TestSeries) => productId === mocks).tests.map(({ id }: Test) => id);
  };
  const before = await inMocks();
  await calls.creator(`PATCH ${test1('mock-1')}`, { published: false });
  // The first place is a series that is not published, the second is a group without any series.
  // In both cases the purchase has to keep the test open and listed where it was bought.
  for (const place of [
    { seriesProductId: other.productId, published: true },
    { seriesProductId: null, groupId: demoId('group chalk board') },
  ]) {
    await calls.creator(`PATCH ${test1('mock-1')}`, place);
    expect(await calls.member(`GET ${test1('mock-1')}`)).toMatchObject({ locked: false });
    // It is found where it was paid for: nobody sees a series that is still written.
    expect(await inMocks()).toEqual(before);
  }
  await calls.creator(`PATCH ${test1('mock-1')}`, { seriesProductId: other.productId, groupId: null });
  // With the purchase gone and the test in the other series, which has a price, it is locked. This
  // shows that the access above came from the purchase alone.
  buyers.splice(buyers.indexOf(buyer), 1);
  expect(await calls.member(`GET ${test1('mock-1')}`)).toMatchObject({ locked: true });
});
