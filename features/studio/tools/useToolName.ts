import { usePathname } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { plainPath } from '@/shell/tools/toolSectionAtPath';

import { toolFacts } from './toolTable';

/** What the list of tools calls the page that is opened; nothing for pages below a tool. */
export function useToolName(): string | undefined {
  const {
    manageTab: { tool },
    shareKit,
  } = useStrings();
  // Another page may lie over this one later.
  const [path] = useState(usePathname());
  const page = plainPath(path).replace(/^\/community\/[^/]+\//, '');
  const key = toolFacts.find((row) => row[1].page === page)?.[0];
  return key && { ...tool, share: shareKit.row }[key];
}
