/** The app puts its words for this in place when it loads. */
export const pickSlots = { tellFailure: (): void => undefined };

/** A second tap while the window opens, and a "no" to the phone's question. */
const NO_FAILURE = ['ERR_PICKING_IN_PROGRESS', 'ERR_USER_REJECTED_PERMISSIONS'];

/** The phone hands over a copy of what was picked. Without room for it there is none, and the page would say nothing. */
export function notePickFailure(failure: unknown) {
  if (!NO_FAILURE.includes((failure as { code?: string }).code ?? '')) pickSlots.tellFailure();
}
