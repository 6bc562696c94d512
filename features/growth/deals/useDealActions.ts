/*
 * Gathers what a creator can do with an enquiry: answer it, move it to a stage, decline it or
 * write a mail. An answer takes one of two ways: the server gives back a thread to open, or a mail
 * draft is started. Stage changes go through useDealUpdate, while the answer has a mutation of its
 * own.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { BrandDealStage, BrandEnquiry, DealThread } from '@/contract/brands';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { inboxListKey } from '@/core/queries/keys';
import { brandEnquiriesQuery } from '@/core/queries/me';
import { readAgain } from '@/core/realtime/dmRecords';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { openMail } from '@/device/links/openMail';
import { showToast } from '@/kit/dialogs/showToast';

import { useDealUpdate } from './useDealUpdate';

/** What a creator does with a brand's enquiry. `onOpenThread` is for a screen that shows the thread itself. */
export function useDealActions({ onOpenThread }: { onOpenThread?: (thread: DealThread) => void } = {}) {
  const router = useRouter();
  const client = useQueryClient();
  const { common, growth } = useStrings();
  const explain = useErrorText();
  const { brand } = growth;
  const { queryKey } = brandEnquiriesQuery();
  const update = useDealUpdate();
  const moveTo = (enquiryId: string, status: BrandDealStage) =>
    update.mutate({ enquiryId, change: { status } });

  // Nothing changes until the dialog is confirmed. No reason is passed on this way.
  const decline = ({ id, brandName }: BrandEnquiry) =>
    confirmAction({
      title: brand.decline,
      message: brandName,
      confirmLabel: brand.decline,
      cancelLabel: common.cancel,
      onConfirm: () => moveTo(id, 'declined'),
    });

  // The address is encoded whole and then its first '@' is put back, so a '?' or '&' in it stays
  // part of the address.
  async function mail({ contactEmail, replyCc, brandName, contactName = '' }: BrandEnquiry) {
    // The brand typed the address: it must not bring headers of its own.
    const to = encodeURIComponent(contactEmail).replace('%40', '@');
    // Brings its own '&', so the query is well formed with or without a copy address.
    const cc = replyCc ? `cc=${encodeURIComponent(replyCc)}&` : '';
    // Encoded apart from the rest, so that an '&' in a brand's name does not start a new field: 'A
    // & B' becomes 'A%20%26%20B'.
    const subject = encodeURIComponent(brand.replySubject(brandName));
    const body = encodeURIComponent(brand.replyBody(contactName));
    if (!(await openMail(`mailto:${to}?${cc}subject=${subject}&body=${body}`)))
      showToast(brand.deals.noMailApp, { tone: 'failed' });
  }

  const answering = useMutation({
    // Takes the bare id, which is what `replyingId` later compares with.
    mutationFn: (enquiryId: string) =>
      answerOf(api.POST('/v1/me/brand-enquiries/{enquiryId}/reply', { params: { path: { enquiryId } } })),
    // The community is known only from the answer, so its inbox list can be named for reading
    // again only here.
    onSuccess: ({ communityId }) => readAgain(client, queryKey, inboxListKey(communityId)),
    onError: (error) => showAlert(brand.deals.reply, explain(error), [{ text: common.done }]),
  });
  const openThread = ({ communityId, threadId }: DealThread) =>
    router.push(`/(app)/community/${communityId}/inbox/${threadId}`);

  // `canDm` goes first, even when there is a mail address. With neither, a press does nothing.
  function reply(enquiry: BrandEnquiry) {
    if (enquiry.canDm)
      answering.mutate(enquiry.id, { onSuccess: (thread) => (onOpenThread ?? openThread)(thread) });
    else if (enquiry.contactEmail) void mail(enquiry);
  }
  // `variables` outlives the call, so it counts only while pending; otherwise a row would look
  // busy after its answer had come.
  return { reply, replyingId: answering.isPending ? answering.variables : null, moveTo, decline, mail };
}
