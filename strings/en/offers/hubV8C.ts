/**
 * Tells how many items a shortened list leaves out.
 */
export const hubV8C = {
  more: (count: number) => `+${count} more`,
};
