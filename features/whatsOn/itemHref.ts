/** The item's own page in its community. */
export const itemHref = ({ link }: { link: { app: string } }) =>
  link.app.startsWith('/(app)') ? link.app : `/(app)${link.app}`;

/** Its page in what's on, which is open to people outside its community, too. */
export const detailHref = ({ key }: { key: string }) => `/(app)/whats-on/${encodeURIComponent(key)}`;

export const callsHref = (communityId: string, typeId?: string) =>
  `/(app)/whats-on/calls?communityId=${encodeURIComponent(communityId)}${typeId ? `&type=${encodeURIComponent(typeId)}` : ''}`;

export const PLAN_HREF = '/(app)/whats-on/plan';

export const FINDER_HREF = '/(app)/discover?tab=whatson';

/** Members get to the community itself, everyone else to its public page. */
export const communityPageHref = ({ id, handle, joined }: { id: string; handle: string; joined: boolean }) =>
  joined ? `/(app)/community/${id}` : `/(app)/discover/${encodeURIComponent(handle)}`;
