import { type Href, usePathname, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';

import { EmptyState } from './EmptyState';

interface GroupOnlyProps {
  bare?: boolean;
  tight?: boolean;
}

/** In place of what belongs to a group that the person is not in. Below a group's address it leads to its chat. */
export function GroupOnly(look: GroupOnlyProps) {
  const { gateNL } = useStrings();
  const router = useRouter();
  const chat = /^\/community\/[^/]+\/groups\/[^/]+(?=\/)/.exec(usePathname())?.[0];
  const way =
    chat && !look.bare && !look.tight
      ? { action: gateNL.seeGroup, onAction: () => router.push(chat as Href) }
      : null;
  return <EmptyState {...look} {...way} kitIcon="lock" title={gateNL.groupOnly} />;
}
