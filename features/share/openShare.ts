import { create } from 'zustand';

import type { ShareCardRef } from '@/media/sharing/cards/shareCardUrl';
import type { PictureShareOutcome } from '@/media/sharing/cards/sharePicture';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import type { SharedJob } from '@/media/sharing/ShareTextInput';

/** Something to share, as its screen describes it. */
export interface ShareRequest {
  card: ShareCardRef;
  /** What it is called in "Share this …". */
  kind: string;
  title: string;
  /** The sentence that goes with the link. */
  message: string;
  /** Also tells one request from another. */
  url: string;
  /** The creator or the community. */
  sub?: string;
  /** What a job alert offers: the text is made from it. */
  job?: SharedJob;
  /** Given when the platform knows the thing as an item of its own. */
  item?: { slug: string; id: string };
}

interface PendingShare {
  request: ShareRequest;
  settle: (outcome: PictureShareOutcome) => void;
}

interface ShareSheetStore {
  pending: PendingShare | null;
  /** The window that shows requests is there. */
  isMounted: boolean;
  mount: () => () => void;
  /** Ends the request on screen. */
  close: (outcome?: PictureShareOutcome) => void;
}

export const useShareSheet = create<ShareSheetStore>((set, get) => ({
  pending: null,
  isMounted: false,
  mount: () => {
    set({ isMounted: true });
    return () => {
      get().close();
      set({ isMounted: false });
    };
  },
  close: (outcome = 'shared') => {
    const { pending } = get();
    set({ pending: null });
    pending?.settle(outcome);
  },
}));

/** Opens the share window over any screen. Says how it ended: "copied" only when the link was copied. */
export function openShare(request: ShareRequest): Promise<PictureShareOutcome> {
  const { isMounted, pending } = useShareSheet.getState();
  if (!isMounted) return shareOrCopy(request);
  return new Promise((settle) => {
    pending?.settle('shared');
    useShareSheet.setState({ pending: { request, settle } });
  });
}
