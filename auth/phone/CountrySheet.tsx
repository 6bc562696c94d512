import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { Sheet } from '@/kit/sheet/Sheet';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

type List = typeof import('./CountryList');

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
    if (list !== 'loading') return;
    import('./CountryList').then(setList, () => setList('failed'));
  }, [list]);
  return (
    <Sheet open tall title={signIn.country} onClose={onClose}>
      {list === 'loading' ? <SkeletonRows /> : null}
      {list === 'failed' ? <EmptyState tight onRetry={() => setList('loading')} /> : null}
      {typeof list === 'object' ? <list.CountryList country={country} onPick={onPick} /> : null}
    </Sheet>
  );
}
