/** A box that shares a row with others in proportion to its grow value. */
export const cssFlex = (grow: number) => ({ flexGrow: grow, flexShrink: 1, flexBasis: 36, minWidth: 0 });
