import { CLEAR_OF_BAR } from './barOver.web';

/** A page arrives, loads (which takes a while on a weak network), and may replace its waiting shape by another scroller. */
const LOOKS_MS = [400, 1000, 2500, 6000, 15_000];
const GONE_MS = 100;
/** From the right: what opens beside a list or a chat stands there. */
const LOOKS_AT = [0.9, 0.7, 0.5];
const MOST_PLACES = 30;

/** What had the focus last on each page: once another page lies over it, it has lost it. */
const left = new Map<string, WeakRef<Element>>();
const known = new WeakSet<Element>();

export const isField = (element: Element) =>
  element.matches('input, textarea, select, [contenteditable=true]');
const isShown = (element?: Element | null) =>
  Boolean(element && element !== document.body && element.checkVisibility({ visibilityProperty: true }));

/** A field for several lines scrolls too, but is no page. */
const scrolls = (element: Element) =>
  !isField(element) && /auto|scroll/.test(getComputedStyle(element).overflowY);

function scrollerAt(x: number) {
  let at = document.elementFromPoint(innerWidth * x, innerHeight / 2);
  while (at && !scrolls(at)) at = at.parentElement;
  return at instanceof HTMLElement && at !== document.documentElement ? at : null;
}

function pageScroller() {
  const all = LOOKS_AT.map(scrollerAt).filter((scroller) => scroller !== null);
  return all.find((scroller) => !known.has(scroller)) ?? all[0];
}

/** Some pages stand without a bar that names them. */
const nameOf = (page: HTMLElement) =>
  document.title.includes('·') ? document.title : (page.querySelector('h1')?.textContent ?? document.title);

function take(scroller: HTMLElement) {
  known.add(scroller);
  if (!scroller.hasAttribute('tabindex')) scroller.tabIndex = -1;
  if (!scroller.hasAttribute('role')) scroller.setAttribute('role', 'region');
  scroller.setAttribute('aria-label', nameOf(scroller));
  scroller.style.outline = 'none';
  scroller.style.scrollPaddingBottom = CLEAR_OF_BAR;
  scroller.focus({ preventScroll: true });
}

/** A window that shows its next step has lost the button that led there. */
function hearAnew(openWindow: HTMLElement) {
  openWindow.tabIndex = -1;
  openWindow.style.outline = 'none';
  openWindow.focus({ preventScroll: true });
}

/**
 * Gives a page that has just opened the keys, so that Space and Page Down scroll it and Tab goes on within it. One
 * that is back gives them to what was pressed there. A field that takes the focus keeps it. Once what had them is gone,
 * a page that has come in its place gets them; where only a part of the page has gone, Tab goes on from there by itself.
 */
export function focusPage(path: string) {
  const before = document.activeElement;
  let isOpening = true;
  function look() {
    const now = document.activeElement;
    if (document.querySelector('[aria-modal=true]')) return;
    if (now && isShown(now) && (now !== before || isField(now))) return;
    const pressed = left.get(path)?.deref();
    // A tab that led away would say that one is still there.
    if (pressed instanceof HTMLElement && isShown(pressed) && !pressed.matches('[role=tab]'))
      return pressed.focus({ preventScroll: true });
    const scroller = pageScroller();
    if (scroller && (isOpening || scroller.ariaLabel !== nameOf(scroller))) take(scroller);
  }
  function note({ target }: FocusEvent) {
    left.delete(path);
    left.set(path, new WeakRef(target as Element));
    if (left.size > MOST_PLACES) left.delete(left.keys().next().value!);
  }
  let timers: ReturnType<typeof setTimeout>[] = [];
  function lookOn() {
    timers.forEach(clearTimeout);
    timers = LOOKS_MS.map((wait) => setTimeout(look, wait));
  }
  function lose({ target, relatedTarget }: FocusEvent) {
    const thing = target as Element;
    // Rows of a list come and go while one walks through it.
    if (relatedTarget || thing.closest('[data-list-row]')) return;
    const openWindow = thing.closest<HTMLElement>('[aria-modal=true]');
    // By then a field that was left, or a button that works, still stands there.
    const lookForNext = () => {
      if (isShown(thing)) return;
      if (openWindow && isShown(openWindow) && document.activeElement === document.body) hearAnew(openWindow);
      // The page before may go a moment after this one has come.
      if (thing !== before) isOpening = false;
      lookOn();
    };
    timers.push(setTimeout(lookForNext, GONE_MS));
  }
  document.addEventListener('focusin', note);
  document.addEventListener('focusout', lose);
  lookOn();
  return () => {
    timers.forEach(clearTimeout);
    document.removeEventListener('focusin', note);
    document.removeEventListener('focusout', lose);
  };
}
