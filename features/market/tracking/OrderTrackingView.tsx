import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { platformTime } from '@/core/clock/platformTime';
import { useCommunity } from '@/core/communities/useCommunity';
import { useSuspended } from '@/core/communities/useSuspended';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { dmQuery } from '@/core/queries/directChats';
import { writesFree } from '@/features/dm/member/dmState';
import { askedFor } from '@/features/intake/askedFor';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { IntakePrompt } from '@/features/intake/IntakePrompt';
import { YoureIn } from '@/features/payments/included/YoureIn';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { useActionBarRoom } from '@/kit/buttons/useActionBarRoom';
import { Note } from '@/kit/cards/Note';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SkeletonCard } from '@/kit/states/Skeleton';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { goBack } from '@/shell/goBack';
import { LoadFailed } from '@/shell/LoadFailed';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { toHref } from '@/shell/toHref';

import { askSellerHref, orderHelpHref } from '../marketHrefs';
import { useMyMarketOrder } from '../marketReads';
import { UnlocksProgram, UnlocksReview, UnlocksTests, useSellsReview } from '../notes/unlocks';
import {
  isKept,
  orderCourses,
  orderFiles,
  orderPacks,
  orderUnlocks,
  PAID_STATUSES,
} from '../orders/orderFiles';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { useSeenPaid } from '../orders/useSeenPaid';
import { ChangeOrder, ChangeOrderAddress } from './ChangeOrder';
import { OrderDetails } from './OrderDetails';
import { BoughtFiles, OrderDownloads } from './OrderDownloads';
import { hasReadyFiles, orderHead, statusLine } from './orderHead';
import { OrderItems } from './OrderItems';
import { orderNumber } from './orderNumber';
import { OrderStateBar } from './OrderStateBar';
import { OrderStateCards } from './OrderStateCards';
import { orderStateOf } from './orderStateOf';
import { OrderSteps } from './OrderSteps';
import { ReturnDialogs } from './ReturnDialogs';
import { mayAskReturn, useReturnRequest } from './useReturnRequest';

const AwaitedPayment = lazyPart(
  async () => (await import('./AwaitedPayment')).AwaitedPayment,
  () => <SkeletonCard style={styles.awaited} />,
);

interface OrderTrackingViewProps {
  communityId: string;
  orderId: string;
  /** Of the pane that it stands in. */
  onBack?: () => void;
}

