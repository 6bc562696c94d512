/*
 * The top bar of the finder, which switches between a title with buttons and a search field. The
 * parent owns the search: an empty string opens it without a query, and null closes it. While
 * typing, the text is held locally and passed up after a pause.
 */
import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { TopButton } from '@/kit/buttons/TopButton';
import { useWideKind } from '@/kit/layout/windowKind';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { PLAN_HREF } from '../itemHref';
import { findIsWide, FindSearchTop, FindWideTop, SearchButton } from './findTops';

/**
 * Pause after the last keystroke, in milliseconds, before the text is searched for.
 */
const TYPING_MS = 300;

interface FinderTopProps {
  initialQ: string;
  isSearching: boolean;
  /** Null closes the search. */
  onSearch: (q: string | null) => void;
}

function SearchTop({ initialQ, onSearch, wide }: Omit<FinderTopProps, 'isSearching'> & { wide: boolean }) {
  const { searchHint } = useStrings().whatsOn;
  // `initialQ` is read on mount only; later changes to it don't replace what the user has typed.
  const [text, setText] = useState(initialQ);
  // A new text cancels the waiting timer, so a quick word leads to one search. The cleanup also
  // runs on unmount, so no late call reopens a closed search. `onSearch` needs a stable identity,
  // or parent renders restart the wait.
  useEffect(() => {
    const timer = setTimeout(() => onSearch(text.trim()), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text, onSearch]);
  return (
    <FindSearchTop
      wide={wide}
      value={text}
      placeholder={searchHint}
      onChange={setText}
      onSubmit={() => onSearch(text.trim())}
      onClose={() => onSearch(null)}
    />
  );
}

export function FinderTop({ initialQ, isSearching, onSearch }: FinderTopProps) {
  const { whatsOn, final1121WhatsOn } = useStrings();
  const router = useWarmRouter();
  // Read before the early return below, so that the hooks run in the same order in both modes.
  const wide = findIsWide(useWideKind());
  if (isSearching) return <SearchTop wide={wide} initialQ={initialQ} onSearch={onSearch} />;
  const title = final1121WhatsOn.whatsOnTitle;
  const right = (
    <>
      <TopButton kitIcon="cal" label={whatsOn.planTitle} onPress={() => router.push(PLAN_HREF)} />
      <SearchButton onPress={() => onSearch('')} />
    </>
  );
  return wide ? (
    <FindWideTop title={title} right={right} />
  ) : (
    <SubTop title={title} line={false} right={right} onBack={() => goBack(router)} />
  );
}
