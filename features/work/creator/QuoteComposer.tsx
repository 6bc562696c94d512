/*
 * Puts a price and its terms on a work request and sends them as a quote. StepPage opens the form
 * on one settled copy of the request. What is typed lives in one state object, and the usual
 * values for changes and delivery day are laid over it at each render. That merged text gives the
 * amounts on screen, the reason the button waits and the body that is sent. Sending first looks at
 * what happened on the request meanwhile; only then does it take the step, lift the leave guard
 * and go back.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { feeBpsFor } from '@/core/format/fees';
import { firstName } from '@/core/format/firstName';
import { typedPaise } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { planQuery } from '@/core/queries/me';
import { styleDetailQuery, workSettingsQuery } from '@/core/queries/work';
import { useIsOwner } from '@/features/payments/owner/useIsOwner';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Segmented } from '@/kit/choices/Segmented';
import { Stepper } from '@/kit/choices/Stepper';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { Pills } from '@/kit/forms/Pills';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import type { RequestPageProps } from '../request/RequestPageProps';
import { usualDelivery } from '../styles/styleFields';
import { eventText } from '../thread/workStatus';
import { halfDeposit, quoteSplit } from '../workMoney';
import { RequesterCard, SaidCard } from './cards';
import {
  depositOf,
  OPEN_DAYS,
  quoteBody,
  quoteProblem,
  type QuoteText,
  quoteTextOf,
  takesTerms,
  usualChanges,
  usualDay,
} from './quoteForm';
import { StepForm } from './StepForm';
import type { StepRoute } from './requestHref';
import { StepPage, useStepDone } from './StepPage';
import { useUnseenSteps } from './useUnseenSteps';

/** Sets the price of a request, or a new one. */
export const QuoteComposer = (route: StepRoute) => (
  <StepPage {...route} can="quote" title={useStrings().work.handOver.quoteTitle}>
    {(props) => <QuoteForm {...props} />}
  </StepPage>
);

/**
 * `r` is the copy that StepPage kept at opening, so it does not change under the form. Where the
 * newest answer matters for display, `step.request` is used instead, as in the requester card.
 */
