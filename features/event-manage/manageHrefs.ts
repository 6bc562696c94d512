export const manageEventsHref = (communityId: string) => `/community/${communityId}/events/manage` as const;

export const manageEventHref = (communityId: string, eventId: string) =>
  `${manageEventsHref(communityId)}/${eventId}` as const;

export type EventTool = 'edit' | 'people' | 'scan' | 'tiers' | 'money' | 'refunds' | 'rooms';

export const eventToolHref = ({ communityId, id }: { communityId: string; id: string }, tool: EventTool) =>
  `${manageEventHref(communityId, id)}/${tool}` as const;
