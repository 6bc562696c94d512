import type { SupportTicket } from '@/contract/help';
import type { JoinRequest } from '@/contract/members';
import type { HeldItem, ModerationAppeal } from '@/contract/moderation';

import { AppealCard } from './appeals/AppealCard';
import type { AppealOutcome } from './appeals/useDecideAppeal';
import { HeldCard } from './held/HeldCard';
import type { HeldAction } from './held/QueueCardRest';
import { AccessCard } from './requests/AccessCard';
import { OrderTicketCard, type OrderTicketCardProps } from './requests/OrderTicketCard';

/** Anything that waits for the team; `at` is when it began to. */
export type DeskRow = { at: string } & (
  | { kind: 'queue'; item: HeldItem }
  | { kind: 'appeal'; item: ModerationAppeal }
  | { kind: 'access'; item: JoinRequest }
  | { kind: 'order'; item: SupportTicket }
);

interface RequestRowProps extends Partial<Omit<OrderTicketCardProps, 'ticket'>> {
  row: DeskRow;
  onReview?: (item: HeldItem, action: HeldAction) => void;
  onMore?: (item: HeldItem) => void;
  onAppeal?: (appeal: ModerationAppeal, outcome: AppealOutcome) => void;
  onAccess?: (request: JoinRequest, approve: boolean) => void;
}

const none = () => undefined;

/** The card of one row, with all that can be decided about it. */
export function RequestRow(props: RequestRowProps) {
  const { row, onReview = none, onMore, onAppeal = none, onAccess = none } = props;
  const { draft = '', onDraft = none, onReply = none, onRefund = none, onResolve = none } = props;
  switch (row.kind) {
    case 'queue':
      return <HeldCard item={row.item} onReview={onReview} onMore={onMore} />;
    case 'appeal':
      return <AppealCard appeal={row.item} onDecide={onAppeal} />;
    case 'access':
      return <AccessCard request={row.item} onDecide={onAccess} />;
    case 'order':
      return <OrderTicketCard ticket={row.item} {...{ draft, onDraft, onReply, onRefund, onResolve }} />;
    default:
      return null;
  }
}
