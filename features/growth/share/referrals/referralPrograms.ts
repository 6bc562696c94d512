import type { ReferralProgram, ReferralTerms } from '@/contract/referrals';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { endOfDay } from '@/kit/dates/dayEdges';
import { toCount } from '@/kit/fields/digits';

const DEFAULTS: ReferralTerms = {
  groupId: null,
  enabled: true,
  joinRewardCredits: 10,
  purchaseRewardCredits: 0,
  refereeCredits: 5,
  qualifyAfterDays: 7,
  capPerReferrer: null,
  endsAt: null,
};

const LONGEST_STAY_DAYS = 90;

export type TermsChange = Pick<ReferralTerms, 'groupId'> & Partial<ReferralTerms>;

/** What a change leaves out comes from the group's own programme, else from the community's. */
export function mergedTerms(programs: readonly ReferralProgram[], change: TermsChange): ReferralTerms {
  const base =
    programs.find(({ groupId }) => groupId === change.groupId) ?? programs.find(({ groupId }) => !groupId);
  const { enabled, joinRewardCredits, purchaseRewardCredits, refereeCredits } = base ?? DEFAULTS;
  const { qualifyAfterDays, capPerReferrer, endsAt } = base ?? DEFAULTS;
  return {
    enabled,
    joinRewardCredits,
    purchaseRewardCredits,
    refereeCredits,
    qualifyAfterDays,
    capPerReferrer,
    endsAt,
    ...change,
  };
}

/** The list as it will be; a new programme stands first, under an id of its own. */
export function withTerms(
  programs: readonly ReferralProgram[],
  terms: ReferralTerms,
  groupName: string | null,
) {
  if (programs.some(({ groupId }) => groupId === terms.groupId))
    return programs.map((each) => (each.groupId === terms.groupId ? { ...each, ...terms } : each));
  const id = `sending-${terms.groupId ?? 'wide'}`;
  const stats = { creditsGranted: 0, pending: 0, qualified: 0, referrals: 0 };
  return [{ ...terms, id, groupName, stats }, ...programs];
}

/** The terms as they are typed. */
export interface ProgramForm {
  enabled: boolean;
  join: string;
  buy: string;
  welcome: string;
  days: string;
  cap: string;
  /** A day as a field writes it; empty for no end. */
  endsOn: string;
}

export const formTerms = (form: ProgramForm, groupId: string | null): ReferralTerms => ({
  groupId,
  enabled: form.enabled,
  joinRewardCredits: toCount(form.join) ?? 0,
  purchaseRewardCredits: toCount(form.buy) ?? 0,
  refereeCredits: toCount(form.welcome) ?? 0,
  qualifyAfterDays: Math.min(toCount(form.days) ?? 0, LONGEST_STAY_DAYS),
  capPerReferrer: toCount(form.cap) || null,
  endsAt: form.endsOn ? endOfDay(form.endsOn) : null,
});

/** Whoever joins a group without such terms counts for the community's. */
export const isRunning = ({ enabled, endsAt }: Pick<ReferralTerms, 'enabled' | 'endsAt'>, now: number) =>
  enabled && !(endsAt && Date.parse(endsAt) < now);

export const saveProgram = (communityId: string, body: ReferralTerms) =>
  answerOf(
    api.PUT('/v1/communities/{communityId}/referrals/program', { params: { path: { communityId } }, body }),
  );
