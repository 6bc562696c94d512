import { type ComponentType, Suspense } from 'react';

import { useLoadedPart } from './useLoadedPart';

/**
 * A component that is downloaded when it is first drawn. React's `lazy` would remember a failure for ever. `Waiting`
 * stands in its place until then, with the same props, or nothing.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Waiting?: ComponentType<Props>,
) {
  return function LazyPart(props: Props) {
    const Part = useLoadedPart(true, load);
    return <Suspense>{Part ? <Part {...props} /> : Waiting && <Waiting {...props} />}</Suspense>;
  };
}
