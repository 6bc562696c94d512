/*
 * Lists the call types that are not archived, each with its price, length, number of bookings and
 * the place where the call happens. The types come from the parent, while the bookings and the
 * connected apps are queried here and only add to a row's small print. A row is drawn without
 * waiting for them, and a part that is not known yet is left out.
 */
import { useQuery } from '@tanstack/react-query';

import type { BookingType } from '@/contract/bookings';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { connectedAppsQuery } from '@/core/queries/administration';
import { bookingListQuery } from '@/core/queries/bookings';
import type { RowItem } from '@/kit/design/RowItem';
import { EmptyState } from '@/kit/states/EmptyState';

import { ManageSell17Card as CallTypeRows } from '../designs/ManageSell17';
import { host } from '../meetingLinks';
import { useTypeWords } from '../useTypeWords';

interface CallTypesProps {
  communityId: string;
  types: BookingType[];
  /** Opens the form, with null for a new type. Left out for who may only read. */
  openForm?: (type: BookingType | null) => void;
}

/** The calls that are on offer, for the team. */
export function CallTypes({ communityId, types, openForm }: CallTypesProps) {
  const { callsManage: words, events, integrations } = useStrings();
  const { price } = useTypeWords();
  const bookings = useQuery(bookingListQuery(communityId)).data;
  const mayReadApps = useMay(communityId)('settings.manage');
  const apps = useQuery({ ...connectedAppsQuery(communityId), enabled: mayReadApps }).data;
  // This is undefined both when the apps are unknown and when none of them makes links. The next
  // line tells the two apart by apps itself: unknown adds nothing to the row, while a loaded list
  // without a maker gives noLink.
  const maker = apps?.find(({ makesLinks, status }) => makesLinks && status === 'connected');
  // Whoever cannot see the apps does not know whether a link is missing.
  const madeBy = maker ? integrations.apps[maker.kind]?.name : apps && words.noLink;
  const offered = types.filter(({ archived }) => !archived);
  if (offered.length === 0)
    return (
      <EmptyState
        kitIcon="video"
        title={words.noTypes}
        action={openForm && words.addType}
        onAction={() => openForm?.(null)}
      />
    );

  const rows = offered.map(({ id, title, pricePaise, durationMinutes, mode, meetingUrl }): RowItem => {
    // Cancelled calls and other states are not counted. While the bookings load this stays
    // undefined and the count is dropped, whereas an empty array is truthy and gives a count of 0.
    const booked = bookings?.filter(
      ({ type, status }) => type.id === id && (status === 'confirmed' || status === 'completed'),
    );
    // A type's own link wins, even for an audio call; the phone and the connected app matter only
    // without one.
    const where = meetingUrl ? host(meetingUrl) : mode === 'audio' ? words.phone : madeBy;
    return {
      key: id,
      text: `${title} · ${price(pricePaise)}`,
      meta: [events.book.minutes(durationMinutes), booked && words.booked(booked.length), where]
        .filter(Boolean)
        .join(' · '),
      lead: { k: 'tile', icon: mode === 'audio' ? 'phone' : 'video' },
      action: openForm && { label: words.edit },
    };
  });
  const open = openForm && (({ key }: RowItem) => openForm(offered.find(({ id }) => id === key) ?? null));
  return <CallTypeRows rows1={rows} onOpen={open} onAction={open} />;
}
