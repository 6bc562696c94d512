import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { parseRules } from '@/core/communities/rules';
import { importsQuery, linksQuery } from '@/core/queries/administration';
import { communityQuery } from '@/core/queries/community';
import { earningsQuery } from '@/core/queries/earnings';
import { groupsQuery } from '@/core/queries/groups';
import { planQuery, verificationQuery } from '@/core/queries/me';
import type { ListQuery } from '@/kit/states/ListState';

import { SETUP_STEPS, type SetupStep, type SetupStepKey } from './setupSteps';

/** After this long, a community without an import or a paid plan has decided against them. */
const DECIDED_MS = 14 * 86_400_000;

interface Found {
  read: ListQuery;
  done: boolean;
}

/**
 * What makes a community ready for its members, and what of it is done. For its creator alone: some of it is about the
 * signed-in person. Until every answer is there, `query` is the read that is still missing.
 */
export function useSetupSteps(communityId: string): { steps?: SetupStep[]; query: ListQuery } {
  const [now] = useState(() => platformTime());
  const when = (key: SetupStepKey) => ({ enabled: SETUP_STEPS.includes(key) });
  const community = useQuery(communityQuery(communityId));
  const groups = useQuery({ ...groupsQuery(communityId), ...when('group') });
  const earnings = useQuery({ ...earningsQuery(communityId), ...when('payments') });
  const links = useQuery({ ...linksQuery(communityId), ...when('share') });
  const imports = useQuery({ ...importsQuery(communityId), ...when('import') });
  const verification = useQuery({ ...verificationQuery(), ...when('verify') });
  const plan = useQuery({ ...planQuery(), ...when('plan') });

  const hasDecided = Boolean(community.data) && now - Date.parse(community.data!.createdAt) >= DECIDED_MS;
  const isForTalk = ({ type }: { type: string }) => type === 'public' || type === 'private';
  const found: Record<SetupStepKey, Found> = {
    community: { read: community, done: true },
    group: { read: groups, done: Boolean(groups.data?.some(isForTalk)) },
    rules: { read: community, done: parseRules(community.data?.rules).length > 0 },
    payments: { read: earnings, done: (earnings.data?.payoutAccount?.status ?? 'failed') !== 'failed' },
    share: { read: links, done: Boolean(links.data?.some(({ revokedAt }) => !revokedAt)) },
    import: { read: imports, done: hasDecided || Boolean(imports.data?.length) },
    verify: { read: verification, done: verification.data?.status === 'verified' },
    plan: { read: plan, done: hasDecided || (plan.data !== undefined && plan.data.plan !== 'free') },
  };
  const missing = SETUP_STEPS.map((key) => found[key].read).find(({ data }) => data === undefined);
  if (missing) return { query: missing };
  return { steps: SETUP_STEPS.map((key) => ({ key, done: found[key].done })), query: community };
}
