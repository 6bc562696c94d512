/*
 * Checks which notices a post must show and that each rule ends up with words. One fixed list of
 * notices is run against posts of several kinds, and the wording is tested with rules both known
 * and unknown.
 */
import type { ComplianceNotice } from '@/contract/compliance';
import type { GroupMessage } from '@/contract/groupMessage';
import { stringsFor } from '@/strings/stringsFor';

import { noticesOfPost } from './noticeRules';
import { noticeText, shortNotice } from './useNoticeText';

const notice = (rule: string, more: Partial<ComplianceNotice> = {}): ComplianceNotice => ({
  rule,
  audience: 'members',
  placements: ['post'],
  tone: 'info',
  params: {},
  ...more,
});
const [sebi, skin, ad, job] = [
  'sebi_registration_for_market_notes',
  'dermatologist_for_treatment',
  'ad_label_on_tagged_products',
  'listing_link_required',
];
/**
 * The last two entries repeat known rules for the wrong audience and the wrong place. If either
 * slipped through, its rule would appear twice in a result.
 */
const all = [
  notice(sebi),
  notice(skin),
  notice(ad),
  notice(job),
  notice('a_rule_to_come'),
  notice(skin, { audience: 'creator' }),
  notice(job, { placements: ['composer'] }),
];
const team = { author: { isStaff: true } };

// The expected rules follow the order of `all`, because filtering keeps it. A market note of the
// team lacks the first rule since that kind carries the notice itself, and the tags of a recipe
// are not products.
test.each([
  ['a text of the team', { kind: 'text', ...team }, [sebi, skin]],
  ['a market note of the team', { kind: 'market_note', ...team }, [skin]],
  ['a text of a member', { kind: 'text' }, []],
  ['a look', { kind: 'look' }, [ad]],
  ['a deal with tags', { kind: 'deal', payload: { tags: [] } }, []],
  ['a recipe with tags', { kind: 'recipe', payload: { tags: ['Quick'] } }, []],
  ['a text with a pick', { kind: 'text', payload: { pickId: null } }, [ad]],
  ['a job from a member', { kind: 'job_alert' }, [job]],
  ['a comment of the team', { kind: 'text', parentId: 'p', ...team }, []],
])('%s', (_, post, rules) => {
  // The defaults describe a top-level post by a member; each case overrides only what it is about.
  const whole = { parentId: null, payload: null, author: { isStaff: false }, ...post };
  expect(noticesOfPost(all, whole as GroupMessage).map(({ rule }) => rule)).toEqual(rules);
});

test('a rule that this version does not know has words all the same', () => {
  const strings = stringsFor('en');
  const { other } = strings.postNotices;
  // Plain objects inherit a `constructor`, so a bare lookup would return a function here. Only own
  // keys may count, which leads to the fallback words.
  expect(noticeText(notice('constructor'), strings)).toBe(other);
  expect(shortNotice(notice('a_rule_to_come'), strings)).toBe(other);
  expect(shortNotice(notice(sebi, { params: { number: 'INH1' } }), strings)).toContain('SEBI RA INH1');
});
