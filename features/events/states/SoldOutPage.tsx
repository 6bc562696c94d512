import { useStrings } from '@/core/locale/useStrings';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useAskCreator } from '@/shell/communities/useAskCreator';

import {
  BuyEvent07Buttons as AskOrWait,
  BuyEvent07Section1 as HowTheWaitlistWorks,
} from '../designs/BuyEvent07';
import { eventPrice } from '../tiers/tierWords';
import { HeadCard } from './HeadCard';
import { PageHeader, type StatePageProps } from './PageHeader';
import { useMayAskHost } from './useMayAskHost';

interface SoldOutPageProps extends StatePageProps {
  joining: boolean;
  onJoin: () => void;
  errorText?: string | null;
}

export function SoldOutPage({
  creatorName,
  joining,
  onJoin,
  errorText,
  children,
  ...page
}: SoldOutPageProps) {
  const { event, communityId } = page;
  const strings = useStrings();
  const { state } = strings.community.events;
  const ask = useAskCreator(communityId, creatorName);
  const mayAsk = useMayAskHost(communityId);
  const seats = event.tiers.reduce((sum, { sold }) => sum + sold, 0);
  const taken = state.seatsTaken(seats, event.waitlistCount);
  const bar = (
    <>
      {errorText ? <Note tone="red" kitIcon="alert" text={errorText} /> : null}
      <AskOrWait
        asks={mayAsk}
        onAskHost={ask.onPress}
        onJoinWaitlist={() => onJoin()}
        buttons={{ onJoinWaitlist: { loading: joining } }}
      />
    </>
  );
  const price = event.fromPricePaise > 0 ? eventPrice(event, strings) : strings.events.tiers.free;
  return (
    <PageHeader {...page}>
      <FlowPage bar={bar} sum={state.placeInLine(event.waitlistCount + 1)} amount={price}>
        <HeadCard
          event={event}
          communityId={communityId}
          tag={<Tag label={strings.events.soldOut} tone="danger" />}
        >
          <ProgressBar value={1} tone="scarce" accessibilityLabel={taken} />
          <Text variant="m">{taken}</Text>
        </HeadCard>
        <HowTheWaitlistWorks />
        {children}
      </FlowPage>
    </PageHeader>
  );
}
