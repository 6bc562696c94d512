import type { Challenge } from '@/contract/challenge';
import type { Course } from '@/contract/courses';
import type { Event } from '@/contract/event';

import type { MainPlace } from './HubData';

/** Where the hub's cards and rows lead. */
export interface HubNav {
  /** Given the course, its page opens with a title and a picture. */
  course: (courseId: string, course?: Course) => void;
  warmCourse: (courseId: string) => void;
  /** A call that is booked; the creator sees them all on one page. */
  booking: (bookingId: string) => void;
  book: (callTypeId: string) => void;
  challenge: (challenge: Pick<Challenge, 'id'>) => void;
  product: (productId: string) => void;
  warmProduct: (productId: string) => void;
  event: (event: Event) => void;
  catalogue: () => void;
  /** Orders a written report; the creator is led to the consults instead. */
  ask: (openConsult: () => void, reportTypeId: string) => void;
  newCourse: () => void;
  newProduct: () => void;
  callSetup: () => void;
  newEvent: () => void;
  newChallenge: () => void;
}

export type HubAdd = Record<MainPlace, () => void>;
