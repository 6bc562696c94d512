const oneDecimal = (value: number) => value.toFixed(1).replace(/\.0$/, '');

/** "1.2k", "3M": views on a reel's tile. */
export function compact(count: number) {
  // From 999,950 on, thousands would round to "1000k".
  if (count >= 999_950) return `${oneDecimal(count / 1_000_000)}M`;
  return count >= 1000 ? `${oneDecimal(count / 1000)}k` : String(count);
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "01:05" */
export function clock(seconds: number | null | undefined) {
  const whole = Number.isFinite(seconds) ? Math.max(0, Math.round(seconds ?? 0)) : 0;
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`;
}
