// oxlint-disable-next-line no-restricted-imports -- a failure never reaches it
import { type ComponentType, lazy, useEffect, useState } from 'react';

import { keepTrying } from '@/core/boot/keepTrying';
import { leaveGoneVersion } from '@/core/updates/webWorker';
import { isUnsaved } from '@/kit/layout/leaveAskers';

import { ErrorScreen } from './ErrorScreen';

interface PageCode {
  default: ComponentType;
}

/** The router hands over a real promise only for code that has to be downloaded. */
type Load = () => Promise<PageCode>;

const didNotArrive = (error: unknown): error is Error & { request: string } =>
  error instanceof Error && error.name === 'AsyncRequireError';

/** Stands where a page's code did not arrive, says so, and becomes that page once it does. */
function latePage(load: Load): ComponentType {
  let arrived: PageCode | null = null;
  return function LatePage(props) {
    const [code, setCode] = useState(arrived);
    const [hasFailed, setFailed] = useState(false);
    const [presses, setPresses] = useState(0);
    useEffect(() => {
      if (code) return undefined;
      return keepTrying(
        async () => (arrived = await load()),
        setCode,
        (error) => {
          setFailed(true);
          if (didNotArrive(error)) leaveGoneVersion(error.request, () => !isUnsaved()).catch(() => undefined);
        },
      );
    }, [code, presses]);

    if (code) return <code.default {...props} />;
    return hasFailed ? <ErrorScreen waitsForCode retry={() => setPresses(presses + 1)} /> : null;
  };
}

/** What the router loads its pages with, in place of React's `lazy`, which remembers a failure for ever. */
export const lazyPage = (load: Load) =>
  lazy(() => {
    const loading = load();
    if (!(loading instanceof Promise)) return loading;
    return loading.catch((error: unknown) => {
      if (!didNotArrive(error)) throw error;
      return { default: latePage(load) };
    });
  });
