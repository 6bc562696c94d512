import { useQuery } from '@tanstack/react-query';

import type { ReportGroup } from '@/contract/moderation';
import { useMay } from '@/core/communities/useMay';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { communityReportsQuery } from '@/core/queries/studio';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { useMemberActs } from '@/features/moderation/member/useMemberActs';
import { nameOf } from '@/features/moderation/nameOf';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { ManageSafe20Card3 as ReportsWithZelmora } from '../designs/ManageSafe20';
import { ReportPost } from './ReportPost';
import { useHandleReport } from './useHandleReport';

type OnReport = (item: ReportGroup) => void;

interface ReportsListProps {
  items: readonly ReportGroup[];
  /** The target that is being decided. */
  busyId: string | null;
  onRemove: OnReport;
  onKeep: OnReport;
  /** Somebody whose life is at risk needs an answer before a decision. */
  onMessage?: OnReport;
  onWarn?: OnReport;
  onRestrict?: OnReport;
  onBan?: OnReport;
}

/** Reported posts first; below them what the platform decides. */
export function ReportsList(props: ReportsListProps) {
  const { items, busyId, onRemove, onMessage, onWarn, onKeep, onRestrict, onBan } = props;
  const words = useStrings().manageTab.held;
  const labels: Record<string, string> = words.reportReasons;
  const targets: Record<string, string> = words.reportTargets;
  const reasonsOf = ({ categories }: ReportGroup) =>
    categories.map(({ category, count }) => ({ label: labels[category] ?? labels.other ?? category, count }));
  const others = items.filter(({ message }) => !message);
  return (
    <Stack>
      {items.map((item) => {
        const { message, member, targetId } = item;
        if (!message) return null;
        const about = message.isReply ? words.replyIn : words.reportIn;
        const on = (act?: OnReport) => (member?.mayRestrict && act ? () => act(item) : undefined);
        const onMember = (act?: OnReport) => (member?.hasLeft ? undefined : on(act));
        return (
          <ReportPost
            key={targetId}
            name={nameOf(member)}
            meta={about(message.groupName, shortDateTime(message.createdAt))}
            count={item.reports}
            body={message.body ?? ''}
            post={message}
            reasons={reasonsOf(item)}
            busy={busyId === targetId}
            onRemove={message.since?.kind === 'deleted' ? undefined : () => onRemove(item)}
            onKeep={() => onKeep(item)}
            onMessage={onMember(onMessage)}
            onWarn={onMember(onWarn)}
            onRestrict={onMember(onRestrict)}
            onBan={on(onBan)}
          />
        );
      })}
      {others.length > 0 ? (
        <ReportsWithZelmora
          rows1={others.map((item) => ({
            key: `${item.targetKind}:${item.targetId}`,
            lead: { k: 'tile', icon: item.targetKind === 'account' ? 'user' : 'flag', tone: 'red' },
            text: words.reportedThing(targets[item.targetKind] ?? item.targetKind),
            meta: reasonsOf(item)
              .map(({ label, count }) => (count > 1 ? `${label} (${count})` : label))
              .join(' · '),
            ends: [{ k: 'tag-gold', text: words.withZelmora }],
          }))}
        />
      ) : null}
    </Stack>
  );
}

/** What members reported in the community. */
export function ReportsLane({ communityId }: { communityId: string }) {
  const words = useStrings().manageTab.held;
  const query = useQuery({ ...communityReportsQuery(communityId), refetchOnMount: 'always' });
  const may = useMay(communityId);
  const chat = useMessageMember(communityId);
  const handle = useHandleReport(communityId);
  const member = useMemberActs(communityId);
  if (!query.data?.length)
    return (
      <ListState
        query={query}
        empty={<EmptyState kitIcon="flag" title={words.emptyReportsTitle} body={words.emptyReportsBody} />}
      />
    );
  const askRemove: OnReport = (item) =>
    confirmAction({
      title: words.removeTitle,
      message: words.removeBody,
      confirmLabel: words.removePost,
      cancelLabel: words.cancel,
      onConfirm: () => handle.mutate({ item, action: 'removed' }),
    });
  /** It stands beside "Keep", and nobody but its writer could have the strike taken back. */
  const askWarn: OnReport = (item) =>
    confirmAction({
      title: words.warnTitle(nameOf(item.member)),
      message: words.warnBody,
      confirmLabel: words.sendWarning,
      cancelLabel: words.cancel,
      onConfirm: () => handle.mutate({ item, action: 'warned' }),
    });
  const askBan: OnReport = (item) =>
    item.member &&
    member.askBan({
      membershipId: item.member.membershipId,
      name: nameOf(item.member),
      heldCount: 0,
      messageId: item.targetId,
      onGone: () => handle.mutate({ item, action: 'removed' }),
    });
  return (
    <>
      <ReportsList
        items={query.data}
        busyId={handle.isPending ? handle.variables.item.targetId : null}
        onRemove={askRemove}
        onKeep={(item) => handle.mutate({ item, action: 'kept' })}
        onMessage={
          may('inbox.manage')
            ? ({ member: writer }) =>
                writer &&
                chat.mutate(writer.membershipId, {
                  onError: (error) => showToast(error, { tone: 'failed' }),
                })
            : undefined
        }
        {...(may('members.manage') && {
          onWarn: askWarn,
          onRestrict: (item) => handle.mutate({ item, action: 'warned', member: 'mute' }),
          onBan: askBan,
        })}
      />
      {member.layer}
    </>
  );
}
