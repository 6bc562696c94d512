import type { ComponentType } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { useLaunchOver } from './useLaunchOver';
import { useSettled } from './useSettled';

/**
 * A part of the app that shows nothing, and begins when the launch is over: its code comes then, and not beside that
 * of a page which the first touch opens.
 */
export function afterLaunch(load: () => Promise<ComponentType>) {
  const loadPart = async () => ({ Part: await load() });
  return function AfterLaunch() {
    const part = useLoadedPart(useSettled(useLaunchOver()), loadPart);
    return part && <part.Part />;
  };
}
