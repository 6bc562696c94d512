import { Platform } from 'react-native';

import { withTimeout } from '@/core/launch/withTimeout';
import { createWriteLock } from '@/core/writes/createWriteLock';
import { openInBrowser } from '@/device/links/openInBrowser';

/** An answer of this age names the link that a meeting has now, unless news came since. */
export const JUST_READ_MS = 10_000;

/** Nobody is late for a meeting because the network is slow. */
const LONGEST_WAIT_MS = 3000;

/** Who presses again meanwhile gets one window. */
const once = createWriteLock();

/**
 * Opens a meeting by the link that `askNow` finds: the page may be drawn from yesterday's answer, with the link of a room
 * to which nobody comes any more. False from there means that it can't be joined. Says whether the link opened.
 */
export const openMeeting = (
  shown: string,
  askNow: () => Promise<string | false | null | undefined>,
  open: (url: string) => Promise<boolean> = openInBrowser,
): Promise<boolean> =>
  once(shown, async () => {
    const now = withTimeout(askNow(), LONGEST_WAIT_MS).catch(() => null);
    // Browsers block a tab that opens after a wait.
    const link = Platform.OS === 'web' ? shown : await now;
    return link === false || open(link || shown);
  });
