import { afterFirstPaint } from '@/core/boot/firstPaint';

import { HOME_CHAIN, routeFile } from './homeChain';
import { loadFiles } from './routeCode';

let planned: Promise<unknown> | undefined;

/** Signing in leads home: its code is loaded while the password is checked. */
export function loadHomeChainNow() {
  void loadFiles(HOME_CHAIN.map(routeFile));
}

/** Loads it once the first page is there. */
export function warmHomeChain() {
  planned ??= afterFirstPaint().then(loadHomeChainNow);
}
