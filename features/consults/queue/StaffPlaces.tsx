/*
 * Lists the links from a community's consult queue to its other consult pages, with the reports
 * still to be written first. Most rows go through consultHref by way of one small handler factory,
 * while bookings lead to the events pages.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { reportTypesQuery } from '@/core/queries/consults';
import { toHref } from '@/shell/toHref';

import { InRow, RowsCard } from '../cards/rows';
import { consultHref } from '../consultHrefs';
import { ToWriteRow } from './ToWriteRow';

interface StaffPlacesProps {
  communityId: string;
  /** Where this kind of community sets up its consults. */
  settings: 'rates' | 'setup';
}

/** The way to all else about a community's consults. */
export function StaffPlaces({ communityId, settings }: StaffPlacesProps) {
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  // Archived types don't count. Until the query has data the count is 0, and the row then shows no
  // meta instead of a zero.
  const onSale =
    useQuery(reportTypesQuery(communityId)).data?.filter(({ archivedAt }) => !archivedAt).length ?? 0;
  // Returns a handler, so go('history') in the markup navigates on press and not during render.
  const go = (page: string) => () => router.push(consultHref(communityId, page));
  return (
    <RowsCard>
      <ToWriteRow communityId={communityId} />
      <InRow icon="settings" title={words.rates} onPress={go(settings)} />
      <InRow
        icon="cal"
        title={words.bookings}
        onPress={() => router.push(toHref(`/community/${communityId}/events/manage/bookings`))}
      />
      <InRow
        icon="receipt"
        title={words.written}
        meta={onSale > 0 ? words.onSale(onSale) : null}
        onPress={go('reports')}
      />
      <InRow icon="clock" title={words.history} onPress={go('history')} />
      <InRow icon="star" title={words.ratings} onPress={go('ratings')} />
    </RowsCard>
  );
}
