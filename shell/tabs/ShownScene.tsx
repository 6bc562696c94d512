import { type ReactElement, use } from 'react';

import { CoveredFreeze } from '../push/CoveredFreeze';
import { TabsCovered } from './TabsCovered';

/** The phone takes tabs that are not shown off the display by itself. */
export const ShownScene = ({ children }: { children: ReactElement }) => (
  <CoveredFreeze covered={use(TabsCovered)}>{children}</CoveredFreeze>
);
