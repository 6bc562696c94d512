import { lateFamily } from './lateFamily';

const dated = lateFamily(() => import('../kinds/dated/bodies'));

/** Every kind of card, and the family that brings its body when the first such card is drawn. */
export const HUB_BODIES = {
  call: dated,
  trip: dated,
};

export type HubCardKind = keyof typeof HUB_BODIES;

export const hasHubBody = (kind: string): kind is HubCardKind => Object.hasOwn(HUB_BODIES, kind);
