import { useEffect, useState } from 'react';

import { launchGate } from './launchGate';

/** True once the launch is over: a while after the first paint, or with the first touch. */
export function useLaunchOver() {
  const [isOver, setOver] = useState(launchGate.isOpen);
  useEffect(() => launchGate.onOpen(() => setOver(true)), []);
  return isOver;
}
