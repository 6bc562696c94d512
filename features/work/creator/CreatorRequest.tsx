import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import { stageOf } from '@/contract/agreed/work';
import type { WorkRequest } from '@/contract/workRequests';
import { useErrorText } from '@/core/api/useErrorText';
import { useMay } from '@/core/communities/useMay';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { showDialog } from '@/core/overlays/dialogs';
import { useAuth } from '@/core/session/useAuth';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { MoreButton } from '@/kit/buttons/MoreButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { useOpenWhileWriting } from '@/shell/frame/useOpenWhileWriting';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/stringsFor';

import { Stars } from '../pieces/Stars';
import { UsedBar } from '../pieces/UsedBar';
import { GivenRating } from '../request/InlineRating';
import type { RequestPageProps } from '../request/RequestPageProps';
import { ClosedThread } from '../thread/ClosedThread';
import { EarlierQuotes } from '../thread/EarlierQuotes';
import { QuoteCard } from '../thread/QuoteCard';
import { RequestThread } from '../thread/RequestThread';
import { StatusCard } from '../thread/StatusCard';
import { hasSteps, WorkStepsCard } from '../thread/WorkSteps';
import { closeReasonText, requestTitleOf, stepOf } from '../thread/workStatus';
import { ParcelCard, RequesterCard, SaidCard, WorkMoneyCard } from './cards';
import { CreatorNotes, NotesSheet } from './CreatorNotes';
import { creatorCopy, creatorNewPage, type CreatorStateKind, creatorStateKind } from './creatorState';
import { DeclineSheet } from './DeclineSheet';
import { useMainAction } from './useMainAction';

/**
 * A request on its creator's side: a new one, one in a state that needs more, or any other. It is one page through all of
 * them: whoever writes in a sheet over it keeps that when a colleague moves the request on.
 */
export function CreatorRequest(props: RequestPageProps) {
  const { request: r, communityId } = props;
  const strings = useStrings();
  const kind = creatorStateKind(r);
  const isUsual = !kind && !creatorNewPage(r);
  // The member may pay while somebody writes in them.
  const showsNotes = useOpenWhileWriting(isUsual);
  return (
    <CreatorPage {...props} hasSheet={!isUsual}>
      {kind ? stateBlock(r, kind, strings) : null}
      {isUsual && r.status === 'in_progress' ? <SaidCard r={r} kind="revision" /> : null}
      <RequesterCard r={r} />
      {r.shippingAddress ? <ParcelCard r={r} /> : null}
      {r.paidPaise > 0 ? <WorkMoneyCard r={r} /> : null}
      {(kind === 'changes' || r.status === 'quoted') && r.quote ? <QuoteCard q={r.quote} /> : null}
      <EarlierQuotes r={r} />
      {isUsual && r.rating ? <GivenRating r={r} /> : null}
      {showsNotes ? <CreatorNotes key={r.id} r={r} communityId={communityId} /> : null}
    </CreatorPage>
  );
}

/** What the member said or did that brought the request into its state. */
function stateBlock(r: WorkRequest, kind: CreatorStateKind, { work }: Strings): ReactNode {
  switch (kind) {
    case 'disputed':
    case 'changes':
      return <SaidCard r={r} kind={kind} />;
    case 'revision':
      return (
        <Stack>
          <SaidCard r={r} kind={kind} />
          <Card>
            <UsedBar used={r.revisionsUsed} all={r.quote?.revisions ?? r.revisionsUsed} />
          </Card>
        </Stack>
      );
    case 'rated':
      return (
        <Card>
          <Stars value={r.rating ?? 0} size={26} />
          <Text variant="m">{work.ratedCreator(r.rating ?? 0)}</Text>
          {r.ratingNote ? <Text>{r.ratingNote}</Text> : null}
        </Card>
      );
    default:
      return null;
  }
}

interface CreatorPageProps extends RequestPageProps {
  /** The notes open from the menu instead of standing on the page. */
  hasSheet: boolean;
  children: ReactNode;
}

