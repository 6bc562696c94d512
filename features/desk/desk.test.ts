/*
 * Checks the plain functions behind the desk without rendering a screen or calling a server: lane
 * lookup and chip labels, reason texts, matching of held posts, time left for appeals, and the
 * drafts of rules and replies. Small builders make posts and rules that carry just the fields the
 * functions read, with casts filling the gap to the full types. The rule tests follow one path:
 * saved rules become drafts, the drafts are edited as text, and the edits are turned back into
 * rules without losing what the text field could not show.
 */
import type { SupportTicket } from '@/contract/help';
import type { EvidenceHit, HeldItem, ModerationRule } from '@/contract/moderation';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import { withRules } from '@/features/moderation/rules/ruleSet';
import { held as words } from '@/strings/en/manageTab/held';
import { modq } from '@/strings/en/modq';

import { timeLeft } from './appeals/timeLeft';
import { alikeOf, hitKindOf, maskedPhone } from './held/alike';
import { moderationLanes, tabFromParam } from './lanes';
import { withBegun, withoutSent } from './requests/replyDrafts';
import { draftsOf, draftsOnTopOf, ruleConfigOf, ruleLines, rulesFrom } from './rules/ruleDrafts';

// "orders" and "access" are other names for the help and requests lanes. "Queue" fails because
// case counts, and "toString" because only the table's own keys are accepted, not what each object
// inherits.
test('the address names a lane, letter by letter', () =>
  expect(['orders', 'access', 'Queue', 'toString', undefined].map(tabFromParam)).toEqual([
    'help',
    'requests',
    null,
    null,
    null,
  ]));

// A count of 0 and a missing count both leave the bare name, as for held and reports here.
test('chips tell how many wait', () => {
  const names = { held: 'Held', appeals: 'Appeals', reports: 'Reports', requests: 'Joins' };
  const labels = (off?: object) =>
    moderationLanes(names, { held: 0, appeals: 2, requests: 5 }, off).map(({ label }) => label);
  expect(labels()).toEqual(['Held', 'Appeals 2', 'Reports', 'Joins 5']);
  expect(labels({ reports: true })).toEqual(['Held', 'Appeals 2', 'Joins 5']);
});

test.each([
  ['contains phone_number, bingo', 'Has a phone number, bingo'],
  ['Contains a link', 'Contains a link'],
  ['3 strikes in 90 days', '3 strikes'],
  ['Looks like an attempt to sell', 'Looks like a scam'],
  ['Automatic check unavailable', 'The automatic check was down'],
  [null, ''],
])('the reason "%s" reads "%s"', (reason, text) => expect(decisionReasonText(reason, modq)).toBe(text));

/**
 * Hits are typed as unknown so that malformed ones can be passed in. Without a message, the words
 * of a post can come from a hit's own match alone.
 */
function post(id: string, ...hits: unknown[]): HeldItem {
  const decision = { id, evidence: { hits } } as HeldItem['decision'];
  return { decision, message: null, member: null };
}
/**
 * The default start of 2 puts the phone number before the link at 10, although it is listed later.
 */
const phone = (match: string, start = 2): EvidenceHit => ({ kind: 'phone_number', start, end: 9, match });

test('posts are alike by what was found first, and share its words only when all have the same', () => {
  // The hits are out of order and one is a bare string: the string is dropped, and sorting by
  // start brings the phone number to the front.
  const one = post('1', { kind: 'link', start: 10, end: 15, match: 'x' }, 'odd', phone('98765 43210'));
  const two = post('2', phone('98765 43210'));
  const three = post('3', phone('98765-43210'));
  // The hit of post 4 has no start and end, so it does not count and the post has no kind.
  expect([one, post('4', { kind: 'link' })].map(hitKindOf)).toEqual(['phone_number', null]);
  expect(alikeOf(one, [one, two])).toEqual({ kind: 'phone_number', others: [two], words: '98•• ••• 210' });
  // Words are compared before masking. The hyphen makes the third number differ from the others,
  // so no shared words are given, though all three would look the same once masked.
  expect(alikeOf(one, [one, two, three]).words).toBeNull();
});

// The mask works on digits alone: +91 98765 43210 has twelve, of which the first two and the last
// three stay. Fewer than seven digits are left as they are.
test.each([
  ['+91 98765 43210', '91•• ••• 210'],
  ['98765', '98765'],
])('the number %s is shown as %s', (text, shown) => expect(maskedPhone(text)).toBe(shown));

