import { ctx } from 'expo-router/_ctx';

import { openScreenPaint } from '@/core/paint/screenPaint';
import { HOME_CHAIN, routeFile } from '@/core/prefetch/homeChain';
import { loadFiles, loadRouteCode, setRouteFiles } from '@/core/prefetch/routeCode';
import { readSession } from '@/core/session/useAuth';

// Every page is drawn inside the root layout: it comes with the first download.
import './screens/_layout';

const START = ['index', '(auth)/_layout', '(auth)/start'];

const isSignedIn = async () => Boolean(await readSession().catch(() => null));

/** Loads the code of the page that opens, and of the layouts around it, side by side. */
async function loadFirstPage() {
  const { pathname } = window.location;
  if (pathname !== '/') return loadRouteCode(pathname);
  return loadFiles(((await isSignedIn()) ? HOME_CHAIN : START).map(routeFile));
}

setRouteFiles(ctx.keys(), ctx);
const painted = openScreenPaint('first code');
void loadFirstPage().finally(() => painted(false));
