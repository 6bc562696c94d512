/*
 * Shows the written reports a community sells, as one page for two audiences. useConsultStaff
 * decides which: staff see orders to write, offers that lead to editing, and orders already
 * written; a member sees offers that lead to ordering, and their own reports. Report types are
 * read for both and hold back the page until they arrive, whereas the orders are asked for on
 * behalf of staff alone.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery, reportTypesQuery } from '@/core/queries/consults';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';

import { useConsultBack } from '../chat/useConsultBack';
import { consultHref } from '../consultHrefs';
import { MyReports } from '../reports/MyReports';
import { OrdersToWrite, OrdersWritten } from '../reports/StaffToWrite';
import { useCreatorName } from '../reports/useCreatorName';
import { useConsultStaff } from '../useConsultStaff';

const VIOLET = '#7C3AED';

/** Work that is looked at and answered in writing. */
export function PortfolioReviews({ communityId }: { communityId: string }) {
  const router = useRouter();
  const back = useConsultBack(communityId);
  const staff = useConsultStaff(communityId);
  const { consult, consultManage } = useStrings().nicheA;
  const words = consultManage.portfolio;
  const { short, community } = useCreatorName(communityId);
  const types = useQuery(reportTypesQuery(communityId));
  // Stays undefined while the types are not there, which differs from an empty array: undefined
  // leads to the loading screen below, empty leads to the text for "no offers". A `?? []` here
  // would show that text during loading. Archived types are left out for staff as well.
  const live = types.data?.filter(({ archivedAt }) => !archivedAt);
  // The query is switched off for members, whose branch draws MyReports instead of these orders.
  // For staff the list is empty until it arrives, and the page does not wait for it.
  const orders = useQuery({ ...allReportOrdersQuery(communityId), enabled: staff }).data ?? [];
  const go = (page: string) => router.push(consultHref(communityId, page));
  // Built once and used by both returns, so the title and the way back are there during loading
  // too.
  const bar = <SubTop title={words.title} subtitle={community} onBack={back} />;
  // Stands after the last hook, since each render has to call the same hooks in the same order.
  if (!live)
    return (
      <Screen bar={bar}>
        <PageLoad query={types} communityId={communityId} communityName={community} />
      </Screen>
    );
  // The purpose line, the label and the card appear only when something is on offer. The price
  // button has two meanings: for staff it opens the type by `typeId`, for a member it starts an
  // order with `reportTypeId`. With no offers, staff are led to create a type and a member to the
  // chat with the creator; the orders or own reports below are drawn either way, so earlier work
  // stays within reach.
  return (
    <Screen bar={bar}>
      <Stack style={{ paddingTop: 12 }}>
        {live.length > 0 ? <PurposeLine text={staff ? words.purposeStaff : words.purpose(short)} /> : null}
        {staff ? <OrdersToWrite {...{ communityId, orders }} /> : null}
        {live.length > 0 ? <SectionLabel text={staff ? words.offersStaff : words.offers} /> : null}
        {live.length > 0 ? (
          <Card kind="list" divided>
            {live.map(({ id, title, description, dueHours, pricePaise }) => (
              <Row
                key={id}
                wrap
                leading={<KitIcon name="pen" size={22} color={VIOLET} />}
                title={title}
                meta={[description, words.within(dueHours)].filter(Boolean).join(' · ')}
                right={
                  <Button
                    variant="mini"
                    miniTone={staff ? 'soft' : 'p'}
                    title={rupees(pricePaise)}
                    onPress={() => go(staff ? `report-type?typeId=${id}` : `start?reportTypeId=${id}`)}
                  />
                }
              />
            ))}
          </Card>
        ) : staff ? (
          <EmptyState
            kitIcon="pen"
            title={words.noneStaff}
            body={words.noneStaffBody}
            action={words.manage}
            onAction={() => go('report-type')}
          />
        ) : (
          <EmptyState
            kitIcon="pen"
            title={words.none}
            body={words.noneBody}
            action={consult.askName(short)}
            onAction={() => router.push(toHref(`/community/${communityId}/dm`))}
          />
        )}
        {staff ? <OrdersWritten {...{ communityId, orders }} /> : <MyReports communityId={communityId} />}
      </Stack>
    </Screen>
  );
}
