const AIR = 12;

/** A scroller with this style brings what has the focus clear of the bar that lies over its foot. */
export const CLEAR_OF_BAR = `calc(var(--zm-bar, 0px) + ${AIR}px)`;

/** Tells the page around a bar how much of its foot is covered. */
export function noteBar(bar: unknown, height: number) {
  if (bar instanceof HTMLElement) bar.parentElement?.style.setProperty('--zm-bar', `${height}px`);
}
