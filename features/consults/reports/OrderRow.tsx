/*
 * Draws one report order for those who work on it: the buyer, a line about the order, and at the
 * end a tag, a word or a button that depends on the status. An order in progress counts down the
 * hours to its due time and is marked late when they run out. The hour count, the buyer's name and
 * the button to write to the buyer are exported, so that other views can treat an order the same
 * way.
 */
import { useRouter } from 'expo-router';

import type { ReportOrder } from '@/contract/consults';
import { useMay } from '@/core/communities/useMay';
import { ENGLISH, weekday } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Row } from '@/kit/rows/Row';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { dayOf } from '../consultTimes';

/**
 * Since hoursLeft rounds up, 90 minutes before the due time give 2, one minute before gives 1, the
 * exact moment gives 0 and 90 minutes after give -1.
 */
const HOUR_MS = 3_600_000;

/** Whole hours until then: 0 or less once it has passed, null without a time. */
export const hoursLeft = (dueAt: string | undefined, now: number) =>
  dueAt ? Math.ceil((Date.parse(dueAt) - now) / HOUR_MS) : null;

/**
 * An empty name falls back to the alias too, as || treats '' like a missing value.
 */
export const buyerName = ({ member }: Pick<ReportOrder, 'member'>) => member.name || member.alias;

/** One order in the lists of those who write. */
export function OrderRow({ communityId, o }: { communityId: string; o: ReportOrder }) {
  const router = useRouter();
  const name = buyerName(o);
  // The initial is taken from the spread name, which splits by code points: a first character such
  // as an emoji is not cut in half, as name[0] would do.
  return (
    <Row
      wrap
      leading={
        <PersonPhoto
          size={44}
          name={name}
          letters={[...name][0]?.toUpperCase()}
          uri={publicAssetUrl(o.member.avatarKey)}
        />
      }
      title={name}
      meta={useOrderLine(o)}
      right={<End communityId={communityId} o={o} />}
      onPress={() =>
        router.push({
          pathname: '/community/[id]/consult/reports/[orderId]',
          params: { id: communityId, orderId: o.id },
        })
      }
    />
  );
}

/**
 * Calls a hook, so OrderRow has to call it on each render and never under a condition.
 */
function useOrderLine({ status, reportType: { title }, deliveredAt, paidAt, createdAt }: ReportOrder) {
  const words = useStrings().nicheA.consultManage;
  const paid = paidAt ?? createdAt;
  if (status === 'awaiting_details') return words.noDetailsLine(title);
  if (status === 'delivered') return words.sentLine(title, dayOf(deliveredAt ?? paid));
  // Orders in progress, refunded or cancelled share this line; what sets them apart is the end of
  // the row.
  return words.paidLine(title, weekday(paid, ENGLISH));
}

interface AskBuyerProps {
  communityId: string;
  o: ReportOrder;
  variant: 'mini' | 'quiet';
}

/** Leads to the chat with the buyer, for those who may write there. */
export function AskBuyer({ communityId, o, variant }: AskBuyerProps) {
  const words = useStrings().nicheA.consultManage;
  const message = useMessageMember(communityId);
  const mayWrite = useMay(communityId)('inbox.manage');
  const { membershipId } = o.member;
  // Without a membershipId there is nobody to address the message to, and without the inbox.manage
  // permission the button is left out.
  return membershipId && mayWrite ? (
    <Button
      variant={variant}
      kitIcon={variant === 'quiet' ? 'chat' : undefined}
      title={words.ask}
      loading={message.isPending}
      onPress={() =>
        message.mutate(membershipId, { onError: (error) => showToast(error, { tone: 'failed' }) })
      }
    />
  ) : null;
}

function End({ communityId, o }: { communityId: string; o: ReportOrder }) {
  const { status, dueAt } = o;
  // Asks for a new time each minute, so that the hours and the change to late follow the clock
  // without new data.
  const now = useNow(60_000);
  const { consult, nicheA } = useStrings();
  const words = nicheA.consultManage;
  const hours = hoursLeft(dueAt, now);
  if (status === 'awaiting_details') return <AskBuyer communityId={communityId} o={o} variant="mini" />;
  // An order without a due time is not late, hence the separate test for null, which would fail
  // hours > 0. With a due time, 1 hour or more gives the gold tag, and 0 or less the late one.
  if (status === 'in_progress')
    return hours === null || hours > 0 ? (
      <Tag tone="gold" label={words.dueIn(hours ?? 0)} />
    ) : (
      <Tag tone="danger" label={consult.late} />
    );
  if (status === 'late_refunded') return <Tag tone="danger" label={nicheA.consultStaff.missedTag} />;
  return status === 'cancelled' ? null : <GroupTypeLine tone="green" text={words.sentWord} />;
}
