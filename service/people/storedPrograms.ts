import type { ReferralProgram, ReferralReward, ReferralTerms } from '@/contract/referrals';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';

export interface StoredProgram extends ReferralTerms {
  id: string;
  /** What it had brought before the demo began. */
  before: ReferralProgram['stats'];
}

export const programsOf = keptFor(({ handle, groups }: StoredCommunity): StoredProgram[] => {
  if (handle !== 'riverside') return [];
  const wide: StoredProgram = {
    id: demoId('referral program riverside'),
    groupId: null,
    enabled: true,
    joinRewardCredits: 10,
    purchaseRewardCredits: 20,
    refereeCredits: 5,
    qualifyAfterDays: 7,
    capPerReferrer: 25,
    endsAt: null,
    before: { creditsGranted: 465, pending: 4, qualified: 31, referrals: 38 },
  };
  const first5k = groups.find(({ id }) => id === demoId('group riverside first-5k'));
  return first5k
    ? [
        wide,
        {
          ...wide,
          id: demoId('referral program first-5k'),
          groupId: first5k.id,
          joinRewardCredits: 25,
          before: { creditsGranted: 150, pending: 1, qualified: 5, referrals: 6 },
        },
      ]
    : [wide];
});

/** What there is for bringing a friend at the moment, in the community or one of its groups. */
export function runningPrograms(community: StoredCommunity) {
  const now = new Date().toISOString();
  return programsOf(community).filter(({ enabled, endsAt }) => enabled && !(endsAt && endsAt < now));
}

/** What the whole community offers for bringing a friend at the moment. */
export function referralRewardOf(community: StoredCommunity): ReferralReward | null {
  const wide = runningPrograms(community).find(({ groupId }) => !groupId);
  if (!wide?.joinRewardCredits) return null;
  const { joinRewardCredits, refereeCredits, qualifyAfterDays, capPerReferrer, endsAt } = wide;
  return { joinRewardCredits, refereeCredits, qualifyAfterDays, capPerReferrer, endsAt };
}
