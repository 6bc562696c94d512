/**
 * Names one event within one community, for the components that load it.
 */
export type EventIds = { communityId: string; eventId: string };
