import { useEffect } from 'react';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { namePage } from '@/device/window/pageName';

import { usePane } from '../layout/panes';

/** The title of a page's top bar names the page, too. A list beside it does not. */
export function usePageName(title?: string | null) {
  const pane = usePane();
  const isNamed = useScreenFocused() && pane !== 'list' && pane !== 'lcol';
  useEffect(() => (title && isNamed ? namePage(title) : undefined), [title, isNamed]);
}
