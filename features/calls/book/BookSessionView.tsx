import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import type { BookingType, CallBooking } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { indiaClock } from '@/core/format/indiaClock';
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { bookingTypesQuery } from '@/core/queries/bookings';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { whenWords } from '@/features/events/calls/callWords';
import { FactRow } from '@/features/events/facts/FactRow';
import { CouponEntry } from '@/features/payments/buy/CouponEntry';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { toHref } from '@/shell/toHref';

import { bookingPath } from '../callHrefs';
import { NoTypes } from '../NoTypes';
import { TypeChoice } from '../TypeChoice';
import { useTypeWords } from '../useTypeWords';
import { BookingQuestions } from './BookingQuestions';
import { PayChoiceSheet } from './PayChoiceSheet';
import { PayForCall } from './PayForCall';
import { TimePicker } from './TimePicker';
import { useBookingFlow } from './useBookingFlow';

/** Where a member picks a call and a time for it. */
export function BookSessionView({ communityId, onBack }: { communityId: string; onBack: () => void }) {
  const { calls } = useStrings();
  const { terms } = useTypeWords();
  const asked = useCommunityParams();
  const community = useCommunity(communityId).data;
  const creator = useMine(communityId)?.creatorName ?? '';
  const query = useQuery(bookingTypesQuery(communityId));
  const [wanted, setWanted] = useState(asked.type);
  const types = query.data?.types.filter(({ archived }) => !archived) ?? [];
  const type = types.find(({ id }) => id === wanted) ?? types[0];
  const header = (
    <SubTop title={calls.book.title} subtitle={creator && calls.book.with(creator)} onBack={onBack} />
  );
  if (!type || (wanted && wanted !== type.id && !query.isFetchedAfterMount && query.isFetching))
    return (
      <CoursePageFrame header={header}>
        <NoTypes communityId={communityId} query={type ? { ...query, data: undefined } : query} />
      </CoursePageFrame>
    );

  const photo = <PersonPhoto name={creator} uri={publicAssetUrl(community?.creatorAvatarKey)} size={46} />;
  const offer = type.id === asked.type ? { at: asked.at, coupon: asked.coupon } : {};
  return (
    <BookType
      key={type.id}
      communityId={communityId}
      type={type}
      creator={creator}
      header={header}
      {...offer}
    >
      {wanted && wanted !== type.id ? <Note tone="gold" kitIcon="info" text={calls.book.typeGone} /> : null}
      {types.length > 1 ? <TypeChoice types={types} chosen={type} onChange={setWanted} /> : null}
      {types.length === 1 || type.description ? (
        <Card>
          {types.length === 1 ? (
            <FactRow icon="video" leading={photo} title={type.title} meta={terms(type)} />
          ) : null}
          {type.description ? <Text tone="muted">{type.description}</Text> : null}
        </Card>
      ) : null}
    </BookType>
  );
}

/** Leads to a call that is the member's already. */
function BookedRow({ booking: { id, communityId, startsAt } }: { booking: CallBooking }) {
  const strings = useStrings();
  const router = useRouter();
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="check" tone="mint" size={40} />}
        title={strings.calls.book.isYours}
        meta={whenWords(startsAt, strings)}
        onPress={() => router.push(toHref(bookingPath(communityId, id)))}
      />
    </Card>
  );
}

interface BookTypeProps {
  communityId: string;
  type: BookingType;
  creator: string;
  header: ReactNode;
  /** A start and a code that the member brings along. */
  at?: string;
  coupon?: string;
  children: ReactNode;
}

function BookType({ communityId, type, creator, header, at, coupon, children }: BookTypeProps) {
  const strings = useStrings();
  const { book } = strings.calls;
  const { price } = useTypeWords();
  const flow = useBookingFlow(communityId, type, creator, at);
  // Tried once: the field is drawn anew after the pay page, and would bring back a code that was taken off.
  const [offered, setOffered] = useState(coupon);
  const { start } = flow.times;
  const when = start ? whenWords(start, strings) : '';
  if (flow.step.at === 'payPage') return <PayForCall flow={flow} type={type} when={when} />;

  const askCoupon = (code: string) =>
    answerOf(
      api.GET('/v1/communities/{communityId}/bookings/coupon', {
        params: { path: { communityId }, query: { typeId: type.id, code } },
      }),
    );
  return (
    <CoursePageFrame
      header={header}
      amount={price(flow.duePaise)}
      sum={when || undefined}
      bar={
        <Button
          send
          title={flow.duePaise > 0 ? book.next : book.bookFree}
          whyNot={!start && book.needTime}
          loading={flow.busy}
          onPress={flow.next}
        />
      }
      overlay={
        <>
          <BookingQuestions flow={flow} creator={firstWords(creator) || creator} when={when} />
          <PayChoiceSheet flow={flow} subtitle={`${type.title} · ${when}`} />
        </>
      }
    >
      <View style={{ gap: 12, pointerEvents: flow.busy ? 'none' : 'auto' }}>
        {flow.earlier ? <CheckingNote earlier={flow.earlier} /> : null}
        {flow.booked.map((booking) => (
          <BookedRow key={booking.id} booking={booking} />
        ))}
        {children}
        {flow.gone ? <Note tone="gold" kitIcon="clock" text={book.timeGone(indiaClock(flow.gone))} /> : null}
        <TimePicker times={flow.times} taken={flow.taken} />
      </View>
      {type.pricePaise > 0 ? (
        <CouponEntry
          productId={type.id}
          ask={askCoupon}
          offered={offered}
          applied={flow.coupon}
          onChange={(next) => {
            setOffered(undefined);
            flow.setCoupon(next);
          }}
          locked={flow.busy}
        />
      ) : null}
      {type.details ? (
        <Card>
          <RichDetails source={type.details} />
        </Card>
      ) : null}
    </CoursePageFrame>
  );
}
