/** What was typed, as digits with one point and two decimals at most. The point of a pasted "Rs." is none of them. */
export function cleanRupees(typed: string, wholeOnly: boolean) {
  const amount = typed.replace(/^\s*(₹|rs\.?|inr)/i, '');
  const [whole = '', ...decimals] = amount.replace(wholeOnly ? /\D/g : /[^\d.]/g, '').split('.');
  return decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
}

/** "12,34,567.5". Grouped as a text: a number would lose the last digits of a long one. */
export function shownRupees(value: string, wholeOnly: boolean) {
  if (!value) return '';
  const [whole = '', decimals] = value.split('.');
  const grouped = (whole.replace(/^0+/, '') || '0').replace(/\B(?=(\d{2})*\d{3}$)/g, ',');
  return wholeOnly || decimals === undefined ? grouped : `${grouped}.${decimals}`;
}

/** Where the cursor belongs once an edit is grouped anew: behind as many digits as it stood behind. */
export function cursorAfter(typed: string, cursor: number, wholeOnly: boolean) {
  const clean = cleanRupees(typed, wholeOnly);
  const shown = shownRupees(clean, wholeOnly);
  const zerosGained = shown.replaceAll(',', '').length - clean.length;
  let left = cleanRupees(typed.slice(0, cursor), wholeOnly).length + zerosGained;
  let at = 0;
  while (left > 0 && at < shown.length) if (shown[at++] !== ',') left--;
  return at;
}
