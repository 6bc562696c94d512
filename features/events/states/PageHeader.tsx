import type { ReactNode } from 'react';

import type { Event } from '@/contract/event';

import { Header } from '../finish/Header';
import { useLook } from '../finish/useLook';

export interface StatePageProps {
  event: Event;
  communityId: string;
  creatorName: string;
  crumbSection: string;
  onShare?: () => void;
  children?: ReactNode;
}

/** The ground and the top bar, around the page. */
export function PageHeader({
  event,
  communityId,
  crumbSection,
  onShare,
  children,
}: Omit<StatePageProps, 'creatorName'>) {
  const crumb = [crumbSection, useLook(communityId).name].filter(Boolean).join(' · ');
  return (
    <Header title={event.title} subtitle={crumb} onShare={onShare}>
      {children}
    </Header>
  );
}
