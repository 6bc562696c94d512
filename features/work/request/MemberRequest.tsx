import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { stageOf } from '@/contract/agreed/work';
import type { WorkRequestStatus } from '@/contract/workRequests';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { ShopHead } from '@/features/market/kit/ShopHead';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { MoreButton } from '@/kit/buttons/MoreButton';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { MtoPhotoRow } from '../pieces/SampleImage';
import { UsedBar } from '../pieces/UsedBar';
import { ClosedThread } from '../thread/ClosedThread';
import { EarlierQuotes } from '../thread/EarlierQuotes';
import { OrderSteps } from '../thread/OrderSteps';
import { QuoteCard } from '../thread/QuoteCard';
import { Thread } from '../thread/Thread';
import { hasSteps, WorkStepsCard } from '../thread/WorkSteps';
import { requestTitleOf, STATUS_TONE, stepOf } from '../thread/workStatus';
import { ymd } from '../thread/workTimes';
import { DoneBar } from './DoneBar';
import { DonePage, HandedOver, Parcel } from './DonePage';
import { InlineRating } from './InlineRating';
import { useClosed, useMakerBack } from './makerAway';
import { PageToastHost } from './PageToastHost';
import type { RequestPageProps } from './RequestPageProps';
import { doneKindOf, hasFreeChange, hasMoney, memberAction, memberCopy, piecePhotos } from './requestRules';
import { SheetError } from './SheetError';
import { useMemberSheets } from './useMemberSheets';
import { useMoreActions } from './useMoreActions';

/** A request on the side of the member who asked. */
export const MemberRequest = (props: RequestPageProps) => (
  <PageToastHost>
    <Page {...props} />
  </PageToastHost>
);

function Page(props: RequestPageProps) {
  const { request: r } = props;
  const router = useRouter();
  const strings = useStrings();
  const { page } = strings.work;
  const sheets = useMemberSheets(props);
  const more = useMoreActions(props, sheets);
  const kind = doneKindOf(r);
  const title = requestTitleOf(strings, r);
  const crumb = page.crumb(r.communityName);
  return (
    <>
      <ActionScreen
        top={
          <SubTop
            title={kind ? title : ''}
            subtitle={kind ? crumb : null}
            line={kind !== null}
            onBack={() => goBack(router, toHref('/work-requests'))}
            right={<MoreButton items={more} />}
          />
        }
        bar={
          kind ? (
            <DoneBar {...props} kind={kind} sheets={sheets} />
          ) : memberAction(strings, r) || hasFreeChange(r) ? (
            <MainBar {...props} sheets={sheets} />
          ) : null
        }
      >
        {kind ? (
          <Stack style={styles.page}>
            <DonePage
              kind={kind}
              r={r}
              first={sheets.first}
              onReport={() => sheets.open('report')}
              onRate={(stars) => sheets.open('rate', stars)}
              allMessages={<ClosedThread r={r} />}
            />
            {sheets.pageError ? <SheetError error={sheets.pageError} /> : null}
          </Stack>
        ) : (
          <Stack style={styles.page}>
            <ShopHead title={title} sub={crumb} />
            {/* Whoever pays the rest of reported work finds its files open. */}
            {stageOf(r) === 'delivered' ? <HandedOver r={r} /> : null}
            <Progress {...props} first={sheets.first} />
            {sheets.pageError ? <SheetError error={sheets.pageError} /> : null}
            {stageOf(r) === 'proof_sent' ? <MtoPhotoRow size={104} ids={piecePhotos(r)} /> : null}
            {/* Of reported work another piece may be on its way. */}
            {stageOf(r) === 'delivered' && r.shipment ? <Parcel r={r} /> : null}
            {hasFreeChange(r) && r.quote ? (
              <Card>
                <UsedBar used={r.revisionsUsed} all={r.quote.revisions} />
              </Card>
            ) : null}
            {r.quote ? <Agreed {...props} /> : null}
            {r.can.rate || r.rating ? (
              <InlineRating
                r={r}
                busy={props.step.busy}
                onRate={(rating, note) =>
                  void sheets.run(props.step.act('rate', { rating, ...(note && { note }) }))
                }
              />
            ) : null}
            <EarlierQuotes r={r} />
            {hasSteps(r) ? <WorkStepsCard r={r} /> : null}
            <Thread r={r} />
          </Stack>
        )}
      </ActionScreen>
      {sheets.sheets}
    </>
  );
}

