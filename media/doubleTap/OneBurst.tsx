import { useEffect } from 'react';

import { HeartBurst, useHeartBurst } from './HeartBurst';

/** Plays once, when it appears. */
export function OneBurst() {
  const { style, burst } = useHeartBurst();
  // eslint-disable-next-line react-hooks/exhaustive-deps -- Another drawing is no other tap.
  useEffect(burst, []);
  return <HeartBurst style={style} />;
}
