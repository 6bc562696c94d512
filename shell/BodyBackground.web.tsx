import { useLayoutEffect } from 'react';

import { useLocale } from '@/core/locale/useLocale';
import { useModeTheme } from '@/kit/theme/useTheme';

/** Colours the page behind the app, which shows around it and when it is pulled down, and tells its language. */
export function BodyBackground() {
  const { c, mode } = useModeTheme();
  const locale = useLocale();
  useLayoutEffect(() => {
    document.documentElement.lang = locale;
  }, [locale]);
  useLayoutEffect(() => {
    const page = document.documentElement;
    page.dataset.zmMode = mode;
    page.style.colorScheme = mode;
    document.body.style.backgroundColor = c.bg;
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', c.bg);
  }, [c.bg, mode]);
  return null;
}
