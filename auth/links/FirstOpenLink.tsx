import { useEffect } from 'react';

import { installReferrer } from '@/device/links/installReferrer';
import { storage } from '@/device/storage/storage';

import { entryRead, entryRoute, setPendingLink } from './entryRoute';
import { referrerRoute } from './foundLinks';

const KEY = 'zelmora.opened-before';

/** The store hands the link over once; a link that opens the app now is the newer wish. */
async function followInstallLink() {
  if (await storage.get(KEY)) return;
  await storage.set(KEY, '1');
  const route = referrerRoute(await installReferrer());
  await entryRead;
  if (route && !entryRoute()) setPendingLink(route);
}

/** Keeps the item whose link this app was installed through, until its person has signed in. */
export function FirstOpenLink() {
  useEffect(() => void followInstallLink().catch(() => undefined), []);
  return null;
}
