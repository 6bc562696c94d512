/*
 * Shows the form for giving someone a paid plan and takes it through payment. What the user enters
 * lives in state here; the plan, months and amount are worked out from it on each render, together
 * with the options and groups that were read, so they can't drift apart. Pressing pay hands the
 * form to useSendGift, whose phase then decides what shows: the form, a busy or failed bar, or the
 * success screen. The hooks stand above the early returns, because React needs them to run in the
 * same order on each render.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { useSuspended } from '@/core/communities/useSuspended';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { CheckingNote } from '@/features/payments/open/CheckingNote';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Segmented } from '@/kit/choices/Segmented';
import { Slots } from '@/kit/choices/Slots';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { BareInput } from '@/kit/forms/BareInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Blocks } from '@/kit/page/Blocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { goBack } from '@/shell/goBack';

import { useShipsToMe } from '../checkout/shipsTo';
import { shopHref } from '../marketHrefs';
import { useGiftOptions, useGroups } from '../marketReads';
import { asIndian, giftPaise, monthChoices, recipientOf } from './giftOrder';
import { GiftTop } from './GiftTop';
import { useSendGift } from './useSendGift';

/** Gives somebody else some months of a paid plan: at first of the one `from` whose page they come. */
export function GiftSubView({ communityId, from }: { communityId: string; from?: string }) {
  const { checkout, common, community } = useStrings();
  const texts = community.gift;
  const router = useRouter();
  const isInIndia = useShipsToMe();
  const options = useGiftOptions(communityId);
  const groups = useGroups(communityId);
  const { suspended } = useSuspended(communityId);
  // Goes to useSendGift as it is typed, so the payment being followed changes with the friend
  // named here.
  const [recipient, setRecipient] = useState('');
  const { sending, isBusy, earlier, send } = useSendGift(communityId, recipient);
  const [planId, setPlanId] = useState(from);
  // A wish, not what is sold: months below is the length that the plan really offers. The wish
  // stays as chosen, so 12 comes back when a plan or day that allowed no more than 6 is changed
  // for one that allows 12.
  const [wantedMonths, setMonths] = useState(1);
  const [message, setMessage] = useState('');
  // Null means the gift is handed over at once.
  const [date, setDate] = useState<string | null>(null);
  // Days are counted in India, whatever zone the device is in. Once midnight passes there, a day
  // picked earlier can fall behind this one, and whyNot then refuses it.
  const tomorrow = addDays(indiaDate(useNow()), 1);
  // The words went with the order, also while its payment is still being checked.
  const isSent = sending.phase === 'paid' || sending.phase === 'unconfirmed';
  useLeaveGuard([recipient, message], { disabled: isSent });
  // From the payment on, the order has it all: a form that came back full would be paid again.
  useKeptForm(
    isBusy || isSent ? undefined : `gift.${communityId}.${from}`,
    { recipient, message, date, planId, wantedMonths },
    (kept) => {
      // Kept values may be out of date. A plan that is no longer offered gives way to the first
      // one below, and a day that has gone by is refused before paying.
      setRecipient(kept.recipient);
      setMessage(kept.message);
      setDate(kept.date);
      setPlanId(kept.planId);
      setMonths(kept.wantedMonths);
    },
  );

  const top = <GiftTop communityId={communityId} title={texts.title} />;
  const leave = () => goBack(router, shopHref(communityId));
  const plans = options.data?.plans ?? [];
  // The chosen id may be absent or belong to no plan in the list; the first plan then stands in.
  // The result is undefined while the options are loading, after they failed, or when there are
  // none.
  const plan = plans.find(({ productId }) => productId === planId) ?? plans[0];
  // The test that productId is set matters while there is no plan: a group without a product would
  // otherwise match, undefined against undefined.
  const endsAt = groups.data?.find(({ productId }) => productId && productId === plan?.productId)?.endsAt;

  // Comes before the check for a plan, so the success screen shows even if the options are missing
  // by then. It reads the form that was sent, not the fields, and that form can be null.
  if (sending.phase === 'paid') {
    const { form } = sending;
    const typed = form?.recipient.trim() ?? '';
    // An Indian number typed without its country is shown whole, so 098100-00006 reads +91 98100
    // 00006. A name stays as typed.
    const name = asIndian(typed) ?? typed;
    // Noon keeps the gift on its day: a bare YYYY-MM-DD is parsed as midnight UTC, which is still
    // the day before in zones west of it. Without a form the name is empty, and so is this
    // sentence.
    const arrives = form?.date
      ? texts.arrivesOn(name, shortDate(`${form.date}T12:00:00`))
      : name && texts.arrivesNow(name);
    const body = 'toPhone' in recipientOf(name) ? `${arrives} ${texts.numberWaits}` : arrives;
    return (
      <Screen bar={top} style={styles.note}>
        <EmptyState
          kitIcon="gift"
          tone="success"
          title={texts.paid}
          body={body}
          action={common.done}
          onAction={leave}
        />
      </Screen>
    );
  }
  if (!plan)
    return (
      <Screen bar={top} style={styles.note}>
        <ListState
          query={options}
          empty={<EmptyState kitIcon="gift" title={texts.none} body={texts.noneBody} />}
        />
      </Screen>
    );

  // A gift for now is counted from today, which is tomorrow less one day. Both dates are Indian
  // days, so the group's end is turned into one too.
  const choices = monthChoices(plan, date || addDays(tomorrow, -1), endsAt && indiaDate(Date.parse(endsAt)));
  // Takes the shortest choice that covers the wish, else the longest there is: a wish of 1 on [3,
  // 6, 12] gives 3, and a wish of 12 on [3, 6] gives 6. monthChoices keeps its shortest entry even
  // past the group's end, so there is a last one for a plan whose period fits one of the lengths.
  const months = choices.find((each) => each >= wantedMonths) ?? choices.at(-1)!;
  const goesTo = isInIndia && asIndian(recipient);
  const amount = rupees(giftPaise(plan, months));
  // Partial, because an interval may have no text. The price then stands alone, as filter(Boolean)
  // drops the gap.
  const intervals: Partial<Record<string, string>> = texts.per;
  // The first reason found wins, and false means that nothing is missing. Days can be compared as
  // strings because YYYY-MM-DD sorts by date.
  const whyNot =
    (!recipient.trim() && texts.needsRecipient) || (date !== null && date < tomorrow && texts.needsDay);
  const busyTitle = sending.phase === 'waiting' ? checkout.waiting : checkout.opening;

  // Paying is disabled while a payment runs or the community is suspended. Switching to now sets
  // the date to null and so forgets the picked day; switching back starts at tomorrow.
  return (
    <ActionScreen
      top={top}
      bar={
        <>
          {sending.phase === 'failed' ? (
            <Text role="alert" variant="note" tone="danger" style={styles.failure}>
              {sending.message}
            </Text>
          ) : null}
          <Button
            send
            variant={earlier === 'awaited' ? 'secondary' : 'primary'}
            title={isBusy ? busyTitle : texts.pay(amount)}
            disabled={isBusy || suspended}
            whyNot={whyNot}
            onPress={() => send({ plan, months, recipient, message, date })}
          />
        </>
      }
    >
      <Blocks style={{ paddingTop: 10 }}>
        <PurposeLine text={texts.purpose} />
        {earlier ? <CheckingNote earlier={earlier} /> : null}
        <SuspendedNotice communityId={communityId} />
        <ChooseOne>
          {plans.map(({ productId, groupName, name, pricePaise, interval }) => (
            <Option
              key={productId}
              title={groupName ?? name}
              meta={[rupees(pricePaise), intervals[interval]].filter(Boolean).join(' ')}
              on={productId === plan.productId}
              onPress={() => setPlanId(productId)}
            />
          ))}
        </ChooseOne>
        <SectionLabel
          text={texts.howLong}
          sub={endsAt ? community.paySheet.groupEnds(shortDate(endsAt)) : undefined}
        />
        <Slots
          cols={choices.length === 3 ? 3 : 2}
          value={String(months)}
          onChange={(key) => setMonths(Number(key))}
          slots={choices.map((each) => ({
            key: String(each),
            label: texts.months(each),
            small: rupees(giftPaise(plan, each)),
          }))}
        />
        <SectionLabel text={texts.forWhom} />
        <FormCard>
          <FormRow label={texts.recipient} hint={goesTo && texts.goesTo(goesTo)}>
            <BareInput
              accessibilityLabel={texts.recipient}
              value={recipient}
              onChangeText={setRecipient}
              maxLength={60}
              autoCorrect={false}
            />
          </FormRow>
          <FormRow label={texts.message} optional>
            <BareInput
              multiline
              accessibilityLabel={texts.message}
              value={message}
              onChangeText={setMessage}
              maxLength={300}
            />
          </FormRow>
        </FormCard>
        <SectionLabel text={texts.when} />
        <Segmented
          kind="value"
          label={texts.when}
          options={[
            { key: 'now', label: texts.now },
            { key: 'date', label: texts.onDay },
          ]}
          value={date === null ? 'now' : 'date'}
          onChange={(key) => setDate(key === 'now' ? null : (date ?? tomorrow))}
        />
        {date === null ? null : (
          <DateTimeField
            mode="date"
            label={texts.day}
            hint={texts.dayHint}
            value={date}
            onChange={setDate}
            minimumDate={new Date(`${tomorrow}T00:00:00`)}
          />
        )}
      </Blocks>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  note: { paddingTop: 16 },
  failure: { textAlign: 'center', marginBottom: 8 },
});
