/** The days of a month in weeks that begin on Sunday, with nulls around them. */
export function monthGrid(year: number, month: number) {
  const before = new Date(year, month, 1).getDay();
  const days = new Date(year, month + 1, 0).getDate();
  const cells = Math.ceil((before + days) / 7) * 7;
  const all = Array.from({ length: cells }, (_, at) => {
    const day = at - before + 1;
    return day >= 1 && day <= days ? day : null;
  });
  return Array.from({ length: cells / 7 }, (_, week) => all.slice(week * 7, week * 7 + 7));
}
