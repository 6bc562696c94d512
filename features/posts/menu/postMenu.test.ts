import type { GroupMessage } from '@/contract/groupMessage';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { en } from '@/strings/en';

import { notAllowed } from './notAllowed';
import { phraseChips } from './phraseChips';
import { phrasesOf } from './phrasesOf';
import { postMenuRows } from './postMenuRows';

const NOW = 1000;
const ago = new Date(NOW).toISOString();
const theirs = { isMe: false, membershipId: 'm' };
const quote = { label: 'Quote', meta: '' };
const post = { kind: 'text', body: 'Hi', parentId: null, author: theirs, payload: null };
const comment = { ...post, parentId: 'p' };
const own = { isMe: true, membershipId: 'm' };

test.each<[string, object, boolean, string]>([
  ['a member on a post', post, false, 'reply copy save share report'],
  ['a member on a photo', { ...post, body: null }, false, 'reply save share report'],
  ['a member on their comment', { ...comment, author: own }, false, 'reply copy quote edit delete'],
  [
    'staff on a comment',
    comment,
    true,
    'reply copy quote save report pin archive phrase restrict ban delete',
  ],
  [
    'staff on their post',
    { ...post, author: own },
    true,
    'reply copy share edit pin move archive phrase delete',
  ],
  [
    'staff on an open alert',
    { ...post, author: own, kind: 'deal' },
    true,
    'reply copy share edit pin closeAlert move archive phrase delete',
  ],
  [
    'staff on a note that is over',
    { ...post, author: own, kind: 'market_note', expiresAt: ago },
    true,
    'reply copy share edit pin alertResult move archive phrase delete',
  ],
  [
    'staff on a job that is over',
    { ...post, author: own, kind: 'job_alert', expiresAt: ago },
    true,
    'reply copy share edit pin move archive phrase delete',
  ],
])('%s', (_, message, isStaff, actions) => {
  const rows = postMenuRows(en, message as GroupMessage, isStaff, true, 'Meera', NOW, quote);
  expect(rows.map(({ action }) => action).join(' ')).toBe(actions);
});

const closed = { id: 'g', settings: { copyForwardEnabled: false } } as Parameters<typeof notAllowed>[1];
const member = { isMe: false, isStaff: false };
const colleague = { isMe: false, isStaff: true };
const myself = { isMe: true, isStaff: true };
test.each<[string, Partial<MyCommunity>, typeof member, string]>([
  ['members of a group that keeps its posts inside', { role: 'member' }, member, 'copy share'],
  ['its creator', { role: 'creator', staffPermissions: [] }, colleague, ''],
  [
    'a moderator of posts',
    { role: 'moderator', staffPermissions: ['posts.manage'] },
    member,
    'phrase restrict ban',
  ],
  [
    'a moderator of another group',
    { role: 'moderator', staffPermissions: ['posts.manage', 'members.manage'], staffGroupIds: ['other'] },
    member,
    'pin closeAlert alertResult move archive phrase delete',
  ],
  [
    'a team member on a post of their own',
    { role: 'moderator', staffPermissions: ['members.manage', 'moderation.rules'] },
    myself,
    'pin closeAlert alertResult move archive restrict ban',
  ],
  [
    'a moderator with every right, on a colleague’s post',
    { role: 'moderator', staffPermissions: ['posts.manage', 'members.manage', 'moderation.rules'] },
    colleague,
    'restrict ban',
  ],
  [
    'its creator, while the platform has paused it',
    { role: 'creator', communityStatus: 'suspended', staffPermissions: [] },
    myself,
    'pin closeAlert alertResult move archive phrase restrict ban delete',
  ],
])('%s may not do all', (_, me, author, actions) =>
  expect(notAllowed(me as MyCommunity, closed, author).join(' ')).toBe(actions),
);

test.each([
  ['Join my FREE yoga class at 7 am tomorrow!', ['FREE', 'yoga', 'class', '7 am']],
  ['Guaranteed 20% profit. Call me', ['guaranteed', '20% profit', 'call']],
  ['Fresh bread and the butter, fresh Bread', ['fresh bread', 'butter']],
  ['तू हरामज़ादा है। चल, कुत्ते', ['तू हरामज़ादा है', 'कुत्ते']],
  ['Sure win 👉 deposit now - bonus❤️ today‼️', ['sure win', 'deposit now', 'bonus', 'today']],
  ['the and for, it’s', []],
  [null, []],
])('%s suggests %j', (text, phrases) => expect(phraseChips(text)).toEqual(phrases));

test.each([
  ['kutte, harami', ['kutte', 'harami']],
  [' , earn 5,000 daily,', ['earn 5,000 daily']],
  [', ,', []],
])('%j is watched as %j', (typed, phrases) => expect(phrasesOf(typed)).toEqual(phrases));
