export const manageEventsHref = (communityId: string) => `/community/${communityId}/events/manage` as const;

/** `at` is the text of a date-and-time field, `after` the id of the event that this one follows. */
export const newEventHref = (
  communityId: string,
  start: { kind: string; title: string; at: string; after: string },
) => `${manageEventsHref(communityId)}/new?${new URLSearchParams(start)}` as const;

export const manageEventHref = (communityId: string, eventId: string) =>
  `${manageEventsHref(communityId)}/${eventId}` as const;

export type EventTool = 'edit' | 'people' | 'scan' | 'tiers' | 'money' | 'refunds' | 'rooms';

export const eventToolHref = ({ communityId, id }: { communityId: string; id: string }, tool: EventTool) =>
  `${manageEventHref(communityId, id)}/${tool}` as const;
