/** The part of the window's height that a bottom sheet may take. */
export const SHEET_SHARE = 0.82;
/** The zone with the handle over its content. */
export const GRAB_ZONE = 27;
/** The room that a padded panel has at its bottom by itself. */
export const PANEL_BOTTOM = 34;

/** The room under the content, above the system's navigation. */
export const navRoom = (inset: number, padded: boolean) =>
  padded ? Math.max(0, inset + 16 - PANEL_BOTTOM) : inset;

interface ScrollCap {
  windowHeight: number;
  share: number;
  inset: number;
  padded: boolean;
  /** The measured height of the footer; null without one. */
  footer: number | null;
}

/** How high the scrolling content of a bottom sheet may get. */
export const scrollCap = ({ windowHeight, share, inset, padded, footer }: ScrollCap) =>
  Math.max(
    120,
    windowHeight * share - GRAB_ZONE - (footer ?? navRoom(inset, padded)) - (padded ? PANEL_BOTTOM : 0),
  );

/** A bottom sheet takes the system's back for itself, also while it stays. */
export function sheetBack(stays: boolean, close: () => void) {
  if (!stays) close();
  return true;
}
