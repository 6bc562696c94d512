import type { ReactNode } from 'react';

import { HubHead } from './HubHead';
import { HubSection, HubSide } from './HubSection';

export interface HubHeadData {
  kicker?: string | readonly (string | null | undefined)[] | null;
  title?: string | null;
  line?: string | null;
}

interface HubTopProps {
  head: HubHeadData;
  /** Stands at the left of the head. */
  thumb?: ReactNode;
  gap?: number;
  children?: ReactNode;
}

/** The block in which a card says what it is; chips or a bar may follow in it. */
export function HubTop({ head: { kicker, title, line }, thumb, gap = 6, children }: HubTopProps) {
  const words = <HubHead kicker={kicker ?? ''} title={title} line={line} />;
  return (
    <HubSection rule={false} gap={gap}>
      {thumb ? <HubSide thumb={thumb}>{words}</HubSide> : words}
      {children}
    </HubSection>
  );
}
