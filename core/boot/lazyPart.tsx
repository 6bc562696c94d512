import { type ComponentType, Suspense } from 'react';

import { useLoadedPart } from './useLoadedPart';

/** A component that is downloaded when it is first drawn. React's `lazy` would remember a failure for ever. */
export function lazyPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  return function LazyPart(props: Props) {
    const Part = useLoadedPart(true, load);
    return <Suspense>{Part ? <Part {...props} /> : null}</Suspense>;
  };
}
