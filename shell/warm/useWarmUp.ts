/*
 * Starts the warm-up of an area after its screen has come to rest, and remembers in a set shared
 * by all callers what was started. The wait has three parts in a row: interactions, a timer, then
 * the launch gate. The home area goes through the shared warm queue, and other areas run at once
 * through warmUp.
 */
import type { QueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { dropSteps } from '@/core/cache/dropAccount';
import { afterInteractions } from '@/core/launch/interactions';
import { launchGate } from '@/core/launch/launchGate';
import type { RouteTarget } from '@/core/prefetch/pathOf';
import { warmQueue } from '@/core/warm/warmQueue';

import { targetKey, warmSteps, warmUp } from './warmSteps';

const WAIT_MS = 600;

/** Areas that were warmed since the app was started or the account changed. */
const done = new Set<string>();

export const resetWarmUp = () => done.clear();
// Clearing the set does not restart a mounted hook; an area is warmed again when its effect next
// runs.
dropSteps.warmUp = resetWarmUp;

function start(...steps: Parameters<typeof warmSteps>) {
  const [, area] = steps;
  if (area !== 'home') {
    void warmUp(...steps);
    return;
  }
  const items = warmSteps(...steps).map(({ name, job }) => ({
    key: `warm:${area}:${name}`,
    kind: name === 'logos' ? ('image' as const) : ('data' as const),
    run: job,
  }));
  warmQueue.enter(`warm:${area}`, items);
}

/** Once per start, a while after the calling screen has come to rest, fetches what opens next from it. */
export function useWarmUp(
  client: QueryClient,
  area: string,
  pages: readonly RouteTarget[] = [],
  logos: readonly string[] = [],
) {
  // Logos are left out of the key: new ones are read through the ref without starting the wait
  // again, while other pages make a new key.
  const key = `${area}|${pages.map(targetKey).join('|')}`;
  const latest = useRef({ pages, logos });
  useEffect(() => {
    latest.current = { pages, logos };
  });

  useEffect(() => {
    if (done.has(key)) return undefined;
    let isHere = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const begin = () => {
      // Checked again because the gate may open after the screen has gone, and another screen with
      // the same key may have begun meanwhile.
      if (!isHere || done.has(key)) return;
      done.add(key);
      start(client, area, latest.current.pages, latest.current.logos);
    };
    const stopWaiting = afterInteractions(() => {
      timer = setTimeout(() => launchGate.onOpen(begin), WAIT_MS);
    });
    return () => {
      isHere = false;
      stopWaiting();
      clearTimeout(timer);
    };
  }, [area, client, key]);
}