function QuoteForm({ communityId, request: r, step }: RequestPageProps) {
  const strings = useStrings();
  const { handOver: words, quote: quoteWords } = strings.work;
  const niche = useCommunity(communityId).data?.niche;
  // The initializer runs on the first render only, so a later read of the community cannot
  // overwrite what has been typed.
  const [typed, setText] = useState(() => quoteTextOf(r, usualDelivery(niche)));
  // One Date for the life of the form, so the picker's minimum is not a new object at each render.
  const [today] = useState(() => new Date());
  // A request without a style has nothing to read here. A disabled query is not `isLoading`
  // either, so such a request does not hold the button back.
  const style = useQuery({ ...styleDetailQuery(communityId, r.style?.id ?? ''), enabled: r.style !== null });
  const settings = useQuery(workSettingsQuery(communityId));
  // `??` and not `||`: a creator who steps the count down to 0 keeps 0, and only an untouched
  // count takes the usual one.
  const revisions = typed.revisions ?? usualChanges(style.data, settings.data);
  // An empty day falls back to the usual one. That is worked out with the typed delivery, so until
  // a day is picked it is asked for anew when file is changed to parcel.
  const day = typed.deliverBy || usualDay(r, style.data, typed.delivery, niche);
  const text = { ...typed, revisions, deliverBy: day };
  // Merges into the newest state and not the rendered one, so two changes before the next render
  // are both kept.
  const set = (change: Partial<QuoteText>) => setText((now) => ({ ...now, ...change }));
  // Watches `typed` and not `text`: a usual value that arrives late from a query is not the
  // creator's own change.
  const guard = useLeaveGuard(typed);
  useKeptForm(`quote.${r.id}.${r.quote?.id}`, typed, setText);
  const done = useStepDone({ communityId, requestId: r.id });
  const first = firstName(r.requester.name);
  // The fee follows the creator's plan, which the team cannot read: theirs may be saved here.
  const isOwner = useIsOwner(communityId);
  const { data: plan } = useQuery({ ...planQuery(), enabled: isOwner });
  // Null means that the fee is not known to this viewer, which is different from a fee of 0.
  const feeBps = isOwner ? feeBpsFor(plan, 'work') : null;
  // A price that cannot be read counts as 0, which switches the amounts off in the button, the
  // half payment and the hint.
  const price = typedPaise(text.price) ?? 0;
  // Compared with null, so a fee of 0 still gives a split. Without a known fee or a price this is
  // false, and the price row has no hint.
  const split = feeBps !== null && price > 0 && quoteSplit(price, depositOf(text, price), feeBps);

  const unseen = useUnseenSteps({ request: r, step });

  // Both checks return before the step is taken, so a stopped send leaves the form as it was
  // typed. With 450000 paise here, a newest quote of 500000 opens the dialog with both prices; one
  // of 450000 passes on to the check for a correction.
  async function send() {
    // `price` and `text` belong to the render in which the button was pressed. What is typed
    // during this wait does not change the amount that is compared and sent.
    const { quote: newest, correction } = await unseen.look();
    // A colleague's price is not replaced unseen. The same one may be this form's own, whose answer was lost.
    if (newest && newest.pricePaise !== price)
      return showDialog({
        title: words.sentMeanwhile(rupees(newest.pricePaise)),
        message: words.sentMeanwhileBody(rupees(price)),
        buttons: [{ label: words.lookAgain }],
      });
    if (correction)
      return showDialog({
        title: eventText(strings, correction, r) ?? '',
        message: correction.body ?? '',
        buttons: [{ label: words.lookAgain }],
      });
    // A step that was not taken ends here: the guard stays on, and StepForm shows the step's
    // error.
    if (!(await step.act('quote', quoteBody(text, r)))) return;
    // Released before `done`, which navigates away and would otherwise meet the guard.
    guard.release();
    done(words.quoteSent);
  }

  // Null when this request takes no terms. A typed deposit stays in the state when another choice
  // hides its field, so coming back to it finds the amount again. Delivery is asked only without a
  // style.
  const terms = takesTerms(r) ? (
    <FormCard>
      <FormRow label={words.firstPayment} hint={text.first === 'all' ? null : words.firstHint}>
        <Pills
          options={[
            { key: 'half', label: price > 0 ? words.half(rupees(halfDeposit(price))) : words.halfPlain },
            { key: 'all', label: words.all },
            { key: 'other', label: words.other },
          ]}
          value={text.first}
          onChange={(key) => set({ first: key as QuoteText['first'] })}
        />
      </FormRow>
      {text.first === 'other' ? (
        <FormRow label={words.deposit}>
          <MoneyInput
            aria-label={words.deposit}
            value={text.deposit}
            onChangeText={(deposit) => set({ deposit })}
          />
        </FormRow>
      ) : null}
      {r.style ? null : (
        <FormRow label={words.delivery}>
          <Segmented
            kind="value"
            label={words.delivery}
            options={(['file', 'parcel'] as const).map((key) => ({
              key,
              label: quoteWords.deliveryKind[key],
            }))}
            value={text.delivery}
            onChange={(delivery) => set({ delivery })}
          />
        </FormRow>
      )}
    </FormCard>
  ) : null;

  // Called as a function and not used as a component: a component made inside the form would be a
  // new type at each render, and its field would remount and lose focus while typing.
  const input = (name: 'includes' | 'note', label: string, placeholder?: string) => (
    <FormRow optional label={label}>
      <RowInput
        multiline
        aria-label={label}
        placeholder={placeholder}
        maxLength={2000}
        value={text[name]}
        onChangeText={(value) => set({ [name]: value })}
      />
    </FormRow>
  );
  // The button's one loading state covers three waits: the step itself, the look at what is new,
  // and the first read of the style.
  return (
    <StepForm
      communityId={communityId}
      // What is usual for the style is promised with the price: it is waited for.
      step={{ ...step, busy: step.busy || unseen.isLooking || style.isLoading }}
      title={words.quoteTitle}
      purpose={words.quotePurpose(first)}
      action={price > 0 ? words.sendQuote(rupees(price)) : words.sendQuotePlain}
      whyNot={quoteProblem(text, words)}
      onSend={send}
    >
      {r.status === 'changes_requested' ? <SaidCard r={r} kind="changes" /> : null}
      <RequesterCard r={step.request ?? r} />
      <FormCard>
        <FormRow
          label={words.price}
          hint={split && words.youGet(rupees(split.netPaise), rupees(split.feePaise))}
        >
          <MoneyInput
            aria-label={words.price}
            value={text.price}
            onChangeText={(value) => set({ price: value })}
          />
        </FormRow>
      </FormCard>
      {terms}
      <FormCard>
        <FormRow label={words.deliverBy}>
          <DateTimeField
            bare
            mode="date"
            label={words.deliverBy}
            minimumDate={today}
            value={text.deliverBy}
            onChange={(deliverBy) => set({ deliverBy })}
          />
        </FormRow>
        <FormRow
          label={words.revisions}
          trailing={
            <Stepper
              label={words.revisions}
              value={revisions}
              max={20}
              onChange={(changes) => set({ revisions: changes })}
            />
          }
        />
        <FormRow label={words.expires}>
          <Pills
            options={OPEN_DAYS.map((days) => ({ key: String(days), label: words.days(days) }))}
            value={String(text.expiresInDays)}
            onChange={(days) => set({ expiresInDays: Number(days) })}
          />
        </FormRow>
      </FormCard>
      <FormCard>
        {input('includes', words.includes, words.includesPh)}
        {input('note', words.noteTo(first))}
      </FormCard>
    </StepForm>
  );
}
