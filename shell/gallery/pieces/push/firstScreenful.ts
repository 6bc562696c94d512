/** How many rows fill the view, and one more. */
export const firstScreenful = (total: number, viewHeight: number, rowHeight: number) =>
  viewHeight > 0 && rowHeight > 0 ? Math.min(total, Math.ceil(viewHeight / rowHeight) + 1) : total;
