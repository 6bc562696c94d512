const HANDS = ['wheel', 'touchmove', 'pointerdown', 'keydown', 'focusin'];

/** Tells when a person turns to a list: its scroll events do not say who moved it. */
export function onHand(scroller: unknown, tell: () => void): (() => void) | undefined {
  if (!(scroller instanceof HTMLElement)) return undefined;
  // A page that opens gives the list itself the focus: nobody has turned to it by that.
  const hear = ({ type, target }: Event) => {
    if (type !== 'focusin' || target !== scroller) tell();
  };
  for (const hand of HANDS) scroller.addEventListener(hand, hear, { passive: true });
  return () => HANDS.forEach((hand) => scroller.removeEventListener(hand, hear));
}
