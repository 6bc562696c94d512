import { useEffect, useState } from 'react';

import { accountNow } from '@/core/cache/sessionOwner';
import { storedDraft, writeDraft } from '@/features/posts/writing/textDrafts';

const keyOf = (communityId: string) => `reel.${communityId}`;

/** The film that was up when the phone ended the app, and is in no reel yet. */
export const unpostedFilm = (communityId: string) => storedDraft(keyOf(communityId));

/** Notes a film until its page closes. */
export function useUnposted(communityId: string, assetId: string) {
  const [writer] = useState(accountNow);
  useEffect(() => {
    const note = (film: string) => accountNow() === writer && writeDraft(keyOf(communityId), film);
    note(assetId);
    return () => void note('');
  }, [communityId, assetId, writer]);
}
