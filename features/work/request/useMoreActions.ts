/*
 * Builds the list of side actions on a member's request. Each entry is either an item or false,
 * depending on what the request allows now, and the false ones are dropped at the end. An action
 * goes to another page, opens one of the sheets through `open`, or changes the request; calling
 * off goes through `run`, so its failure is shown the way the sheets' failures are.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { mayEnd } from '@/contract/agreed/work';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMine } from '@/core/communities/useMine';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { refreshWork } from '@/core/queries/work';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { useDeleteFiles } from '@/media/private/useDeleteFiles';
import { toHref } from '@/shell/toHref';

import type { RequestPageProps } from './RequestPageProps';
import { againPath, memberMay } from './requestRules';
import type { useMemberSheets } from './useMemberSheets';

/** What a member can do with a request beside the main action. */
export function useMoreActions(
  { communityId, request: r, step }: RequestPageProps,
  { first, open, run }: ReturnType<typeof useMemberSheets>,
): SheetListItem[] {
  const router = useRouter();
  const {
    work,
    intake,
    addressForm,
    community: { orders },
  } = useStrings();
  const { memberPage: words, done, mto } = work;
  const may = memberMay(r);
  const client = useQueryClient();
  const path = { communityId, requestId: r.id };
  const deleteFiles = useDeleteFiles(
    () =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/work-requests/{requestId}/files', { params: { path } }),
      ),
    () => refreshWork(client, communityId),
  );
  // Whoever has left can neither write to the creator nor ask for something new.
  const isMember = useMine(communityId) !== undefined;
  // What was paid and has not come back: 150,000 paise paid and 45,000 refunded leave ₹1,050.
  // Money already released to the creator still counts in it.
  const left = r.paidPaise - r.refundedPaise;
  // Picks the label, title, message and request body together, so that the dialog and what is sent
  // speak of the same kind of ending.
  const isEnd = mayEnd(r);
  const callOffLabel = isEnd ? words.end(first, rupees(left)) : words.callOff;
  const callOff = () =>
    showDialog({
      title: isEnd ? words.endTitle : words.callOffTitle,
      message: isEnd
        ? words.callOffBegun(first, rupees(left))
        : left > 0
          ? words.callOffPaid(rupees(left))
          : words.callOffBody(first),
      buttons: [
        {
          label: callOffLabel,
          kind: 'danger',
          // `left` is the sum from when the dialog was opened, so the amount sent is the one that
          // was read. Before the work has begun, no sum goes along.
          onPress: () => void run(step.act('cancel', isEnd ? { keepsPaise: left } : {})),
        },
        { label: words.keep, kind: 'quiet' },
      ],
    });
  // Calling off stands last, away from the everyday actions.
  const items: (SheetListItem | false)[] = [
    isMember && {
      key: 'ask',
      icon: 'chat',
      label: orders.ask(first),
      onPress: () => router.push(toHref(`/community/${communityId}/dm`)),
    },
    isMember &&
      r.status === 'cancelled' &&
      r.type !== 'brand_deal' && {
        key: 'again',
        icon: 'refresh',
        label: r.payFirst ? done.orderAgain : words.askAgain,
        // The form starts with this request's brief, style and choices filled in.
        onPress: () => router.push(toHref(againPath(communityId, r))),
      },
    may.correct && {
      key: 'correct',
      icon: 'edit',
      label: words.correct,
      onPress: () => open('correct'),
    },
    may.changeAddress && {
      key: 'address',
      icon: 'mappin',
      label: addressForm.change,
      // Opened from here, the address sheet closes to the page; opened from the payment, it leads
      // back there.
      onPress: () => open('address'),
    },
    may.report && {
      key: 'report',
      icon: 'alert',
      label: done.reportTitle,
      onPress: () => open('report'),
    },
    r.disputeTicketId !== null && {
      key: 'ticket',
      icon: 'help',
      label: mto.openTicket,
      // Takes the place of reporting: `may.report` is false as soon as there is a ticket, so the
      // two don't appear together.
      onPress: () => router.push(toHref(`/help/${r.disputeTicketId}`)),
    },
    r.can.deleteFiles === true && {
      key: 'files',
      icon: 'trash',
      label: intake.sent.deleteMine,
      onPress: deleteFiles,
    },
    may.callOff && { key: 'off', icon: 'x', danger: true, label: callOffLabel, onPress: callOff },
  ];
  // Comparing with false also narrows the type, so the result fits `SheetListItem[]`.
  return items.filter((item) => item !== false);
}
