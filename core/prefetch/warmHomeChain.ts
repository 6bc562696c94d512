import { whenLaunchSettled } from '@/core/launch/launchGate';

import { HOME_CHAIN, routeFile } from './homeChain';
import { loadFiles } from './routeCode';

let planned: Promise<unknown> | undefined;

/** Signing in leads home: its code is loaded while the password is checked. */
export function loadHomeChainNow() {
  void loadFiles(HOME_CHAIN.map(routeFile));
}

/** Loads it once the launch is over, or the person has begun to use the first page. */
export function warmHomeChain() {
  planned ??= whenLaunchSettled().then(loadHomeChainNow);
}
