/*
 * Shows a member the report types of one community that can be ordered, each with its price as a
 * button that leads to the start of an order. The report types decide what is drawn, while the
 * consult settings merely supply the name used in the texts. Until the types have arrived the page
 * is a loader; after that, an empty list turns into an invitation to write to the creator. The
 * member's own orders follow in both cases, and the steps and the guidance note come along when
 * there is something to order.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { unstopped } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { useNicheExample } from '@/shell/niche/useNicheExample';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { usePaneBack } from '@/shell/usePaneBack';

import { firstName, reportTile } from '../consultWords';
import { useHere } from '../pieces/useHere';
import { MyReports } from './MyReports';

/** What can be ordered in writing here. */
export function MemberReportTypes({ communityId }: { communityId: string }) {
  useKeepTabBar('index');
  const router = useRouter();
  const back = usePaneBack();
  const {
    nicheA: { consult: words },
    hubUi,
  } = useStrings();
  const here = useHere(communityId);
  const example = useNicheExample();
  const settings = useQuery(consultSettingsQuery(communityId)).data;
  // Kept as the whole query, not just its data, because PageLoad needs it while there is nothing
  // to list.
  const types = useQuery(reportTypesQuery(communityId));
  // Undefined means that the types have not arrived, an empty array that none can be ordered.
  // Three types that are all archived give [], and so the empty state rather than the loader.
  const live = types.data?.filter(({ archivedAt }) => !archivedAt);
  // The settings are not waited for: until they are loaded the name comes from useHere, and
  // failing that it is an empty string.
  const name = firstName(settings?.creator.name ?? here?.creatorName ?? '');
  // Chooses between two wordings, in the purpose line and in the first of the three steps.
  const isChart = here?.niche === 'spiritual_astrology';
  const ask = () => router.push({ pathname: '/community/[id]/dm', params: { id: communityId } });
  const top = <SubTop title={words.reports} subtitle={hubUi.sub(here?.name ?? '')} onBack={back} />;
  // The hooks stand above this return, so that they run in the same order before and after the
  // types arrive.
  if (!live)
    return (
      <Screen bar={top}>
        <PageLoad query={types} communityId={communityId} communityName={here?.name} />
      </Screen>
    );
  return (
    <Screen bar={top}>
      <Stack style={{ paddingTop: 12 }}>
        {live.length > 0 ? (
          <PurposeLine text={(isChart ? words.reportsPurposeChart : words.reportsPurpose)(name)} />
        ) : null}
        {live.length > 0 ? (
          <Card kind="list" divided>
            {live.map((type) => (
              <Row
                key={type.id}
                wrap
                leading={<KitTile round {...reportTile(type.title)} />}
                title={type.title}
                meta={words.reportMeta(unstopped(type.description), type.dueHours)}
                right={
                  <Button
                    variant="mini"
                    miniTone="p"
                    title={rupees(type.pricePaise)}
                    aria-label={`${type.title}, ${rupees(type.pricePaise)}`}
                    onPress={() =>
                      router.push({
                        pathname: '/community/[id]/consult/start',
                        params: { id: communityId, reportTypeId: type.id },
                      })
                    }
                  />
                }
              />
            ))}
          </Card>
        ) : (
          <EmptyState
            icon="file-text"
            title={words.noReports}
            body={words.noReportsBody(name)}
            action={words.askName(name)}
            onAction={ask}
          />
        )}
        <MyReports communityId={communityId} />
        {live.length > 0 ? <SectionLabel text={words.howItWorks} /> : null}
        {live.length > 0 ? (
          <Card>
            <StepLine
              flushEnd
              steps={[
                isChart
                  ? { title: words.howPayBirth, meta: words.howPayBirthMeta }
                  : { title: words.howPay, meta: words.howPayMeta },
                { title: words.howWrites(name), meta: words.howWritesMeta(name) },
                { title: words.howRefund, meta: words.howRefundMeta },
              ]}
            />
          </Card>
        ) : null}
        {live.length > 0 ? <Note kitIcon="shield" tone="meta" text={example('consultGuidance')} /> : null}
      </Stack>
    </Screen>
  );
}
