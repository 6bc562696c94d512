/*
 * Opens a sheet and loads the country list into it, showing placeholder rows until the list is
 * here and a way to retry if it fails. One state holds either the stage or the loaded module
 * itself.
 */
import { useEffect, useState } from 'react';

import { keepTrying } from '@/core/boot/keepTrying';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

type List = typeof import('./CountryList');
const load = () => import('./CountryList');

interface CountrySheetProps {
  country: string;
  onPick: (country: string) => void;
  onClose: () => void;
}

/** The list of all countries comes when somebody opens it. */
export function CountrySheet({ country, onPick, onClose }: CountrySheetProps) {
  const { signIn } = useStrings();
  const [list, setList] = useState<List | 'loading' | 'failed'>('loading');
  useEffect(() => {
    // With the module here there is nothing left to do. A load is started while 'failed' shows as
    // well, so a list that arrives late still replaces the message.
    if (typeof list === 'object') return undefined;
    return keepTrying(load, setList, () => setList('failed'));
  }, [list]);
  return (
    <Sheet open tall title={signIn.country} onClose={onClose}>
      {list === 'loading' ? <SkeletonRows /> : null}
      {list === 'failed' ? <ReadFailed tight onRetry={() => setList('loading')} /> : null}
      {typeof list === 'object' ? <list.CountryList country={country} onPick={onPick} /> : null}
    </Sheet>
  );
}