const OVER: readonly WorkRequestStatus[] = ['resolved', 'cancelled', 'declined'];

function Progress({ communityId, request: r, first }: RequestPageProps & { first: string }) {
  const router = useRouter();
  const strings = useStrings();
  const back = useMakerBack(communityId, r);
  const { late, mto, page } = strings.work;
  const { title, meaning, tag } = memberCopy(strings, r, first);
  // Steps that were never taken must not look done.
  const isOver = OVER.includes(r.status);
  return (
    <View>
      <SectionLabel text={page.whereItIs} meta={isOver ? undefined : page.stepOf(stepOf(r) ?? 0)} />
      <Card kind="list" divided>
        <Row big wrap title={title} meta={meaning} right={<Tag label={tag} tone={STATUS_TONE[r.status]} />} />
        {isOver ? null : (
          <View style={styles.steps}>
            <OrderSteps request={r} big />
            {back ? <Text variant="m">{back}</Text> : null}
            {r.lateDays > 0 ? (
              <Text variant="m" tone="danger">
                {late(r.lateDays)}
              </Text>
            ) : null}
            {r.status === 'disputed' && r.disputeTicketId ? (
              <Button
                variant="mini"
                accent
                icon="help-circle"
                title={mto.openTicket}
                onPress={() => router.push(toHref(`/help/${r.disputeTicketId}`))}
              />
            ) : null}
          </View>
        )}
      </Card>
    </View>
  );
}

/** The price: in full while it waits for an answer, later as a way to what was agreed. */
function Agreed({ communityId, request: r }: RequestPageProps) {
  const router = useRouter();
  const { memberPage, quote } = useStrings().work;
  if (!r.quote) return null;
  if (r.can.approve) return <QuoteCard q={r.quote} />;
  const isAgreed = r.paidPaise > 0;
  return (
    <Card kind="list">
      <Row
        chevron
        title={isAgreed ? memberPage.agreed : memberPage.quoteTitle}
        meta={dotted(quote.version(r.quote.version), isAgreed && quote.readyOn(ymd(r.quote.deliverBy)))}
        onPress={() => router.push(toHref(`/community/${communityId}/work/${r.id}/quote`))}
      />
    </Card>
  );
}

interface MainBarProps extends RequestPageProps {
  sheets: Pick<ReturnType<typeof useMemberSheets>, 'open' | 'run'>;
}

/** The one thing to do next, and beside it the way to another price, or to a free change. */
export function MainBar({ communityId, request: r, step, sheets }: MainBarProps) {
  const strings = useStrings();
  const closed = useClosed(communityId, r);
  const { askChange, askOther } = strings.work.memberPage;
  const action = memberAction(strings, r);
  const press = () => {
    if (action?.does !== 'accept') sheets.open('pay');
    else if (hasMoney(r)) sheets.open('accept');
    else void sheets.run(step.act('accept'));
  };
  return (
    <ButtonStack>
      {action ? (
        <Button
          send
          icon={action.icon}
          title={step.payLabel ?? action.title}
          loading={step.busy}
          whyNot={!step.payLabel && closed}
          onPress={press}
        />
      ) : null}
      {(action?.does === 'approve' && !r.payFirst) || hasFreeChange(r) ? (
        <Button
          variant="secondary"
          title={r.can.approve ? askOther : askChange}
          onPress={() => sheets.open('changes')}
        />
      ) : null}
    </ButtonStack>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 12 },
  steps: { gap: 12, padding: 16 },
});
