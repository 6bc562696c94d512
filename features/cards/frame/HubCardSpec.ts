import type { HUB_BODIES, HubCardKind } from './hubBodies';
import type { HubBodyEntry } from './hubBody';

/** What the body of each kind reads. */
export type HubData = {
  [Kind in HubCardKind]: Awaited<ReturnType<(typeof HUB_BODIES)[Kind]['load']>> extends Record<
    Kind,
    HubBodyEntry<infer Data>
  >
    ? Data
    : never;
};

export interface HubCardOf<Kind extends HubCardKind> {
  kind: Kind;
  /** The whole card's name for a screen reader. */
  label: string;
  onOpen: () => void;
  data: HubData[Kind];
}

/** One card to draw. */
export type HubCardSpec<Kinds extends HubCardKind = HubCardKind> = {
  [Kind in Kinds]: HubCardOf<Kind>;
}[Kinds];
