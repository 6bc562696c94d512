import { type Href, Redirect } from 'expo-router';

import { shellRoleOf } from '@/core/communities/mergeCommunities';
import { useCurrent } from '@/core/communities/useCurrent';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** Leads to what the person does in their community: its page, or its studio. */
export default function HubTab() {
  const { current, all, query } = useCurrent();
  if (query.isPending) return null;
  if (query.isError && !query.data) return <Redirect href={PLACE_HREF.index} />;
  if (shellRoleOf(all) !== 'member') return <Redirect href={PLACE_HREF.studio} />;
  return <Redirect href={current ? (`/community/${current.id}` as Href) : PLACE_HREF.index} />;
}
