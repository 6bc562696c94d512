import { afterFirstPaint } from '@/core/boot/firstPaint';

import { createLaunchGate } from './createLaunchGate';
import { whenIdle } from './whenIdle';

export const launchGate = createLaunchGate({
  painted: afterFirstPaint(),
  setTimeout: (callback, ms) => setTimeout(callback, ms),
  whenIdle,
});

export const whenLaunchSettled = () => launchGate.whenOpen();
