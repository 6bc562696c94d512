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
