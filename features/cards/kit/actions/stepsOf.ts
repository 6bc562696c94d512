export interface HubStepItem {
  title: string;
  sub?: string | null;
  tag?: string | null;
}

/** A step as card data tells it: its title alone, or with `now` on the one that is due. */
export type HubStep = string | (HubStepItem & { now?: boolean });

export const stepsOf = (list: readonly HubStep[] = []): { items: HubStepItem[]; current: number } => ({
  items: list.map((step) => (typeof step === 'string' ? { title: step } : step)),
  current: list.findIndex((step) => typeof step !== 'string' && step.now),
});
