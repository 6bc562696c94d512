import { useLayoutEffect } from 'react';

import { useModeTheme } from '@/kit/theme/useTheme';

/** Colours the page behind the app, which shows around it and when it is pulled down. */
export function BodyBackground() {
  const { c, mode } = useModeTheme();
  useLayoutEffect(() => {
    const page = document.documentElement;
    page.dataset.zmMode = mode;
    page.style.colorScheme = mode;
    document.body.style.backgroundColor = c.bg;
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', c.bg);
  }, [c.bg, mode]);
  return null;
}
