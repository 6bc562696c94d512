import { useEffect } from 'react';

import { raiseBrightness } from '@/device/brightness';

export function useFullBrightness(on: boolean) {
  useEffect(() => (on ? raiseBrightness() : undefined), [on]);
}
