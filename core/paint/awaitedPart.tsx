import { type ComponentType, Suspense, useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { Awaited } from './Together';

/** A `lazyPart` that a `Together` waits for. Once it has been loaded, it is there with the first draw. */
export function awaitedPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let known: ComponentType<Props> | null = null;
  const loadAndKeep = async () => (known = await load());
  return function AwaitedPart(props: Props) {
    const [Known] = useState(() => known);
    const Part = useLoadedPart(!Known, loadAndKeep) ?? Known;
    return <Suspense fallback={<Awaited />}>{Part ? <Part {...props} /> : <Awaited />}</Suspense>;
  };
}
