import { useEffect, useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { launchGate } from '@/core/launch/launchGate';

const load = () => import('./WarmPlaces');

/** Once the launch is over, prepares what opens next from where the person is. */
export function WarmAhead() {
  const [settled, setSettled] = useState(false);
  useEffect(() => launchGate.onOpen(() => setSettled(true)), []);
  const part = useLoadedPart(settled, load);
  return part && <part.WarmPlaces />;
}
