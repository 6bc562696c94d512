import type { Event } from '@/contract/event';

/** Where "New event" leads: to the drafts while there is nothing else, or the first event would be written twice. */
export const newEventPage = (events: readonly Pick<Event, 'status'>[] = []) =>
  events.some(({ status }) => status === 'draft') && !events.some(({ status }) => status === 'published')
    ? 'events/manage'
    : 'events/manage/new';
