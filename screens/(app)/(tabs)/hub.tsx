/*
 * Draws nothing itself and only redirects, trying the targets in order.
 */
import { type Href, Redirect, useLocalSearchParams } from 'expo-router';

import { shellRoleOf } from '@/core/communities/mergeCommunities';
import { useCurrent } from '@/core/communities/useCurrent';
import { isHubSection } from '@/features/hub/isHubSection';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Leads to what the person does in their community: its page, or its studio. */
export default function HubTab() {
  const { current, all, query } = useCurrent();
  const { section } = useLocalSearchParams<{ section?: string }>();
  // A valid section in the address wins before the communities have loaded.
  if (isHubSection(section))
    return <Redirect href={{ pathname: '/(app)/hub/[section]', params: { section } }} />;
  if (query.isPending) return null;
  // A failed reload that still has earlier data goes on with that data.
  if (query.isError && !query.data) return <Redirect href={PLACE_HREF.index} />;
  // The role is worked out from all communities, not just the current one.
  if (shellRoleOf(all) !== 'member') return <Redirect href={PLACE_HREF.studio} />;
  return <Redirect href={current ? (`/community/${current.id}` as Href) : PLACE_HREF.index} />;
}
