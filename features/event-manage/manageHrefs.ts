export const manageEventsHref = (communityId: string) => `/community/${communityId}/events/manage` as const;

export const manageEventHref = (communityId: string, eventId: string) =>
  `${manageEventsHref(communityId)}/${eventId}` as const;
