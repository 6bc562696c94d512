/*
 * Presents a community's bookable calls with a title and icon that fit its niche. The types that
 * are not archived come from one query, and the chosen one drives the price, the details, the
 * share button and the next free times. Booking goes to a separate page, either without a time
 * from the bar or with the start of a tapped slot. With no type to offer, `NoTypes` takes the
 * place of the page's body.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { BookingType } from '@/contract/bookings';
import type { NicheKey } from '@/contract/niche';
import { firstName } from '@/core/format/firstName';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { bookingTypesQuery } from '@/core/queries/bookings';
import { Mic, PagePurpose } from '@/features/courses/frame/captions';
import { CoursePageFrame } from '@/features/courses/frame/CoursePageFrame';
import { slotChip } from '@/features/events/calls/callWords';
import { firstOpenTimesQuery } from '@/features/events/calls/nextFreeSlots';
import { FactRow } from '@/features/events/facts/FactRow';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Slots } from '@/kit/choices/Slots';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { RichDetails } from '@/kit/richText/RichDetails';
import { ListState } from '@/kit/states/ListState';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { bookPath } from '../callHrefs';
import { NoTypes } from '../NoTypes';
import { TypeChoice } from '../TypeChoice';
import { useTypeWords } from '../useTypeWords';
import { CreatorPhotoRow } from './CreatorPhotoRow';
import { NoteWords } from './NoteWords';

/**
 * Niches not listed here fall back to 3 where the value is read.
 */
const CALL_DAYS_BY_NICHE: Partial<Record<NicheKey, number>> = { business: 4 };
/**
 * An entry here wins over the icon for the call's mode, so a gaming call shows 'upload' even when
 * it is audio only.
 */
const CALL_ICON_BY_NICHE: Partial<Record<NicheKey, KitIconName>> = {
  business: 'file',
  coding_skills: 'users',
  gaming: 'upload',
};

interface DressedCallsProps {
  communityId: string;
  communityName: string;
  niche?: NicheKey | null;
  creatorName: string;
  creatorHandle: string | null;
  creatorPhoto: string | null;
  creatorVerified: boolean;
}

/** A community's calls, under the name and with the sign of its niche. */
export function DressedCalls({
  communityId,
  communityName,
  niche,
  creatorName,
  creatorHandle,
  creatorPhoto,
  creatorVerified,
}: DressedCallsProps) {
  const strings = useStrings();
  const { calls } = strings;
  const { offer } = calls;
  const { price, terms } = useTypeWords();
  const router = useRouter();
  const back = usePaneBack();
  const share = useShareItem(communityId);
  // The niche's own label comes first; the general title serves when the niche has none.
  const title = useNicheHubLabels(niche)('one') ?? offer.title;
  const query = useQuery(bookingTypesQuery(communityId));
  const [wanted, setWanted] = useState<string>();
  const types = query.data?.types.filter(({ archived }) => !archived) ?? [];
  // The first type is chosen until the reader picks another, and again if the picked one is
  // archived or gone after a refetch.
  const type = types.find(({ id }) => id === wanted) ?? types[0];
  // Needs a type to point at, so it is absent while loading and when nothing is offered.
  const shareButton = type && share && (
    <TopButton
      kitIcon="shareArrow"
      label={offer.share}
      onPress={() => share({ slug: 'session', id: type.id, title: type.title })}
    />
  );
  const header = <SubTop title={title} subtitle={communityName} onBack={back} right={shareButton} />;
  // Reached while loading, after a failure and when all types are archived; `NoTypes` gets the
  // query to tell these apart. Hooks have to stay above this return, or their order would change
  // once the types arrive.
  if (!type)
    return (
      <CoursePageFrame header={header}>
        <NoTypes communityId={communityId} query={query} />
      </CoursePageFrame>
    );

  // `at` is the start of a slot. The bar's button calls this through an arrow function, so that
  // the press event is not taken for a time.
  const book = (at?: string) => router.push(toHref(bookPath(communityId, type.id, at)));
  const icon = (niche && CALL_ICON_BY_NICHE[niche]) || (type.mode === 'audio' ? 'phone' : 'video');
  return (
    <CoursePageFrame
      header={header}
      amount={price(type.pricePaise)}
      sum={terms(type)}
      bar={<Button title={calls.book.title} onPress={() => book()} />}
    >
      <PagePurpose text={offer.purpose(firstName(creatorName))} />
      <CreatorPhotoRow
        name={creatorName}
        handle={creatorHandle}
        photo={creatorPhoto}
        verified={creatorVerified}
      />
      {types.length > 1 ? <TypeChoice types={types} chosen={type} onChange={setWanted} /> : null}
      <Mic text={offer.about} />
      <Card>
        <FactRow icon={icon} title={type.title} meta={type.description || terms(type)} />
        {type.details ? <RichDetails source={type.details} /> : null}
      </Card>
      <Mic text={inIndia(offer.next, strings)} />
      <NextTimes
        communityId={communityId}
        type={type}
        days={(niche && CALL_DAYS_BY_NICHE[niche]) || 3}
        onPick={book}
      />
      <NoteWords text={offer.note} />
    </CoursePageFrame>
  );
}

/**
 * `days` both goes into the query and sets the number of columns, so the two stay in step.
 */
interface NextTimesProps {
  communityId: string;
  type: BookingType;
  days: number;
  onPick: (start: string) => void;
}

/**
 * Offers the first open times of one type. The type's id is part of the query, so choosing another
 * type asks for that type's times.
 */
function NextTimes({ communityId, type, days, onPick }: NextTimesProps) {
  const { noTimes } = useStrings().calls;
  const query = useQuery(firstOpenTimesQuery(communityId, type.id, days, indiaDate));
  // An empty answer falls through along with loading and failure, and `ListState` then shows the
  // words for no times, the skeleton or the error. `value` stays null because a tap leads straight
  // to the booking page and leaves no slot selected here.
  if (query.data?.length)
    return <Slots tall cols={days} slots={query.data.map(slotChip)} value={null} onChange={onPick} />;
  return (
    <ListState tight query={query} skeleton={<SkeletonChips />} empty={<Text variant="m">{noTimes}</Text>} />
  );
}
