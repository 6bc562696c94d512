import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { sameAccount } from '@/core/cache/sessionOwner';
import { momentNow } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { useMutation } from '@/core/writes/useMutation';
import type { SavedDraft } from '@/kit/forms/DraftsList';

export interface ComposeDraft extends SavedDraft {
  /** The form that made it, and alone can open it. */
  kind: string;
  /** It may be older than the form: take each field only if it is what is expected. */
  payload: Record<string, unknown>;
}

const keyOf = (communityId: string) => OWN_WORDS.formDrafts + communityId;

async function readDrafts(communityId: string): Promise<ComposeDraft[]> {
  return JSON.parse((await ownWords.get(keyOf(communityId))) ?? '[]');
}

const draftsQuery = (communityId: string) =>
  queryOptions({
    queryKey: ['form-drafts', communityId],
    queryFn: () => readDrafts(communityId),
    networkMode: 'always',
    meta: { persist: false },
  });

/** The drafts of one form in one community, newest first. They stay on this phone, for their writer. */
export function useComposeDrafts(communityId: string, kind: string) {
  const client = useQueryClient();
  const { common, drafts: words } = useStrings();
  const all = useQuery(draftsQuery(communityId)).data ?? [];
  const [draftId, showDraftId] = useState<string | null>(null);
  // Two quick saves of a new form are one draft.
  const openId = useRef(draftId);
  const setDraftId = (id: string | null) => {
    openId.current = id;
    showDraftId(id);
  };
  const { mutateAsync, isPending } = useMutation({
    networkMode: 'always',
    // One after the other: each rewrites the whole list.
    scope: { id: 'form-drafts' },
    mutationFn: async ({
      id,
      draft,
      isSame,
    }: {
      id: string;
      draft?: ComposeDraft;
      isSame: () => boolean;
    }) => {
      const others = (await readDrafts(communityId)).filter((each) => each.id !== id);
      const drafts = draft ? [draft, ...others] : others;
      if (!isSame()) return;
      await ownWords.set(keyOf(communityId), JSON.stringify(drafts));
      client.setQueryData(draftsQuery(communityId).queryKey, drafts);
    },
  });
  const remove = (id: string) => {
    if (id === openId.current) setDraftId(null);
    return mutateAsync({ id, isSame: sameAccount() });
  };
  return {
    drafts: all.filter((draft) => draft.kind === kind),
    draftId,
    setDraftId,
    saving: isPending,
    /** It stands beside the button that opens the draft. */
    askToRemove: ({ id, title }: SavedDraft) =>
      confirmAction({
        title: title || words.untitled,
        confirmLabel: words.deleteDraft,
        cancelLabel: common.cancel,
        onConfirm: () => void remove(id),
      }),
    /** Keeps the form as the open draft, or as a new one. */
    save({ title, payload }: Pick<ComposeDraft, 'title' | 'payload'>) {
      const id = openId.current ?? `${kind}-${Date.now()}`;
      setDraftId(id);
      const draft = { id, kind, title, payload, updatedAt: momentNow() };
      return mutateAsync({ id, draft, isSame: sameAccount() });
    },
    /** The form was posted: a draft that cannot be removed now must not make that look like a failure. */
    finish: async () => {
      if (openId.current) await remove(openId.current).catch(() => undefined);
    },
  };
}
