const STOPS = ':is(button, a[href], input, textarea, [tabindex]):not([tabindex="-1"], :disabled)';

const NEAR = 100;

const ROW = '[data-list-row]';

const isShown = (stop: HTMLElement) => stop.checkVisibility({ visibilityProperty: true });

/** What belongs to one row, a message with the buttons under it, keeps its order. */
const boxOf = (stop: HTMLElement) => stop.closest(ROW) ?? stop.closest('article') ?? stop;
const topOf = (stop: HTMLElement) => boxOf(stop).getBoundingClientRect().top;

/**
 * Recycled rows stand in the page in any order: Tab goes through them as they are shown. What is read from its end is
 * entered at the last row in sight, from where it is not far to what follows the list.
 */
export function tabInOrder(scroller: unknown, fromEnd = false): (() => void) | undefined {
  if (!(scroller instanceof HTMLElement)) return undefined;
  const inPage = () => [...scroller.querySelectorAll<HTMLElement>(STOPS)].filter(isShown);
  const asShown = () => inPage().toSorted((a, b) => topOf(a) - topOf(b));

  /** Lets the browser step from a stop that lies outside of all others. */
  const leave = (isBack: boolean) => {
    inPage()
      .at(isBack ? 0 : -1)
      ?.focus({ preventScroll: true });
  };
  const enter = () => {
    const { bottom } = scroller.getBoundingClientRect();
    const stops = asShown().filter((stop) => topOf(stop) < bottom);
    const last = stops.at(-1);
    return last && stops.find((stop) => boxOf(stop) === boxOf(last));
  };
  /** Quick fingers reach the last row that is drawn before the next ones are. */
  const hasMore = (isBack: boolean) => {
    const { scrollTop, scrollHeight, clientHeight } = scroller;
    const beyond = isBack ? scrollTop : scrollHeight - clientHeight - scrollTop;
    if (beyond > NEAR) scroller.scrollBy(0, isBack ? -NEAR : NEAR);
    return beyond > NEAR;
  };
  const isNext = (from: Element, isBack: boolean) => {
    const all = [...document.querySelectorAll<HTMLElement>(STOPS)].filter(
      (stop) => stop === from || isShown(stop),
    );
    const at = all.findIndex((stop) => stop === from);
    return at >= 0 && scroller.contains(all[at + (isBack ? -1 : 1)] ?? null);
  };

  const onKey = (event: KeyboardEvent) => {
    const from = document.activeElement;
    if (
      event.key !== 'Tab' ||
      !from ||
      from.closest('[aria-modal=true]') !== scroller.closest('[aria-modal=true]')
    )
      return;
    const isInside = scroller.contains(from);
    if (!isInside && !(fromEnd && isNext(from, event.shiftKey))) return;
    const stops = asShown();
    const at = stops.findIndex((stop) => stop === from);
    if (at < 0 && !fromEnd) return;
    const next = at < 0 ? enter() : stops[at + (event.shiftKey ? -1 : 1)];
    if (next || (isInside && from.closest(ROW) && hasMore(event.shiftKey))) {
      event.preventDefault();
      next?.focus();
    } else if (isInside) leave(event.shiftKey);
  };
  document.addEventListener('keydown', onKey, true);
  return () => document.removeEventListener('keydown', onKey, true);
}
