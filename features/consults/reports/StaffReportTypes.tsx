/*
 * Lists the report types of a community for its staff, archived ones included, and leads to the
 * page where one is made or changed. One query feeds the screen: rows are drawn as soon as it
 * holds at least one type, and every other case goes to ListState, which is given the query, a
 * skeleton and an empty state. A row, the button below the list and the empty state's action all
 * go through the same edit function, with or without an id.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { unstopped } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { reportTypesQuery } from '@/core/queries/consults';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { reportTile } from '../consultWords';
import { useHere } from '../pieces/useHere';

/** All reports that a community sells, with the hidden ones. */
export function StaffReportTypes({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const router = useRouter();
  const back = usePaneBack();
  const {
    nicheA: { consultManage },
    studio,
  } = useStrings();
  const words = consultManage;
  // The rows depend on data alone, so types that are already loaded remain visible if a later read
  // fails. An empty array has length 0 and takes the same branch as missing data.
  const types = useQuery(reportTypesQuery(communityId));
  // With an id the page opens for that type. Without one the spread adds nothing, so the typeId
  // parameter is absent and not the text "undefined". Callers that want a new type wrap this in an
  // arrow function, since a press handler could otherwise pass its event as the id.
  const edit = (typeId?: string) =>
    router.push({
      pathname: '/community/[id]/consult/report-type',
      params: { id: communityId, ...(typeId && { typeId }) },
    });
  // Archived types are kept in the list and differ only by their grey label, so they can still be
  // opened. A missing soldOrders is shown as 0, and the price is held in paise until rupees()
  // formats it.
  return (
    <Screen
      bar={
        <SubTop
          title={words.typesTitle}
          subtitle={studio.crumb(useHere(communityId)?.name ?? '')}
          onBack={back}
        />
      }
    >
      {types.data?.length ? (
        <Stack style={{ paddingTop: 12 }}>
          <PurposeLine text={words.typesPurpose} />
          <Card kind="list" divided>
            {types.data.map((type) => (
              <Row
                key={type.id}
                wrap
                leading={<KitTile round {...reportTile(type.title)} />}
                title={words.typeTitle(type.title, rupees(type.pricePaise))}
                meta={words.typeMeta(unstopped(type.description), type.dueHours, type.soldOrders ?? 0)}
                right={
                  type.archivedAt ? (
                    <GroupTypeLine tone="grey" text={words.hidden} />
                  ) : (
                    <GroupTypeLine tone="green" text={words.live} />
                  )
                }
                onPress={() => edit(type.id)}
              />
            ))}
          </Card>
          <Button variant="secondary" kitIcon="plus" title={words.newType} onPress={() => edit()} />
          <Note kitIcon="clock" tone="meta" text={words.lateRule} />
        </Stack>
      ) : (
        <ListState
          query={types}
          skeleton={<SkeletonList variant="row" count={4} />}
          empty={
            <EmptyState
              icon="file-text"
              title={words.noTypes}
              body={words.noTypesBody}
              action={words.newType}
              onAction={() => edit()}
            />
          }
        />
      )}
    </Screen>
  );
}
