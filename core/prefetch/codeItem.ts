import type { WarmItem } from '@/core/warm/WarmItem';

import { loadFiles } from './routeCode';

/** Loads the code of one route ahead of use. */
export const codeItem = (file: string): WarmItem => ({
  key: `code:${file}`,
  kind: 'code',
  href: file,
  run: () => loadFiles([file]),
});
