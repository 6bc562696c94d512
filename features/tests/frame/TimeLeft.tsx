import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { mmss } from '@/core/format/mmss';
import { useStrings } from '@/core/locale/useStrings';
import { announce } from '@/device/announce';
import { Tag } from '@/kit/marks/Tag';
import { useNow } from '@/kit/useNow';

interface TimeLeftProps {
  endsAt: string;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
  onOver: () => void;
}

/** What is left when it is said, for those who don't see the clock. */
const SAID_MS = [0, 60_000, 300_000];

/** The clock of a running attempt. */
export function TimeLeft({ endsAt, offset, onOver }: TimeLeftProps) {
  const words = useStrings().tests;
  const left = Math.max(0, Date.parse(endsAt) - (useNow(1000, Date.now) + offset));
  const over = useEffectEvent(onOver);
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) over();
  }, [isOver]);

  const passed = SAID_MS.find((moment) => left <= moment);
  const known = useRef(passed);
  const say = useEffectEvent(() =>
    announce(isOver ? words.errors['attempt.time_up'] : words.timeLeft(words.minutes(left / 1000))),
  );
  useEffect(() => {
    if (known.current !== passed) say();
    known.current = passed;
  }, [passed]);
  return (
    <View accessible role="timer" aria-label={words.timeLeft(mmss(left))}>
      <Tag icon="timer" tone={left < 60_000 ? 'danger' : 'soft'} label={mmss(left)} />
    </View>
  );
}
