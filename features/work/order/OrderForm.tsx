/*
 * Collects an order at a fixed price, or a request for a price, and sends it. What the member
 * enters lives in typed; each render derives fields from it, with the picks that still stand and
 * the address that counts, and the price, the checks and the sent order read fields. The kept
 * draft stores typed instead, so an untouched address stays null and can still follow the saved
 * one. Files live apart in useAttachments and join the order only on sending.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkStore, WorkStyle } from '@/contract/work';
import { firstName } from '@/core/format/firstName';
import { fmt } from '@/core/format/fmt';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { BareDateField } from '@/features/intake/fields/BareDateField';
import { useSavedAddress } from '@/features/market/checkout/savedAddress';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { ShopHead } from '@/features/market/kit/ShopHead';
import { whyFilesWait } from '@/features/niche/compose/whyFilesWait';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldBox } from '@/kit/fields/FieldBox';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { TextField } from '@/kit/fields/TextField';
import { EMPTY_ADDRESS } from '@/kit/forms/address';
import { AddressForm } from '@/kit/forms/AddressForm';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { PageGlow } from '@/kit/page/PageGlow';
import { hashOf } from '@/kit/people/personTone';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { BuyMto05Card as ChosenStyle, BuyMto05Card2 as HeldUntilAccepted } from '../designs/BuyMto05';
import { SampleImage } from '../pieces/SampleImage';
import { SheetError } from '../request/SheetError';
import { takesOrders } from '../store/takesOrders';
import { useWorkExamples } from '../styles/useWorkExamples';
import { ymd } from '../thread/workTimes';
import { dayLabel, istDay } from '../workDays';
import { pickedChoices, picksNamed, priceWithPicks, standingPicks } from '../workMoney';
import { BriefFiles } from './BriefFiles';
import { eg, type OrderFields, orderProblem } from './orderBody';
import { PayLine } from './PayLine';
import { StyleOptions } from './StyleOptions';
import { useSendOrder } from './useSendOrder';

/**
 * Here style decides most of the page: a fixed price gives an order to pay for, another price mode
 * a request that starts at a price, and null a request without a price. full only adds fields to
 * the latter two.
 */
interface OrderFormProps {
  communityId: string;
  store: WorkStore;
  /** Null: something of the member's own. */
  style: WorkStyle | null;
  /** The brief to begin with. */
  copy?: string;
  /** The choices to begin with, as an earlier order names them. */
  chosen?: string;
  /** Also asks for a title and a budget. */
  full?: boolean;
}

/** Until an address is typed, the saved one counts. */
type TypedOrder = Omit<OrderFields, 'address'> & { address: OrderFields['address'] | null };

