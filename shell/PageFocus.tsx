import { usePathname } from 'expo-router';
import { useLayoutEffect } from 'react';

import { focusPage } from '@/device/window/focusPage';

/** Each page that opens gets the focus; each that is back has it where it was. */
export function PageFocus() {
  const path = usePathname();
  // Before the page that is left lets go of it.
  useLayoutEffect(() => focusPage(path), [path]);
  return null;
}
