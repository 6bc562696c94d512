/** "7 pm" or "7:30 pm", from "19:30". */
export function callTime(time: string, withMinutes = false) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const after = withMinutes || minutes ? `:${String(minutes).padStart(2, '0')}` : '';
  return `${hours % 12 || 12}${after} ${hours < 12 ? 'am' : 'pm'}`;
}

/** The meeting service behind a link, where it is a well-known one. */
export function callApp(link: string | null | undefined) {
  try {
    const { hostname } = new URL(link ?? '');
    if (hostname === 'zoom.us' || hostname.endsWith('.zoom.us')) return 'Zoom';
    return hostname === 'meet.google.com' ? 'Meet' : null;
  } catch {
    return null;
  }
}
