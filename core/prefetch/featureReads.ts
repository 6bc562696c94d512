import type { QueryClient } from '@tanstack/react-query';

type Read = (client: QueryClient, id: string) => void;

/** What pages of single features read first. Each feature puts its own in place. */
export const featureReads: Record<'course' | 'whatsOnItem', Read> = {
  course: () => undefined,
  whatsOnItem: () => undefined,
};
