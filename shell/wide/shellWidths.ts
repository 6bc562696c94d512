/** From `portrait` on a list stands beside its page, from `sidebar` on the sidebar has words. */
export const SHELL_WIDTHS = {
  portrait: 600,
  sidebar: 1024,
  tablet: { listNarrow: 300, list: 360, side: 264 },
} as const;

/** Two panes of a chat or a community beside each other. */
export const TWO_PANES_FROM = 900;

/** A list beside its page in a browser. */
export const webListWidth = (windowWidth: number) =>
  Math.round(Math.min(380, Math.max(336, windowWidth * 0.28)));

/** The community beside one of its groups. */
export const COMMUNITY_PANE_WIDTH = 420;
