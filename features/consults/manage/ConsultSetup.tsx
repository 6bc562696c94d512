/*
 * Gathers the work and the settings of a creator's consults on one page: who waits, open and
 * missed report orders, report types with ready templates, then rates, questions and the call.
 * Four reads feed it, but only the settings decide whether the page is drawn; types and orders
 * start as empty lists and their sections fill in when they arrive. Orders are split by status,
 * and the open ones are used twice, for the list and for the count beside their report type. The
 * rates form and the call offer save through the same hook result.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { byText } from '@/core/format/byText';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { allReportOrdersQuery, consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { ManagePage } from '@/features/studio/ManagePage';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';

import { InRow, RowsCard } from '../cards/rows';
import { consultHref } from '../consultHrefs';
import { useHere } from '../pieces/useHere';
import { AvailableCard } from '../queue/AvailableCard';
import { WhoWaits } from '../queue/LiveChats';
import { OrderRow } from '../reports/OrderRow';
import { reportTemplatesFor } from '../reports/templates';
import { CallOffer } from './CallOffer';
import { ConsultQuestions } from './questions';
import { RatesForm } from './RatesForm';
import { useSaveConsultSettings } from './useSaveConsultSettings';

const DAY_MS = 86_400_000;

/** All that is sold in person where chats do not lead: reports, chats, calls. */
export function ConsultSetup({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const router = useRouter();
  // A time that moves on by the minute, so that the due counts below stay right while the page is
  // left open.
  const now = useNow(60_000);
  const {
    consult,
    nicheA: { consultManage },
  } = useStrings();
  const words = consultManage;
  const settings = useQuery(consultSettingsQuery(communityId));
  const types = useQuery(reportTypesQuery(communityId)).data ?? [];
  const orders = useQuery(allReportOrdersQuery(communityId)).data ?? [];
  // The rates form takes this object whole, while the call offer uses only `onSave` and sends the
  // single field `callBookingTypeId`, which leaves the rates out of that change.
  const save = useSaveConsultSettings(communityId);
  // Orders that still wait for the member's details count as open as well. An order without
  // `dueAt` is compared as '~', which stands after the digits in character-code order, so under
  // such a comparison it follows the dated ones.
  const due = orders
    .filter(({ status }) => status === 'in_progress' || status === 'awaiting_details')
    .toSorted((a, b) => byText(a.dueAt ?? '~', b.dueAt ?? '~'));
  // They can still be sent.
  const late = orders.filter(({ status }) => status === 'late_refunded');
  // Counts open orders of one type that are due within the next 24 hours, not by calendar day. At
  // 10:00, one due at 09:00 tomorrow counts and one due at 11:00 tomorrow does not. There is no
  // lower limit, so an open order whose time has already passed counts too, and one without
  // `dueAt` never does.
  const dueToday = (typeId: string) =>
    due.filter(
      ({ reportType, dueAt }) => reportType.id === typeId && dueAt && Date.parse(dueAt) <= now + DAY_MS,
    ).length;
  // `page` may carry its own query, as in `report-type?typeId=…` to open an existing type,
  // `report-type?template=…` to begin from a template, or plain `report-type` for an empty form.
  const go = (page: string) => router.push(consultHref(communityId, page));
  // Ready ones to begin with, until they are on the list.
  const templates = reportTemplatesFor(useHere(communityId)?.niche).filter(
    ({ id }) => !types.some(({ title }) => title === words.typeForm.templates[id]),
  );
  // Undefined until the settings are read, and ListState stands in for the page meanwhile. The
  // form is keyed by `s.communityId`: another community mounts a new form, so half-typed rates
  // cannot carry over, while a refetch for the same community keeps what was typed.
  const s = settings.data;
  return (
    <ManagePage communityId={communityId} purpose={words.setup.purpose}>
      {s ? (
        <Stack>
          <AvailableCard communityId={communityId} />
          <WhoWaits communityId={communityId} />
          {due.length > 0 ? <SectionLabel text={words.setup.orders} count={due.length} /> : null}
          {due.length > 0 ? (
            <Card kind="list" divided>
              {due.map((o) => (
                <OrderRow key={o.id} communityId={communityId} o={o} />
              ))}
            </Card>
          ) : null}
          {late.length > 0 ? <SectionLabel text={words.write.missed} count={late.length} /> : null}
          {late.length > 0 ? (
            <Card kind="list" divided>
              {late.map((o) => (
                <OrderRow key={o.id} communityId={communityId} o={o} />
              ))}
            </Card>
          ) : null}
          <SectionLabel text={words.setup.reports} />
          <RowsCard>
            {types.map(({ id, title, archivedAt, pricePaise, dueHours }) => {
              // Worked out for archived types too: orders placed before a type was archived may
              // still be due, so its row can show "archived" and a count side by side. At zero the
              // right side stays empty.
              const count = dueToday(id);
              return (
                <InRow
                  key={id}
                  title={title}
                  meta={
                    archivedAt ? consult.archive : `${rupees(pricePaise)} · ${consult.deliverIn(dueHours)}`
                  }
                  right={
                    count > 0 ? (
                      <Text style={[typeStyle('itemStrong'), { color: c.gold.ink }]}>
                        {consult.dueToday(count)}
                      </Text>
                    ) : undefined
                  }
                  onPress={() => go(`report-type?typeId=${id}`)}
                />
              );
            })}
            <InRow look="add" icon="plus" title={words.newType} onPress={() => go('report-type')} />
          </RowsCard>
          {templates.length > 0 ? (
            <RowsCard>
              {templates.map(({ id, pricePaise, dueHours }) => (
                <InRow
                  key={id}
                  look="question"
                  icon="pen"
                  title={words.typeForm.templates[id]}
                  meta={`${rupees(pricePaise)} · ${consult.deliverIn(dueHours)}`}
                  onPress={() => go(`report-type?template=${id}`)}
                />
              ))}
            </RowsCard>
          ) : null}
          <SectionLabel text={words.settings} />
          <RatesForm key={s.communityId} s={s} freeIn="seconds" {...save} />
          <ConsultQuestions communityId={communityId} />
          <WhatsOnSwitch communityId={communityId} kind="consult" id={communityId} />
          <CallOffer
            communityId={communityId}
            s={s}
            onPick={(callBookingTypeId) => save.onSave({ callBookingTypeId })}
          />
          <RowsCard>
            <InRow icon="receipt" title={words.setup.allOrders} onPress={() => go('reviews')} />
            <InRow icon="clock" title={words.history.staff} onPress={() => go('history')} />
            <InRow icon="star" title={words.ratings.title} onPress={() => go('ratings')} />
          </RowsCard>
        </Stack>
      ) : (
        <ListState query={settings} />
      )}
    </ManagePage>
  );
}
