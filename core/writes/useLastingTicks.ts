import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { ApiError } from '@/core/api/ApiError';
import { isForLater } from '@/core/api/isForLater';
import { retryDelay } from '@/core/cache/retry';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { ownWords } from '@/core/session/ownWords';

interface Tick {
  id: string;
  checked: boolean;
}

interface TickedList {
  /** How the names begin under which its ticks are stored until they have arrived. */
  start: string;
  /** The answer that shows it. */
  queryKey: QueryKey;
  /** What can be ticked, once that is known. */
  ids: readonly string[] | undefined;
  send: (tick: Tick) => Promise<unknown>;
  show: (tick: Tick) => void;
  onError: (error: Error) => void;
  readAgain: () => Promise<unknown>;
}

const ignore = () => undefined;

/**
 * Ticks a line of a list, or takes the tick away. Shops and gyms lie in cellars: what is ticked there goes out when the
 * network is back, also after the app has ended.
 */
export function useLastingTicks({ start, queryKey, ids, send, show, onError, readAgain }: TickedList) {
  const client = useQueryClient();
  // It may be tried for long: whoever signs in on this phone meanwhile has ticked nothing.
  const isSamePerson = useRef(sameAccount());
  // How each line was left: one that has arrived takes no later one along as it is forgotten. Two taps may be sent as one.
  const latest = useRef(new Map<string, boolean>());
  const { mutate } = useOptimisticMutation({
    mutationFn: (tick: Tick) =>
      isSamePerson.current() ? send(tick) : Promise.reject(new ApiError('network', '', 0)),
    networkMode: 'online',
    // A line that swallows calls looks like a network to the phone.
    retry: (_, error) => isForLater(error) && isSamePerson.current(),
    retryDelay,
    // Two quick ticks arrive in the order of the taps, and the list is read again after the last.
    scope: { id: start },
    mutationKey: queryKey,
    keys: [queryKey],
    apply: (_, tick) => show(tick),
    onError: (error: Error) => isSamePerson.current() && onError(error),
    onSettled(_, __, tick) {
      if (!isSamePerson.current()) return;
      if (latest.current.get(tick.id) === tick.checked) void ownWords.remove(start + tick.id).catch(ignore);
      if (client.isMutating({ mutationKey: queryKey }) <= 1) void readAgain();
    },
  });
  function press(tick: Tick) {
    isSamePerson.current = sameAccount();
    latest.current.set(tick.id, tick.checked);
    mutate(tick);
  }
  // The phone may have ended the app before the network was back.
  const goOn = useEffectEvent(async () => {
    if (client.isMutating({ mutationKey: queryKey }) > 0) return;
    const names = await ownWords.keys(start);
    // All are read before the first is sent: once that has arrived, what is stored is forgotten.
    const kept = await Promise.all(names.map(ownWords.get));
    names.forEach((name, at) => {
      const id = name.slice(start.length);
      if (kept[at] && ids?.includes(id)) press({ id, checked: JSON.parse(kept[at]) as boolean });
    });
  });
  // The saved list that opens a page may be older than a line that was ticked.
  const shown = ids && [start, ...ids].join(' ');
  useEffect(() => {
    if (shown) void goOn().catch(ignore);
  }, [shown]);
  return ({ id, checked }: Tick) => {
    void ownWords.set(start + id, JSON.stringify(checked)).catch(ignore);
    press({ id, checked });
  };
}
