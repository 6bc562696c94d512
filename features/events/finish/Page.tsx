import type { ReactNode } from 'react';

import { FlowPage } from '@/features/market/kit/FlowPage';

interface PageProps {
  bar?: ReactNode;
  sum?: string;
  amount?: string;
  children?: ReactNode;
}

/** Scrolls under its bar; without a bar there is no sum either. */
export const Page = ({ bar, ...page }: PageProps) => <FlowPage bar={bar ?? null} {...page} />;
