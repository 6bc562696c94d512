/** One decimal at most: "1.5", "2". */
const short = (value: number) => String(Math.round(value * 10) / 10);

/** A file size for people: "320 KB", "1.5 MB". The number never parts from its unit. */
export function formatBytes(bytes: number): string {
  const kilobytes = bytes / 1024;
  if (kilobytes < 1024) return `${bytes <= 0 ? 0 : Math.max(1, Math.round(kilobytes))}\u00A0KB`;
  const megabytes = kilobytes / 1024;
  return megabytes < 1024 ? `${short(megabytes)}\u00A0MB` : `${short(megabytes / 1024)}\u00A0GB`;
}