function CreatorPage({ communityId, request: r, step, hasSheet, children }: CreatorPageProps) {
  const router = useRouter();
  const strings = useStrings();
  const { commerce, work } = strings;
  const words = work.creatorPage;
  const errorText = useErrorText();
  const [sheet, setSheet] = useState<'notes' | 'decline' | null>(null);
  const first = firstName(r.requester.name);
  const myId = useAuth(({ session }) => session?.account.id);
  const { isOver, ...copy } = creatorCopy(strings, r, first, myId);
  const base = `/(app)/community/${communityId}/work`;
  const closedBecause = closeReasonText(strings, r);
  const isBeforeWork = ['requested', 'quoted', 'changes_requested'].includes(r.status);
  const left = rupees(r.paidPaise - r.refundedPaise);

  // Of begun work, or of what arrived with a problem, a part can stay here, once its member agrees.
  const isBegun = ['in_progress', 'proof_sent'].includes(stageOf(r));
  const partBody = isBegun ? words.callOffPartBody : r.status === 'disputed' && words.problemPartBody;
  const callOff = () =>
    showDialog({
      title: words.callOffTitle,
      message: [words.callOffBody(first, left), partBody && partBody(first)].filter(Boolean).join(' '),
      buttons: [
        { label: words.callOffYes(left), kind: 'danger', onPress: () => void step.act('cancel', {}) },
        ...(partBody
          ? [
              {
                label: words.callOffPart,
                kind: 'quiet',
                onPress: () => router.push(toHref(`/(app)/community/${communityId}/orders`)),
              } as const,
            ]
          : []),
        { label: words.keep, kind: 'quiet' },
      ],
    });
  const takeBack = ({ deliveredAt }: { deliveredAt: string }) =>
    confirmAction({
      title: r.shipment ? words.notPostedTitle : words.takeBackTitle,
      message: (r.shipment ? words.notPostedBody : words.takeBackBody)(first),
      confirmLabel: r.shipment ? words.notPostedYes : words.takeBack,
      cancelLabel: strings.common.cancel,
      onConfirm: () => void step.act('take-back', { deliveredAt }),
    });
  const message = useMessageMember(communityId);
  const mayWrite = useMay(communityId)('inbox.manage');
  const { membershipId } = r.requester;
  const more: SheetListItem[] = [
    ...(membershipId && mayWrite
      ? [
          {
            key: 'write',
            icon: 'chat',
            label: strings.community.sell.order.write(first),
            onPress: () =>
              message.mutate(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) }),
          } as const,
        ]
      : []),
    // Until it is paid, a price that was a mistake can be replaced.
    ...(r.status === 'quoted' && r.can.quote
      ? [
          {
            key: 'quote',
            icon: 'edit',
            label: work.reviseQuote,
            onPress: () => router.push(toHref(`${base}/${r.id}/quote`)),
          } as const,
        ]
      : []),
    ...(hasSheet
      ? [{ key: 'notes', icon: 'edit', label: words.notes, onPress: () => setSheet('notes') } as const]
      : []),
    ...(r.can.takeBack && r.deliveredAt
      ? [
          {
            key: 'back',
            icon: 'refresh',
            danger: true,
            label: r.shipment ? words.notPosted : words.takeBack,
            onPress: () => takeBack({ deliveredAt: r.deliveredAt! }),
          } as const,
        ]
      : []),
    ...(isBeforeWork
      ? [
          {
            key: 'no',
            icon: 'x',
            danger: true,
            label: words.decline,
            onPress: () => setSheet('decline'),
          } as const,
        ]
      : []),
    ...(['paid', 'in_progress', 'proof_sent', 'disputed'].includes(r.status)
      ? [{ key: 'off', icon: 'x', danger: true, label: words.callOff, onPress: callOff } as const]
      : []),
  ];
  const action = useMainAction({ communityId, request: r, step });
  return (
    <>
      <ActionScreen
        top={
          <SubTop
            title={requestTitleOf(strings, r)}
            subtitle={commerce.hubCrumb(r.communityName)}
            onBack={() => goBack(router, toHref(`${base}/inbox`))}
            right={<MoreButton items={more} />}
          />
        }
        bar={
          creatorNewPage(r) ? (
            <ButtonRow>
              <Button variant="secondary" title={words.decline} onPress={() => setSheet('decline')} />
              {action}
            </ButtonRow>
          ) : (
            action
          )
        }
      >
        <Stack style={{ paddingTop: 12 }}>
          <StatusCard {...copy} step={stepOf(r)} parcel={r.delivery === 'parcel'}>
            {r.lateDays > 0 ? (
              <Text variant="m" tone="danger">
                {work.late(r.lateDays)}
              </Text>
            ) : null}
            {closedBecause ? <Text>{closedBecause}</Text> : null}
          </StatusCard>
          {hasSteps(r) ? <WorkStepsCard r={r} forCreator /> : null}
          {step.error && !sheet ? <Note tone="red" kitIcon="alert" text={errorText(step.error)} /> : null}
          {children}
          {isOver ? <ClosedThread r={r} /> : <RequestThread r={r} />}
        </Stack>
      </ActionScreen>
      {sheet === 'notes' ? (
        <NotesSheet r={r} communityId={communityId} onClose={() => setSheet(null)} />
      ) : null}
      {sheet === 'decline' ? <DeclineSheet request={r} step={step} onClose={() => setSheet(null)} /> : null}
    </>
  );
}
