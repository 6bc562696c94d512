import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import type { MessageAttachment, SentMessage } from '@/contract/groupMessage';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { fieldsOf, listOf, textOf } from '@/core/posts/payloadFields';
import { useMutation } from '@/core/writes/useMutation';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { type ComposeDraft, useComposeDrafts } from '@/features/studio/formDrafts';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { goBack } from '@/shell/goBack';

import { recipeHref } from '@/features/cards/niche/recipeHref';
import { linesOf } from '../linesOf';
import { usePostGroup } from '../usePostGroup';
import { usePostStructured } from '../usePostStructured';
import { type ComposeForm, type ComposeKind, EMPTY_FORM, withDraft } from './composeForm';
import { missingIn, payloadOf } from './payloadOf';

export interface ComposeTarget {
  communityId: string;
  kind: ComposeKind;
  groupId?: string;
  /** The post that a fix answers. */
  forMessageId?: string;
}

const isAttachment = (value: unknown): value is MessageAttachment =>
  textOf(fieldsOf(value).assetId) !== undefined;

/** A structured post while it is written: its fields, its draft, and the way into its group. */
export function useCompose({ communityId, kind, groupId, forMessageId }: ComposeTarget) {
  const router = useRouter();
  const { compose, forms, growth } = useStrings();
  const explain = useErrorText();
  const [form, setForm] = useState(EMPTY_FORM);
  const choice = usePostGroup(communityId, groupId);
  const files = useAttachments('message', communityId);
  const drafts = useComposeDrafts(communityId, kind);
  const posting = usePostStructured(communityId);
  const { group } = choice;
  const attachments = files.done;

  const keep = () =>
    drafts
      .save({
        title: form.title.trim() || (linesOf(form.steps)[0] ?? '').slice(0, 60),
        payload: { ...form, pickedGroup: group?.id, attachments },
      })
      .catch((error: unknown) => {
        reportSaveFailure(error, forms);
        throw error;
      });
  const isWhole = !files.busy && files.pending.length === 0;
  const guard = useLeaveGuard(
    { form, attachments },
    // A photo that is still on its way would be missing.
    { unsaved: !isWhole, onSaveDraft: kind === 'photo' || !isWhole ? undefined : keep },
  );
  const { draftId } = drafts;
  const typed = { form, attachments, wanted: choice.wanted ?? null, draftId };
  const place = forMessageId ?? groupId ?? communityId;
  // A draft is opened from its list, unless it was written on.
  useKeptForm(draftId && !guard.dirty ? undefined : `${kind}.${place}`, typed, (kept) => {
    setForm({ ...form, ...kept.form });
    files.restore(kept.attachments);
    choice.pick(kept.wanted);
    drafts.setDraftId(kept.draftId);
  });

  const post = payloadOf(kind, form, forMessageId);
  function lacking() {
    if (files.busy) return 'uploads';
    if (files.pending.length) return 'failedUploads';
    return missingIn(post, attachments.length) ?? (group ? null : 'group');
  }
  const lacks = lacking();
  const busy = posting.isPending || posting.isSuccess;

  // The toast of a failure outlives edits, a later post and the form itself.
  const shown = useRef<{ submit: () => Promise<void> } | null>(null);

  function leaveFor(answer: SentMessage, groupName: string) {
    guard.release();
    const page = recipeHref(communityId, answer);
    if (kind === 'recipe' && !answer.warning)
      router.replace({ ...page, params: { ...page.params, posted: groupName } });
    else goBack(router);
  }

  async function submit() {
    if (!group || lacks || busy) return;
    const answer = await posting
      .mutateAsync({ groupId: group.id, post, attachments, paidPartnership: form.paid })
      .catch((error: unknown) => {
        reportSaveFailure(error, forms, shown.current ? () => void shown.current?.submit() : undefined);
      });
    if (!answer) return;
    await drafts.finish();
    if (shown.current) leaveFor(answer, group.name);
    if (kind === 'photo' && answer.moderationStatus === 'held') showToast(growth.post.photoHeld);
    else if (answer.warning) showToast(answer.warning);
  }
  useEffect(() => {
    shown.current = { submit };
    return () => void (shown.current = null);
  });

  const sending = useMutation({ mutationFn: submit });

  const { error } = posting;
  return {
    form,
    change: (fields: Partial<ComposeForm>) => setForm((now) => ({ ...now, ...fields })),
    choice,
    files,
    drafts,
    changed: guard.dirty,
    openDraft({ id, payload }: ComposeDraft) {
      setForm(withDraft(form, payload));
      // A fix stays in the group of the post that it answers.
      if (typeof payload.pickedGroup === 'string' && !forMessageId) choice.pick(payload.pickedGroup);
      files.restore(listOf(payload.attachments).filter(isAttachment));
      drafts.setDraftId(id);
      guard.rebase();
    },
    saveDraft: () =>
      void keep().then(
        () => {
          guard.rebase();
          showDraftSaved(forms);
        },
        () => undefined,
      ),
    whyNot: lacks && compose.missing[lacks],
    busy,
    submit: () => sending.mutate(),
    errorText: error && explain(error),
  };
}
