import { useState } from 'react';

import { toolSectionOf } from './tools/manageTools';
import type { ToolTarget } from './tools/useJumpTo';

/** How an address asks for a place of the studio. `at` makes each wish a new one. */
export interface StudioWish {
  group?: string;
  search?: string;
  at?: string;
}

/** The place of the tool list that was asked for last: by the address, or by the button that searches. */
export function useToolTarget({ group, search, at }: StudioWish) {
  const asked = [at, group, search].join('|');
  const [seen, setSeen] = useState('||');
  const [target, setTarget] = useState<ToolTarget | null>(null);
  const aim = (next: Omit<ToolTarget, 'nonce'>) =>
    setTarget((before) => ({ ...next, nonce: (before?.nonce ?? 0) + 1 }));
  if (asked !== seen) {
    setSeen(asked);
    const section = toolSectionOf(group);
    if (section || search === '1') aim({ group: section, search: search === '1' });
  }
  return { target, openSearch: () => aim({ group: null, search: true }) };
}
