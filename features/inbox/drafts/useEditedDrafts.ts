import { create } from 'zustand';

import type { InboxThreadItem } from '@/contract/directMessage';
import { dropSteps } from '@/core/cache/dropAccount';

export interface DraftEdit {
  text: string;
  /** Missing when no draft could be had and the creator wrote alone. */
  model?: string;
}

/** What was made of one question's draft is none for the next one. */
export const editedKey = ({ id, lastMessageAt }: Pick<InboxThreadItem, 'id' | 'lastMessageAt'>) =>
  `queue.${id}.${lastMessageAt}`;

interface EditedDrafts {
  byThread: Readonly<Record<string, DraftEdit>>;
  set: (threadId: string, edit: DraftEdit | null) => void;
}

/** What the creator has made of the queue's drafts, until it is sent. */
export const useEditedDrafts = create<EditedDrafts>((change) => ({
  byThread: {},
  set: (threadId, edit) =>
    change((store) => {
      const byThread = { ...store.byThread };
      if (edit) byThread[threadId] = edit;
      else delete byThread[threadId];
      return { byThread };
    }),
}));

dropSteps.editedDrafts = () => useEditedDrafts.setState({ byThread: {} });
