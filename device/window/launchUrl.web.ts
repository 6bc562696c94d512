// Read before the router moves on.
const opened = typeof window === 'undefined' ? null : window.location.href;

export const launchUrl = async (): Promise<string | null> => opened;
