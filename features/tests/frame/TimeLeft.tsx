import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { mmss } from '@/core/format/mmss';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { useNow } from '@/kit/useNow';

interface TimeLeftProps {
  endsAt: string;
  /** The server's clock before the phone's, in milliseconds. */
  offset: number;
  onOver: () => void;
}

/** The clock of a running attempt. */
export function TimeLeft({ endsAt, offset, onOver }: TimeLeftProps) {
  const words = useStrings().tests;
  const left = Math.max(0, Date.parse(endsAt) - (useNow(1000) + offset));
  const over = useEffectEvent(onOver);
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) over();
  }, [isOver]);
  return (
    <View accessible role="timer" aria-label={words.timeLeft(mmss(left))}>
      <Tag icon="timer" tone={left < 60_000 ? 'danger' : 'soft'} label={mmss(left)} />
    </View>
  );
}
