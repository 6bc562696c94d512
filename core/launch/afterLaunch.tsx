import { type ComponentType, useEffect, useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { launchGate } from './launchGate';

/** A part of the app that shows nothing, and begins when the launch is over: its code comes then. */
export function afterLaunch(load: () => Promise<ComponentType>) {
  const loadPart = async () => ({ Part: await load() });
  return function AfterLaunch() {
    const [isOver, setOver] = useState(false);
    useEffect(() => launchGate.onOpen(() => setOver(true)), []);
    const part = useLoadedPart(isOver, loadPart);
    return part && <part.Part />;
  };
}
