import type { ReactNode } from 'react';

import { type HubBodyProps, hubPair } from './hubBody';

export type CompactBodyProps<Data> = HubBodyProps<Data> & { compact: boolean };

/** The two views of a body that is told whether to be compact. */
export const compactPair = <Data,>(Body: (props: CompactBodyProps<Data>) => ReactNode) =>
  hubPair<Data>(
    (props) => <Body {...props} compact={false} />,
    (props) => <Body {...props} compact />,
  );
