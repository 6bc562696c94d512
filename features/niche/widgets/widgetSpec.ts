/*
 * Holds the table that says, for each kind of card, which icon it has and where its content may
 * come from. useFound walks `sources` in order and hands the alert and event kinds to its queries
 * and picks, so a change here changes what a card shows without touching the hooks.
 */
import type { AlertKind } from '@/contract/alertPosts';
import type { EventKind } from '@/contract/event';
import type { HomeWidgetKind } from '@/contract/niche';
import type { IconName } from '@/kit/icons/glyphNames';

/**
 * useFound keeps a record with one entry for each of these names, so a new one does not compile
 * until it has an offer there.
 */
export type WidgetSource =
  | 'live'
  | 'alert'
  | 'pinned'
  | 'exam'
  | 'event'
  | 'challenge'
  | 'jobs'
  | 'horoscope'
  | 'deal'
  | 'course'
  | 'mastermind'
  | 'tournament';

export interface WidgetSpec {
  icon: IconName;
  /** The first that has something fills the card. */
  sources: readonly WidgetSource[];
  /**
   * Where this is set, postItem also leaves out the "pinned" or "latest" caption.
   */
  pinKinds?: readonly string[];
  /**
   * Needed by a kind that lists 'alert', as its latest alert is asked for by this kind.
   */
  alertKind?: AlertKind;
  /**
   * Narrows the events that may fill the card, such as trips only for next_trip.
   */
  eventKinds?: readonly EventKind[];
}

/**
 * The order within `sources` is a ranking: a source put further forward hides those behind it
 * whenever it has something, is loading or has failed.
 */
export const WIDGET_SPEC: Readonly<Record<HomeWidgetKind, WidgetSpec>> = {
  market_status: {
    icon: 'clock',
    sources: ['live', 'alert', 'pinned'],
    pinKinds: ['market_note'],
    alertKind: 'market_note',
  },
  exam_countdown: { icon: 'flag', sources: ['exam', 'live', 'event', 'pinned'] },
  today_workout: { icon: 'flag', sources: ['challenge', 'pinned'] },
  job_alerts: {
    icon: 'briefcase',
    sources: ['jobs', 'alert', 'pinned'],
    pinKinds: ['job_alert'],
    alertKind: 'job_alert',
  },
  next_live: { icon: 'video', sources: ['live', 'event'] },
  todays_recipe: { icon: 'pot', sources: ['pinned'], pinKinds: ['recipe'] },
  next_trip: { icon: 'globe', sources: ['event'], eventKinds: ['trip'] },
  shop_the_look: { icon: 'image', sources: ['pinned'], pinKinds: ['look'] },
  deal_of_day: { icon: 'zap', sources: ['alert', 'deal', 'pinned'], pinKinds: ['deal'], alertKind: 'deal' },
  horoscope: { icon: 'star', sources: ['horoscope', 'pinned'], pinKinds: ['horoscope'] },
  next_class: { icon: 'calendar', sources: ['live', 'event'] },
  word_of_day: { icon: 'book', sources: ['pinned'] },
  cohort_week: { icon: 'flag', sources: ['course', 'event'] },
  age_activity: { icon: 'heart', sources: ['pinned'] },
  routine: { icon: 'star', sources: ['pinned'], pinKinds: ['routine', 'look'] },
  workshop: { icon: 'calendar', sources: ['event'], eventKinds: ['workshop'] },
  application: { icon: 'crown', sources: ['mastermind', 'pinned'] },
  scrim: { icon: 'flag', sources: ['tournament', 'event', 'live'] },
  batch_attendance: { icon: 'calendar', sources: ['event', 'live'] },
  meal_plan: { icon: 'heart', sources: ['pinned'] },
  course: { icon: 'book', sources: ['course'] },
};
