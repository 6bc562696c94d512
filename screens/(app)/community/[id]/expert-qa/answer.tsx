/*
 * Lets a question be answered for an order. The community name comes from a query and is an empty
 * string until it loads.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { AnswerQuestion } from '@/features/consults/reports/AnswerQuestion';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AnswerQuestionPage() {
  const { id, orderId } = useCommunityParams();
  const name = useCommunity(id).data?.name ?? '';
  return <AnswerQuestion communityId={id} communityName={name} orderId={orderId} />;
}