test('an appeal has 48 hours', () => {
  const due = Date.parse('2026-12-27T12:00:00Z');
  // Takes the hours that remain, and sets the present that far before the due time; a negative
  // number lies after it.
  const left = (hours: number) => timeLeft('2026-12-27T12:00:00Z', due - hours * 3_600_000);
  // Fifty minutes round up to 1 hour. With 60 hours left the share stops at 1 while the hours are
  // told in full, and past the due time both stop at 0.
  expect([left(5 / 6), left(60), left(-1)]).toEqual([
    { hoursLeft: 1, shareLeft: 1 / 48 },
    { hoursLeft: 60, shareLeft: 1 },
    { hoursLeft: 0, shareLeft: 0 },
  ]);
});

/**
 * The id joins kind and group, so two rules of one kind stay distinct as long as their groups
 * differ.
 */
const rule = (kind: string, config = {}, groupId: string | null = null): ModerationRule => ({
  id: `${kind} ${groupId}`,
  kind,
  groupId,
  action: 'hold',
  enabled: true,
  config,
});

test('a save keeps phrases with a comma, rules of single groups and what a colleague has added', () => {
  const rules = [rule('custom_phrase', { phrases: ['lottery', 'call now, win'] }), rule('link', {}, 'crew')];
  const opened = draftsOf(rules);
  // The field separates phrases by commas, so a phrase that contains one is kept out of the text;
  // otherwise it would come back as two.
  expect(opened.find(({ kind }) => kind === 'custom_phrase')?.phrases).toBe('lottery');
  const typed = opened.map((draft) =>
    draft.kind === 'custom_phrase' ? { ...draft, phrases: ' lottery ,, bet, ' } : draft,
  );
  // Blanks and empty pieces are dropped, and the phrase that the field never showed is added again
  // at the end.
  expect(ruleConfigOf(typed[2]!)).toEqual({ phrases: ['lottery', 'bet', 'call now, win'] });
  // A colleague has added "loan" since the drafts were opened. Only the difference between opened
  // and typed is put on top of this newer state, so "bet" and "loan" both end up in it.
  const now = [rule('custom_phrase', { phrases: ['lottery', 'call now, win', 'loan'] }), rules[1]!];
  const sent = draftsOnTopOf(now, opened, typed);
  expect(sent.find(({ kind }) => kind === 'custom_phrase')?.config?.phrases?.toSorted()).toEqual([
    'bet',
    'call now, win',
    'loan',
    'lottery',
  ]);
  // The rule of the single group must come through a save unchanged.
  const { rules: saved } = withRules({ usingDefaults: false, rules }, rulesFrom(typed));
  expect(saved.filter(({ groupId }) => groupId === 'crew')).toEqual([rules[1]]);
});

test('words may stand in lines, and websites may be pasted as links', () => {
  const typed = { phrases: 'lottery\nfree money', allowDomains: 'https://www.YouTube.com/@us?x=1, a.in' };
  // Both kinds get the same typed text, and each config takes just the field that belongs to its
  // kind.
  const config = (kind: string) =>
    ruleConfigOf({ kind, action: 'hold', enabled: true, threshold: 0.8, ...typed });
  expect(config('custom_phrase')).toEqual({ phrases: ['lottery', 'free money'] });
  expect(config('link')).toEqual({ allowDomains: ['youtube.com', 'a.in'] });
});

test('the summary names the first phrase, and what a rule that is off does', () => {
  // One saved rule still gives three lines: kinds without a rule are listed as off.
  const lines = ruleLines(draftsOf([rule('custom_phrase', { phrases: ['lottery'] })]), words);
  expect(lines.map(({ title, on, meta }) => [title, on, meta])).toEqual([
    ['Phone numbers', false, words.ruleMeans.off],
    ['"lottery"', true, words.ruleMeans.hold],
    ['Links', false, words.ruleMeans.off],
  ]);
});

test('a colleague’s answer takes a request off the list, and nobody’s words with it', () => {
  // The ids serve as creation times too, which makes the first ticket the latest.
  const [waits, begun, untouched] = ['3', '2', '1'].map((id) => ({ id, createdAt: id }) as SupportTicket);
  // The draft with text brings its ticket back to the list; the one that holds just a space does
  // not.
  const drafts = { 2: { ticket: begun!, text: 'On its way' }, 1: { ticket: untouched!, text: ' ' } };
  expect(withBegun([waits!], drafts)).toEqual([waits, begun]);
});

test('a reply that has arrived leaves its field, what was typed meanwhile stays there', () => {
  const sent = { ticket: { id: '2' } as SupportTicket, text: 'On its way' };
  const typed = { 2: { ...sent, text: 'On its way. It comes on Friday.' } };
  expect(withoutSent({ 2: sent }, sent)).toEqual({});
  // The very same object is expected, not an equal copy, since nothing was taken out.
  expect(withoutSent(typed, sent)).toBe(typed);
});
