import { useState } from 'react';

import { prefersReducedMotion } from '../../../motion/reducedMotion';
import { PressDriver } from '../../../press/PressDriver';
import type { PressFeel, PressFeelOptions } from '../../../press/pressFeel';

/** For a component that draws its own pressable: put `style` and `attach` on an animated view of it. */
export function usePressFeel(feel: PressFeel = 'control', options: PressFeelOptions = {}) {
  const [driver] = useState(() => new PressDriver(prefersReducedMotion()));
  const release = () => driver.release();
  return {
    style: driver.style,
    attach: undefined,
    pressIn: () => driver.pressIn(feel, options),
    release,
    pressOut: release,
  };
}
