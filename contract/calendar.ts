/** Something dated in a community that I run, or for which I plan the posts. */
export interface CalendarEntry {
  id: string;
  /** "post" and "social" are posts to publish; all else takes place. */
  kind: string;
  at: string;
  endsAt: string | null;
  /** It has a day, but no time. */
  allDay: boolean;
  title: string;
  subtitle: string | null;
  /** Both are empty for what concerns all my communities, such as a payout. */
  communityId: string;
  communityName: string;
  /** What it opens, such as "event" or "group". */
  target: string | null;
  targetId: string | null;
  groupId: string | null;
}

export interface CalendarEndpoints {
  '/v1/me/calendar': {
    get: {
      query: { from: string; to: string };
      /** `unavailable` names the kinds that could not be read this time. */
      answer: { items: CalendarEntry[]; unavailable: string[] };
    };
  };
}
