import { asInIndia, daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { Challenge } from '@/contract/challenge';
import type { Event } from '@/contract/event';
import type { LiveSession } from '@/contract/live';
import { dotted } from '@/core/format/dotted';
import { filled, isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { timeOf } from '@/core/format/shortDate';
import { roomOpensAt } from '@/features/tournaments/tournamentRules';

import { dayLabel, relativeWhen } from '../../widgetDates';
import type { WidgetItem } from '../WidgetItem';
import { alertItem } from './alertItem';
import type { ComingExam, Found } from './Found';
import { type ItemScene } from './ItemScene';
import { postItem } from './postItem';

/** From here on, seats count as running out. */
const NEARLY_FULL = 0.8;

/** Cards whose own name fits any session or event that fills them. */
const NAMED_BY_DATE = new Set(['next_class', 'batch_attendance', 'next_trip', 'workshop']);

function liveItem(session: LiveSession, { kind, now, strings, to }: ItemScene): WidgetItem {
  const { live, when } = strings.widgetCard;
  const isOn = session.status === 'live';
  const start = !isOn && session.scheduledAt && relativeWhen(session.scheduledAt, now, when);
  return {
    caption: isOn || !(kind === 'next_live' || NAMED_BY_DATE.has(kind)) ? live.caption : undefined,
    title: session.title,
    sub: dotted(start, session.hostName && live.host(session.hostName)),
    right: isOn ? { text: live.now, tone: 'red' } : undefined,
    cta: isOn ? live.watch : live.see,
    go: to(`live/${session.id}`),
  };
}

function eventItem(event: Event, { kind, now, strings, to }: ItemScene): WidgetItem {
  const { event: words, when } = strings.widgetCard;
  const left = seatsLeftToShow(event);
  const hot = left !== null && filled(event) >= NEARLY_FULL;
  const start = event.kind === 'online' ? event.startsAt : asInIndia(event.startsAt);
  let right: WidgetItem['right'];
  const mine = event.myTicket?.status;
  if (mine === 'confirmed') right = { text: words.booked, tone: 'mint' };
  // The last seat may be the one that is held for them.
  else if (mine === 'pending') right = { text: strings.hub.ticketPending, tone: 'hot' };
  else if (isSoldOut(event)) right = { text: words.soldOut, tone: 'red' };
  else if (left !== null) right = { text: words.seatsLeft(left), tone: hot ? 'hot' : 'meta' };
  return {
    caption: NAMED_BY_DATE.has(kind) ? undefined : words.caption,
    title: event.title,
    sub: dotted(relativeWhen(start, now, when), event.location),
    right,
    meter: left === null ? undefined : filled(event),
    hot,
    cta: words.see,
    go: to(`events/${event.id}`),
  };
}

function examItem(
  { date, name, focus, planStart }: ComingExam,
  { now, isTeam, strings, to }: ItemScene,
): WidgetItem {
  const words = strings.widgetCard.exam;
  const left = daysBetween(indiaDate(now), date);
  const planned = planStart ? daysBetween(planStart, date) : 0;
  return {
    title: left ? words.daysLeft(left, name) : words.today(name),
    sub: focus ?? undefined,
    right: { text: dayLabel(date), tone: left <= 7 ? 'hot' : 'meta' },
    meter: planned > 0 ? Math.max(0, 1 - left / planned) : undefined,
    cta: words.tests,
    go: to('tests'),
    second: isTeam ? { title: words.change, go: to('exam-goal') } : undefined,
  };
}

function challengeItem(
  { id, groupId, title, today, days, todayTemplate, me }: Challenge,
  { strings, to }: ItemScene,
): WidgetItem {
  const words = strings.widgetCard.challenge;
  const isDue = me.joined && !me.doneToday;
  return {
    title,
    sub: todayTemplate?.title,
    right: { text: words.dayOf(today, days), tone: me.doneToday ? 'mint' : 'meta' },
    meter: today / days,
    cta: isDue ? words.checkIn : words.see,
    go: to(`groups/${groupId}/challenges/${id}${isDue ? '?checkin=1' : ''}`),
  };
}

/** Words the record that a source has found. */
export function itemOf(found: Found, scene: ItemScene): WidgetItem {
  const { now, strings, to } = scene;
  const words = strings.widgetCard;
  switch (found.source) {
    case 'live':
      return liveItem(found.session, scene);
    case 'event':
      return eventItem(found.event, scene);
    case 'exam':
      return examItem(found.exam, scene);
    case 'challenge':
      return challengeItem(found.challenge, scene);
    case 'alert':
      return alertItem(found.alert, found.openCount, scene);
    case 'pinned':
      return postItem(found.post, scene);
    case 'mastermind':
      return { title: found.name, sub: found.door.line, cta: words.open, go: found.door.open };
    case 'horoscope': {
      const { sign, text } = found.reading;
      const title = strings.lightKinds.horoscope.signs[sign];
      return { title, sub: text, cta: strings.nicheA.today.readToday, go: to('horoscope') };
    }
    case 'course': {
      const { id, title, progressPercent } = found.course;
      const sub = words.course.done(Math.floor(progressPercent));
      return { title, sub, meter: progressPercent / 100, cta: words.course.go, go: to(`courses/${id}`) };
    }
    case 'tournament': {
      const { tournament } = found;
      return {
        title: tournament.title,
        sub: dotted(
          relativeWhen(tournament.startsAt, now, words.when),
          words.tournament.roomOpens(timeOf(roomOpensAt(tournament))),
        ),
        right: tournament.status === 'live' ? { text: words.live.now, tone: 'red' } : undefined,
        cta: words.tournament.see,
        go: to(`tournaments/${tournament.id}`),
      };
    }
  }
}
