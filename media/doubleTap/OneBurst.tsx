import { useEffect, useEffectEvent } from 'react';

import { HeartBurst, useHeartBurst } from './HeartBurst';

/** Plays once, when it appears. */
export function OneBurst() {
  const { style, burst } = useHeartBurst();
  // Another drawing is no other tap.
  const play = useEffectEvent(burst);
  useEffect(() => play(), []);
  return <HeartBurst style={style} />;
}
