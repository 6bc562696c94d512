const HANDS = ['wheel', 'touchmove', 'pointerdown', 'keydown', 'focusin'];

/** Tells when a person turns to a list: its scroll events do not say who moved it. */
export function onHand(scroller: unknown, tell: () => void): (() => void) | undefined {
  if (!(scroller instanceof HTMLElement)) return undefined;
  for (const hand of HANDS) scroller.addEventListener(hand, tell, { passive: true });
  return () => HANDS.forEach((hand) => scroller.removeEventListener(hand, tell));
}
