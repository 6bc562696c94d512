/*
 * Checks the rules for appealing a decision, the appeal built on sending, the steps drawn from it
 * and the choice of the running mute. The cases start from one plain mute and override the fields
 * they are about.
 */
import type { ModerationAppeal, ModerationDecision } from '@/contract/moderation';
import { stringsFor } from '@/strings/stringsFor';

import { runningMute } from '../moderation/mutedWhyOf';
import { appealable, sentAppeal } from './appealable';
import { appealSteps } from './appealSteps';

/**
 * Can be appealed as it stands: it is neither an approval, nor overturned, nor already asked
 * about. A change to these fields would shift the cases below.
 */
const decision: ModerationDecision = {
  id: 'd',
  action: 'mute',
  subjectKind: 'member',
  subjectId: 'm',
  reason: null,
  decidedBy: 'human',
  ai: null,
  evidence: null,
  membershipId: 'm',
  strikeNumber: null,
  createdAt: '2026-03-01T08:00:00Z',
  overturned: false,
  appeal: null,
};
/**
 * Goes through `sentAppeal`, so without overrides it is open and has no `decidedAt`.
 */
const appeal = (more: Partial<ModerationAppeal> = {}) => ({ ...sentAppeal(decision, 'No'), ...more });

test.each([
  ['a mute', {}, true],
  ['an approval', { action: 'allow' }, false],
  ['being allowed to post again', { action: 'unmute' }, false],
  ['one that was taken back', { overturned: true }, false],
  ['one that was asked about', { appeal: appeal() }, false],
])('%s can be appealed: %s', (_, more, can) => {
  expect(appealable({ ...decision, ...more })).toBe(can);
});

test('a new appeal is answered within 48 hours', () => {
  const now = Date.parse('2026-03-01T08:00:00Z');
  // 48 hours on from 08:00 on 1 March is 08:00 on 3 March; passing `now` keeps the result apart
  // from the real clock.
  expect(sentAppeal(decision, 'No', now)).toMatchObject({
    status: 'open',
    escalateAt: '2026-03-03T08:00:00.000Z',
  });
});

const decidedAt = '2026-03-02T08:00:00Z';
test.each([
  ['nobody asked', {}, ['done']],
  ['it is open', { appeal: appeal() }, ['done', 'done', 'now']],
  ['it was decided', { appeal: appeal({ status: 'upheld', decidedAt }) }, ['done', 'done', 'done']],
])('the steps while %s', (_, more, states) => {
  expect(appealSteps({ ...decision, ...more }, stringsFor('en')).map(({ state }) => state)).toEqual(states);
});

test('of two mutes the one that lasts is shown, and can be appealed', () => {
  // Leaves the `until` key out altogether when no end is given, as the last check needs.
  const mute = (id: string, until?: string) => ({ ...decision, id, ...(until && { until }) });
  const standing = { statusReason: null, strikes: 0, strikeDays: 30, mutedUntil: '2026-03-08T08:00:00Z' };
  const week = mute('week', standing.mutedUntil);
  const hour = mute('hour', '2026-03-02T09:00:00Z');
  // The week's end equals `mutedUntil` and the hour's is earlier. The hour stands first in the
  // list, so simply taking the first mute would fail here.
  expect(runningMute({ decisions: [hour, week], standing })).toBe(week);
  // Those from before mutes kept their end.
  expect(runningMute({ decisions: [mute('new'), mute('old')], standing })?.id).toBe('new');
});