/** Orders something, or asks for a price. */
export function OrderForm({
  communityId,
  store,
  style,
  copy = '',
  chosen = '',
  full = false,
}: OrderFormProps) {
  // The hooks below depend on each other in this order: the guard watches typed and files, and
  // sending needs the guard's release.
  const { c } = useTheme();
  const strings = useStrings();
  const words = strings.work.orderForm;
  const onBack = usePaneBack();
  const examples = useWorkExamples(communityId);
  const files = useAttachments('message');
  // A saved address that turns up after the first render still fills the form, because
  // typed.address stays null until the member edits it.
  const saved = useSavedAddress();
  // This runs once for each mount, so later changes of copy, chosen or style do not refill what is
  // typed. The names in chosen become ids here: a line "Size: 40" turns into { size: '40' } if the
  // style still offers it.
  const [typed, setFields] = useState<TypedOrder>(() => ({
    title: '',
    brief: copy,
    neededBy: '',
    picks: picksNamed(style?.options ?? [], chosen),
    address: null,
    budgetMin: '',
    budgetMax: '',
  }));
  // The creator may change the options while the form is open.
  const fields = {
    ...typed,
    picks: style ? standingPicks(style, typed.picks) : {},
    address: typed.address ?? saved ?? EMPTY_ADDRESS,
  };
  // The change is merged into the newest state, so two changes made before a render both survive.
  // The first change of the address replaces the null in typed, and from then on the saved address
  // no longer counts.
  const set = (change: Partial<OrderFields>) => setFields((now) => ({ ...now, ...change }));
  // Pending uploads are watched by their number, because the entries themselves carry a percentage
  // that changes while they run.
  const guard = useLeaveGuard([typed, files.done, files.pending.length]);
  const sending = useSendOrder(communityId, style, guard.release);
  // What was ordered before begins a brief of its own.
  const about = ['order', communityId, style?.id, hashOf(copy + chosen)].join('.');
  // A request without a style leaves its part of the key empty, as in 'order.c1..7' if the hash
  // were 7, so it shares no draft with a style. Kept values are spread over the present ones, so a
  // field that the draft lacks keeps its starting value. After a successful send no key is passed,
  // since a sent order needs no draft.
  useKeptForm(sending.isSuccess ? undefined : about, { typed, files: files.done }, (kept) => {
    setFields({ ...typed, ...kept.typed });
    files.restore(kept.files);
  });

  // Held in state so that the earliest day is the same Date object on each render, not a new one
  // every time.
  const [today] = useState(() => new Date());
  // False for a style with another price mode and also for no style at all, so code that must tell
  // these two apart tests style as well.
  const isFixed = style?.priceMode === 'fixed';
  const first = firstName(store.creator.displayName);
  // Null without a style. It uses fields.picks, so a choice that has been withdrawn no longer
  // counts. Amounts stay in paise until rupees writes them: 74_900 reads ₹749.
  const price = style && rupees(priceWithPicks(style, fields.picks));
  /** What a fixed price promises for the day that was picked. */
  function dayHint() {
    const { neededBy } = fields;
    // Without a picked day, or without a fixed price to hold a promise to, there is no hint.
    if (!style || !isFixed || !neededBy) return null;
    const readyOn = istDay(style.readyDays);
    // The days are compared as text, which works because year, month and day stand in that order
    // with leading zeros. If the work is ready on '2020-09-12' and '2020-09-05' was picked, the
    // hint names the 12th as the day. It is only a hint and does not hold the button back by
    // itself.
    if (neededBy < readyOn) return words.daySooner(ymd(readyOn));
    // A day that can be met still gets a remark when the work travels by parcel; a file gets none.
    return style.delivery === 'parcel' ? words.dayByPost(ymd(neededBy)) : null;
  }
  const { fileIn, shipsIn } = strings.community.mto;
  // Choices that add nothing get no line in the sum, so the lines shown are those that explain the
  // difference from the base price.
  const adding = pickedChoices(style?.options ?? [], fields.picks).filter(
    ({ choice }) => choice.addPaise > 0,
  );
  // A store that takes no orders is named before a style that is inactive or hidden. On the button
  // this reason comes first, then a problem with the fields, then files that must be waited for,
  // so the member reads one reason at a time.
  const closed = !takesOrders(store)
    ? strings.community.mto.notTaking(first)
    : style && (!style.active || style.hidden)
      ? strings.work.store.notOffered
      : null;
  // Passes fields and not typed, so the order carries the saved address and only the picks that
  // stand. Only finished files have an assetId to send; one still uploading is not in this list.
  const send = () => sending.mutate({ fields, fileIds: files.done.map(({ assetId }) => assetId) });
  // The parts follow from style, isFixed and full. The title is asked for only in a full form
  // without a style, the budget in a full form without a fixed price, and the address only for a
  // parcel. With a style but no fixed price, the bar shows the starting price while the strong
  // line says that nothing is to be paid yet.
  return (
    <View style={[styles.page, { backgroundColor: c.canvas }]}>
      <PageGlow bottom={false} />
      <SubTop onBack={onBack} line={false} />
      <FlowPage
        sum={isFixed ? words.toPay : style ? words.startsAt : undefined}
        amount={price ?? undefined}
        bar={
          <>
            <SheetError error={sending.error} />
            <Button
              send
              kitIcon={isFixed ? 'shield' : undefined}
              title={isFixed ? fmt(strings.convMarketSell.buyMto05.actionPay0, price ?? '') : words.send}
              loading={sending.isPending}
              whyNot={closed ?? orderProblem(style, fields, words) ?? whyFilesWait(files, strings.newPost)}
              onPress={send}
            />
          </>
        }
      >
        <ShopHead title={style ? style.name : words.own} sub={words.crumb(first)} />
        {style ? (
          <ChosenStyle
            rows1={[
              {
                text: isFixed ? (price ?? '') : strings.work.mto.priceFrom(price ?? ''),
                meta: (style.delivery === 'file' ? fileIn : shipsIn)(style.readyDays),
                leadNode: style.sampleAssetIds[0] && (
                  <SampleImage id={style.sampleAssetIds[0]} w={112} style={styles.sample} />
                ),
              },
            ]}
          />
        ) : null}
        {style ? (
          <StyleOptions options={style.options} picks={fields.picks} onPick={(picks) => set({ picks })} />
        ) : null}
        <FormCard>
          {full && !style ? (
            <TextField
              label={words.name}
              placeholder={examples.what}
              value={fields.title}
              maxLength={120}
              onChangeText={(title) => set({ title })}
            />
          ) : null}
          <TextField
            multiline
            label={words.brief}
            placeholder={eg(examples.request, words.eg)}
            value={fields.brief}
            maxLength={4000}
            onChangeText={(brief) => set({ brief })}
          />
          <BriefFiles files={files} />
          <FormRow
            label={words.neededBy}
            optional
            hint={dayHint()}
            labelAction={
              fields.neededBy ? (
                <FieldAction icon="x" title={words.noDay} onPress={() => set({ neededBy: '' })} />
              ) : null
            }
          >
            <FieldBox>
              <BareDateField
                mode="date"
                label={words.neededBy}
                value={fields.neededBy}
                format={dayLabel}
                minimumDate={today}
                onChange={(neededBy) => set({ neededBy })}
              />
            </FieldBox>
          </FormRow>
          {full && !isFixed ? (
            <FormPair>
              <FormRow label={`${words.budget}: ${words.budgetFrom}`}>
                <MoneyInput
                  wholeOnly
                  value={fields.budgetMin}
                  onChangeText={(budgetMin) => set({ budgetMin })}
                />
              </FormRow>
              <FormRow label={words.budgetTo}>
                <MoneyInput
                  wholeOnly
                  value={fields.budgetMax}
                  onChangeText={(budgetMax) => set({ budgetMax })}
                />
              </FormRow>
            </FormPair>
          ) : null}
        </FormCard>
        {style?.delivery === 'parcel' ? (
          <AddressForm
            title={words.address}
            value={fields.address}
            onChange={(address) => set({ address })}
          />
        ) : null}
        {style ? (
          <Card style={styles.lines}>
            <PayLine label={isFixed ? words.price : words.startsAt} value={rupees(style.pricePaise)} />
            {adding.map(({ option, choice }) => (
              <PayLine
                key={option.id}
                label={`${option.name}: ${choice.label}`}
                value={`+${rupees(choice.addPaise)}`}
              />
            ))}
            <PayLine strong label={words.toPay} value={isFixed ? (price ?? '') : words.nothing} />
          </Card>
        ) : null}
        {isFixed ? (
          <HeldUntilAccepted hPart={price ?? ''} mPart={first} />
        ) : (
          <Note kitIcon="shield" text={words.payAfter(first)} />
        )}
      </FlowPage>
    </View>
  );
}

/**
 * The lines need no gap between them, since each PayLine brings its own space above and below.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sample: { width: 56, height: 56 },
  lines: { gap: 0, paddingVertical: 11 },
});
