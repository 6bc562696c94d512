/** The meeting app of a link, else its host. */
export function host(link: string) {
  try {
    const { hostname } = new URL(link.startsWith('http') ? link : `https://${link}`);
    if (hostname.includes('zoom')) return 'Zoom';
    return hostname === 'meet.google.com' ? 'Google Meet' : hostname;
  } catch {
    return link;
  }
}
