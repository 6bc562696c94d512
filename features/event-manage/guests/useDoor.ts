import { useEffect, useRef, useState } from 'react';

import type { EventAttendee } from '@/contract/event';
import type { CheckInResult } from '@/contract/eventTools';
import { useSteady } from '@/core/boot/useSteady';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';

import type { EventIds } from '../EventIds';
import { type CheckInProblem, useCheckIn } from './useCheckIn';

/** `expected`: on the guest list of this phone, which the platform could not be asked about. */
export type DoorAnswer = CheckInResult | CheckInProblem | { expected: EventAttendee };

/** A ticket whose check-in got no answer. */
interface WaitingScan {
  code: string;
  /** When its guest came in. */
  at: string;
}

const AGAIN_MS = 5000;
/** Longer than this nobody stands at a door while a full hall's network is silent. */
const PATIENCE_MS = 4000;
/** A check-in of about that time is the one whose answer was lost. */
const SAME_MS = 60_000;

/**
 * Lets guests in, also where the network is bad: then the guest list decides, as far as this phone knows it. Such
 * tickets stay on the phone, even when the page is left, and are sent again until an answer comes, for `onLate`.
 */
export function useDoor(
  ids: EventIds,
  guests: readonly EventAttendee[],
  onLate: (code: string, answer: DoorAnswer) => void,
) {
  const key = OWN_WORDS.doorScans + ids.eventId;
  const checkIn = useCheckIn(ids);
  const [waiting, setWaiting] = useState<WaitingScan[] | null>(null);
  const isSending = useRef(false);

  useEffect(() => {
    const stored = ownWords.get(key).catch(() => null);
    void stored.then((text) => {
      const before = text ? (JSON.parse(text) as WaitingScan[]) : [];
      setWaiting((now) => [...before, ...(now ?? [])]);
    });
  }, [key]);
  useEffect(() => {
    if (!waiting) return;
    const write = waiting.length > 0 ? ownWords.set(key, JSON.stringify(waiting)) : ownWords.remove(key);
    write.catch(() => undefined);
  }, [key, waiting]);

  function hear({ code, at }: WaitingScan, answer: CheckInResult | CheckInProblem) {
    if (isLost(answer)) return;
    setWaiting((now) => now?.filter((scan) => scan.code !== code) ?? null);
    onLate(code, 'problem' in answer ? answer : asFirst(answer, at));
  }
  const sendAll = useSteady(async () => {
    if (isSending.current) return;
    isSending.current = true;
    for (const scan of waiting ?? []) {
      const answer = await checkIn(scan.code);
      if (isLost(answer)) break;
      hear(scan, answer);
    }
    isSending.current = false;
  });
  const hasSome = Boolean(waiting?.length);
  useEffect(() => {
    if (!hasSome) return undefined;
    const timer = setInterval(() => void sendAll(), AGAIN_MS);
    return () => clearInterval(timer);
  }, [hasSome, sendAll]);

  async function letIn(code: string): Promise<DoorAnswer> {
    const guest = guests.find((each) => each.code === code);
    const before = waiting?.find((scan) => scan.code === code);
    // The same ticket a second time: its first guest is in, though the platform has not heard of it yet.
    if (guest && before) return { attendee: { ...guest, checkedInAt: before.at }, checkedInNow: false };
    const scan = { code, at: new Date().toISOString() };
    const asked = checkIn(code);
    if (guest?.status !== 'confirmed') return asked;
    const answer = await Promise.race([asked, silence()]);
    if (answer && !isLost(answer)) return answer;
    if (guest.checkedInAt) return { attendee: guest, checkedInNow: false };
    setWaiting((now) => [...(now ?? []), scan]);
    if (!answer) void asked.then((late) => hear(scan, late));
    return { expected: guest };
  }

  const isMarked = ({ code }: WaitingScan) =>
    guests.some((guest) => guest.code === code && guest.checkedInAt !== null);
  return { letIn, unmarked: (waiting ?? []).filter((scan) => !isMarked(scan)).length };
}

const isLost = (answer: CheckInResult | CheckInProblem) => 'problem' in answer && answer.isLost;

const silence = () =>
  new Promise<null>((resolve) => {
    setTimeout(resolve, PATIENCE_MS, null);
  });

function asFirst(answer: CheckInResult, at: string): CheckInResult {
  const apart = Math.abs(Date.parse(answer.attendee.checkedInAt ?? '') - Date.parse(at));
  return apart < SAME_MS ? { ...answer, checkedInNow: true } : answer;
}
