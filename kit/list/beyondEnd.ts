/** When rows go, the library still asks for those behind the new end, before it lets go of them. */
export const beyondEnd =
  <Row>(of: (row: Row) => string) =>
  (row: Row | undefined, at: number) =>
    row === undefined ? `gone ${at}` : of(row);