/** A buyer's page for one market order. */
export function OrderTrackingView({ communityId, orderId, onBack }: OrderTrackingViewProps) {
  const strings = useStrings();
  const texts = strings.community.orders;
  const router = useRouter();
  const query = useMyMarketOrder(communityId, orderId);
  const record = useCommunity(communityId).data;
  const mine = useCommunityLookup()(communityId);
  const community = mine ?? record;
  const returning = useReturnRequest(communityId, orderId);
  const bottomInset = useSafeBottom();
  const room = useActionBarRoom();
  const now = Math.max(useNow(), platformTime(query.dataUpdatedAt));

  const { suspended } = useSuspended(communityId);
  const chat = useQuery({ ...dmQuery(communityId), enabled: mine !== null }).data;
  // Nobody pays for a word about what they have bought, or finds the chat closed.
  const hasChat = mine !== null && !suspended && !(chat && !writesFree(chat, now));

  const order = query.data;
  const state = order ? orderStateOf(order, now) : null;
  useSeenPaid(order ? [order] : []);
  useKeepTabBar(state ? false : 'me');
  // Whoever is no longer in the community has no other way to it.
  const opened = order && isKept(order) ? orderUnlocks(order.items) : [];
  const isForReview = useSellsReview(communityId, opened);

  const creatorFull = community?.creatorName ?? order?.sellerName ?? strings.market.theCreator;
  const creator = firstName(community?.creatorName) || creatorFull;
  const back = onBack ?? (() => goBack(router, toHref('/orders')));
  const head = order
    ? orderHead(order, state, community?.name ?? '', strings)
    : { title: strings.market.tracking };
  const top = <SubTop {...head} maxWidth={ONE_COLUMN_MAX} onBack={back} />;

  if (!order)
    return (
      <Screen bar={top}>
        {query.isError ? (
          <LoadFailed error={query.error} onBack={back} onRetry={query.refetch} />
        ) : (
          <SkeletonDetail />
        )}
      </Screen>
    );

  const about = strings.market.orderTitle(orderNumber(order));
  const chatHref = toHref(`/community/${communityId}/dm?order=${encodeURIComponent(about)}`);
  const ask =
    mine || (order.paidAt && state !== 'cancelled')
      ? () => router.push(hasChat ? chatHref : askSellerHref(communityId, orderId, about))
      : undefined;
  const getHelp = () => router.push(orderHelpHref(about));
  const isAwaited = order.status === 'pending' && !state;
  const hasFiles = hasReadyFiles(order);
  const isOneThing = order.items.length === 1 && order.items[0]!.quantity === 1;
  const isUnpacked = order.status === 'paid' && !order.shipment;
  // The steps know nothing of money that went back without a return.
  const travels = order.physical && PAID_STATUSES.has(order.status);
  const unlocked = (
    <>
      {isKept(order) ? <YoureIn orderId={orderId} /> : null}
      {opened.map((productId) => (
        <Fragment key={productId}>
          <UnlocksProgram communityId={communityId} productId={productId} />
          <UnlocksTests owned communityId={communityId} productId={productId} />
          <UnlocksReview owned communityId={communityId} productId={productId} />
        </Fragment>
      ))}
    </>
  );
  // What was bought with a parcel does not wait for it.
  const files = !hasFiles &&
    [orderFiles, orderPacks, orderCourses].some((partsOf) => partsOf(order.items).length > 0) && (
      <BoughtFiles order={order} communityId={communityId} />
    );
  const told = (
    <ChangeAnswers
      communityId={communityId}
      owners={askedFor(order.items)}
      orderId={orderId}
      closed={state !== null || order.status !== 'paid' || hasFiles}
    />
  );
  const isHandedOver = !travels && !isAwaited && !hasFiles && !files && opened.length === 0;

  return (
    <View style={styles.page}>
      <Screen bar={top} lowBloom={!state}>
        <View style={styles.blocks}>
          {returning.failure && !order.return ? (
            <Note tone="red" kitIcon="alert" title={texts.returning.failed} text={returning.failure} />
          ) : null}
          {state ? (
            <>
              <OrderStateCards
                order={order}
                state={state}
                creator={creator}
                creatorFull={creatorFull}
                creatorPhoto={publicAssetUrl(record?.creatorAvatarKey)}
                communityName={community?.name}
              />
              {files}
              {unlocked}
              {told}
              {order.paidAt ? <OrderDetails order={order} /> : null}
            </>
          ) : (
            <>
              {isAwaited ? (
                <AwaitedPayment
                  order={order}
                  creator={creator}
                  isFresh={!query.isStale || query.isFetchedAfterMount}
                />
              ) : (
                <Text role="heading" variant="t20" style={styles.status}>
                  {statusLine(order, creator, strings)}
                </Text>
              )}
              {order.status === 'paid' || order.status === 'packed' ? (
                <IntakePrompt communityId={communityId} owners={askedFor(order.items)} orderId={orderId} />
              ) : null}
              {travels ? <OrderSteps order={order} creator={creator} /> : null}
              {files}
              {hasFiles ? (
                <OrderDownloads order={order} communityId={communityId} />
              ) : (
                <OrderItems order={order} />
              )}
              {told}
              {isUnpacked ? <ChangeOrder communityId={communityId} order={order} /> : null}
              {unlocked}
              <OrderDetails order={order}>
                <ChangeOrderAddress
                  communityId={communityId}
                  order={order}
                  creator={creator}
                  mayChange={isUnpacked}
                />
              </OrderDetails>
              <ButtonRow>
                {mayAskReturn(order, now) ? (
                  <Button
                    variant="secondary"
                    kitIcon="repeat"
                    title={texts.returning.open}
                    onPress={returning.open}
                  />
                ) : null}
                {ask ? (
                  <Button variant="secondary" kitIcon="chat" title={texts.ask(creator)} onPress={ask} />
                ) : null}
              </ButtonRow>
              {/* A parcel may never come, whatever its steps say. Nor may a review, or what a seller sends by hand. */}
              {travels || isHandedOver || isForReview || !ask ? (
                <Button variant="quiet" title={texts.state.getHelp} onPress={getHelp} />
              ) : null}
            </>
          )}
        </View>
        {state ? room.spacer : null}
      </Screen>
      {state ? (
        <OrderStateBar
          order={order}
          state={state}
          creator={creator}
          communityId={communityId}
          bottomInset={bottomInset}
          onAsk={ask}
          onGetHelp={getHelp}
          onLayout={room.onLayout}
        />
      ) : null}
      <ReturnDialogs request={returning} creator={creator} isOneThing={isOneThing} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  blocks: { gap: gap.block, paddingTop: 16 },
  status: { marginHorizontal: 4 },
  awaited: { height: 190 },
});
