import { useEffect, useEffectEvent, useState } from 'react';

import { useWindowCloses } from '@/core/boot/AppWindow';
import { accountNow } from '@/core/cache/sessionOwner';

import { putDraftAside, writeDraft } from './textDrafts';
import { useTextDraft } from './useTextDraft';

/**
 * Keeps what is typed in a form until its page closes: only an app that the phone ends, or a page that is loaded anew,
 * leaves it for the next time. Without a key, nothing is kept. What goes with words that outlast the page `stays` with them.
 */
export function useKeptForm<Fields extends object>(
  key: string | undefined,
  fields: Fields,
  fill: (kept: Fields) => void,
  stays = false,
) {
  const [writer] = useState(accountNow);
  const windowCloses = useWindowCloses();
  const text = JSON.stringify(fields);
  const [untouched] = useState(text);
  // An earlier version of the app has kept none of the fields that are new since: they stay as the form began.
  useTextDraft(key, text === untouched ? '' : text, (kept) =>
    fill({ ...fields, ...(JSON.parse(kept) as Partial<Fields>) }),
  );
  const close = useEffectEvent((closed: string) => {
    if (windowCloses.current || stays) putDraftAside(closed);
    else writeDraft(closed, '');
  });
  useEffect(
    () => () => {
      if (key && accountNow() === writer) close(key);
    },
    [key, writer],
  );
}
