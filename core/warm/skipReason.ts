type Probe = () => boolean;

/** What speaks against running a warm item now. */
export interface WarmProbes {
  launching?: Probe;
  background: Probe;
  saveData: Probe;
  lowBattery: Probe;
  /** Asked for items that fill the query cache. */
  cacheFull?: Probe;
}

const REASONS = ['launching', 'background', 'saveData', 'lowBattery'] as const;

export const skipReason = (probes: WarmProbes) => REASONS.find((reason) => probes[reason]?.());
