/*
 * Shows the roster of a batch in two parts, people and fees, and carries out the decisions about
 * both. Every list is derived from one roster query on each render. The actions do not edit that
 * data themselves: they send a request and then invalidate the batches, so the rows follow what
 * the server answers. Waiving and refunding go through one shared sheet, opened by a snapshot of
 * the fee in state, while taking someone out and undoing a waiver ask in a dialog first.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { BatchDetail, BatchFee, PlaceDecision, RosterPlace } from '@/contract/batches';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { useErrorText } from '@/core/api/useErrorText';
import { useMay } from '@/core/communities/useMay';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Note } from '@/kit/cards/Note';
import { useWideKind } from '@/kit/layout/windowKind';
import { Tag } from '@/kit/marks/Tag';
import { KitIcon } from '@/kit/icons/KitIcon';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { StillRows } from '@/kit/press/StillRows';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import { useRoster } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { askForFeeAgain, decidePlace, remindFees, settleFee } from './manageCalls';
import { isIn, isOpenFee, OpenFeeRow, PhoneButton, SettledFees } from './feeRows';
import { namesIn, ownNameOf } from './placeNames';
import { ReasonSheet } from './ReasonSheet';

/**
 * What the reason sheet needs, copied when it opens, so its wording stays the same if the roster
 * is refetched meanwhile.
 */
interface Settling {
  kind: 'waive' | 'refund';
  feeId: string;
  name: string;
  /**
   * Already formatted and only for the title; the request itself carries no amount.
   */
  amount: string;
  /** Nothing else is paid for the place, which ends with the money. */
  endsPlace: boolean;
  /**
   * Adds a sentence about the link to the message of a refund that ends the place.
   */
  keepsLink: boolean;
}

const firstOf = (place: RosterPlace) => firstName(ownNameOf(place));

/** Who is in a batch, who wants in, and what they owe. */
export function PeopleAndFees({ ids, batch }: { ids: BatchIds; batch: BatchDetail }) {
  const { c } = useTheme();
  const { batches: words, details, nicheB, common } = useStrings();
  const explain = useErrorText();
  const may = useMay(ids.communityId);
  const invalidate = useInvalidateBatches(ids.communityId);
  const query = useRoster(ids.communityId, ids.batchId);
  const isPhone = useWideKind() === 'phone';
  const [part, setPart] = useState<'people' | 'fees'>('people');
  const [settling, setSettling] = useState<Settling | null>(null);
  // Empty while loading, so that everything derived below can run before the roster is there.
  const members = query.data?.members ?? [];
  const nameOf = namesIn(members);
  /** A helper's own place is for the creator or a colleague to decide about. */
  const isOwn = ({ placeId }: RosterPlace) => batch.myPlaces.some((mine) => mine.placeId === placeId);
  // One entry for each open fee and not for each person: a place with two open fees gives two rows
  // and counts as 2 on the fees tab.
  const open = members.flatMap((place) => place.fees.filter(isOpenFee).map((fee) => ({ place, fee })));
  // Later parts of a fee are open from the first day, and nobody owes them yet.
  const late = members.filter(({ fees }) =>
    fees.some((fee) => isOpenFee(fee) && !fee.waits && (fee.overdue || fee.status === 'failed')),
  );
  // Takes the title first and returns the handler, so an action can pass it directly or choose the
  // title from what was attempted.
  const fail = (title: string) => (error: Error) => showAlert(title, explain(error), [{ text: words.ok }]);

  // Takes a list of places, so the button of one row and the one for everybody late share the same
  // action.
  const remind = useMutation({
    mutationFn: (placeIds: string[]) => remindFees(ids, placeIds),
    // A request can succeed without reminding anyone, and a count of 0 gets its own words.
    onSuccess({ reminded }) {
      showAlert(reminded > 0 ? words.reminded(reminded) : words.remindedNone, null, [{ text: words.ok }]);
      void invalidate();
    },
    onError: fail(words.remind),
  });
  // Approving, declining and taking out share this action. Its variables tell which place and
  // decision are running, so only that button shows as loading.
  const decide = useMutation({
    mutationFn: ({ placeId, decision }: { placeId: string; decision: PlaceDecision }) =>
      decidePlace(ids, placeId, decision),
    // Removal has its title among the run words; the other decisions are themselves the key of
    // theirs.
    onError: (error, { decision }) =>
      fail(decision === 'remove' ? words.run.takeOut : words[decision])(error),
    // Runs after a failure too, so a refused decision also leads to a fresh roster.
    onSettled: () => void invalidate(),
  });
  const settle = useMutation({
    // The whole snapshot is passed in, but only the kind, the fee and the reason are sent.
    mutationFn: ({ kind, feeId, reason }: Settling & { reason: string }) =>
      settleFee(ids.communityId, feeId, kind, reason),
    onError: (error, { kind }) => fail(words[kind])(error),
    // Closes the sheet on failure as well; the error is then told in an alert, and a new attempt
    // starts from the row.
    onSettled() {
      setSettling(null);
      void invalidate();
    },
  });

  const askAgain = useMutation({
    mutationFn: (feeId: string) => askForFeeAgain(ids.communityId, feeId),
    onError: fail(details.undo),
    onSettled: () => void invalidate(),
  });
  // Puts a waived fee back to being owed. The title names the person and the full amount, and
  // nothing is sent until the dialog is confirmed.
  const undoWaiver = (place: RosterPlace, { id, amountPaise }: BatchFee) =>
    confirmAction({
      title: words.run.askAgainTitle(nameOf(place), rupees(amountPaise)),
      message: words.run.askAgainBody,
      confirmLabel: details.undo,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm: () => askAgain.mutate(id),
    });

  // Opens the sheet for one fee. The first name is enough unless another member shares it; with
  // two Nehas the longer name is used. The amount is what is left after earlier refunds: 50000
  // paise with 20000 refunded shows 30000 paise as rupees. The place ends with the money only for
  // a one-time fee that is not for a first class, and only if no other such fee is paid or waived.
  // With two paid parts, refunding one does not end it.
  const askToSettle = (kind: Settling['kind'], place: RosterPlace, fee: BatchFee) =>
    setSettling({
      kind,
      feeId: fee.id,
      name: members.some((other) => other !== place && firstOf(other) === firstOf(place))
        ? nameOf(place)
        : firstOf(place),
      amount: rupees(fee.amountPaise - (fee.refundedPaise ?? 0)),
      endsPlace:
        batch.feeMode === 'one_time' &&
        !fee.forFirstClass &&
        !place.fees.some(
          ({ id, status, forFirstClass }) =>
            id !== fee.id && !forFirstClass && (status === 'paid' || status === 'waived'),
        ),
      keepsLink: place.keepsLink,
    });
  // A list of one id joins to that id, so this spins for its own reminder but not while several
  // places are reminded together, where the joined text is "a,b".
  const remindButton = (place: RosterPlace) => (
    <Button
      variant="mini"
      title={words.remind}
      loading={remind.isPending && remind.variables.join() === place.placeId}
      onPress={() => remind.mutate([place.placeId])}
    />
  );
  // One's own place gets no buttons. Approving is held back only when exactly 0 seats are left, so
  // a batch without a seat number does not block it. Declining stays possible in a full batch.
  const decisions = (place: RosterPlace) => (
    <View style={{ flexDirection: 'row', gap: 6 }}>
      {(isOwn(place) ? [] : (['decline', 'approve'] as const)).map((decision) => (
        <Button
          key={decision}
          variant="mini"
          miniTone={decision === 'approve' ? 'p' : 'soft'}
          title={words[decision]}
          whyNot={decision === 'approve' && batch.seatsLeft === 0 && words.run.noSeat}
          loading={
            decide.isPending &&
            decide.variables.placeId === place.placeId &&
            decide.variables.decision === decision
          }
          onPress={() => decide.mutate({ placeId: place.placeId, decision })}
        />
      ))}
    </View>
  );
  // Chooses the one thing to show for a place's fees, and the order of the checks decides which.
  const feeState = (place: RosterPlace) => {
    // The first open fee in the order of the roster stands for the place, even if several are
    // open.
    const fee = place.fees.find(isOpenFee);
    // With nothing open the last fee decides: paid gets a tag, while a waived one or no fee at all
    // shows nothing.
    if (!fee)
      return place.fees.at(-1)?.status === 'paid' ? <Tag tone="mint" label={nicheB.batch.paid} /> : null;
    // Comes before the check for reminders, so a failed payment stays visible even after one was
    // sent.
    if (fee.status === 'failed') return <Tag tone="danger" label={nicheB.manageBatch.failed} />;
    // A fee that was reminded about or still waits shows as due; only the others offer the button.
    return fee.remindedAt || fee.waits ? (
      <Tag tone="gold" label={nicheB.manageBatch.due} />
    ) : (
      remindButton(place)
    );
  };
  /** Only a new one keeps them away. */
  const withLink = (text: string | false, keepsLink: boolean) =>
    [text, keepsLink && words.run.linkStays].filter(Boolean).join(' ');
  const takeOut = (place: RosterPlace) => {
    const title = words.run.takeOutTitle(nameOf(place));
    // The roster says whether the place can be taken out. If not, the person is told to refund
    // first and nothing is asked or sent.
    if (!place.canTakeOut) return showAlert(title, words.run.refundFirst, [{ text: words.ok }]);
    // The extra text appears only if some fee was paid or waived. If neither that nor the link
    // sentence applies, the joined text is empty and the dialog gets null.
    const isKept = place.fees.some(({ status }) => status === 'paid' || status === 'waived');
    return confirmAction({
      title,
      message: withLink(isKept && words.run.takeOutBody, place.keepsLink) || null,
      confirmLabel: words.run.takeOut,
      cancelLabel: common.cancel,
      onConfirm: () => decide.mutate({ placeId: place.placeId, decision: 'remove' }),
    });
  };
  // The take-out button is missing on one's own place and disabled while any decision runs, not
  // only one about this row.
  const endOf = (place: RosterPlace) => (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
      <View style={{ alignItems: 'flex-end', gap: 6 }}>
        {feeState(place)}
        {place.phone ? <PhoneButton phone={place.phone} /> : null}
      </View>
      {isOwn(place) ? null : (
        <Press
          role="button"
          aria-label={`${words.run.takeOut}: ${nameOf(place)}`}
          hitSlop={8}
          disabled={decide.isPending}
          onPress={() => takeOut(place)}
        >
          <KitIcon name="more" size="s" color={c.ink3} />
        </Press>
      )}
    </View>
  );
  // In the order shown, each with its own right-hand side: requests and the waitlist get
  // decisions, people in the batch get fee state and removal. A place that matches none of the
  // three tests appears nowhere in this part.
  const lists = [
    { title: words.run.requests, rows: members.filter(({ status }) => status === 'pending'), end: decisions },
    {
      title: words.run.waitlist,
      rows: members.filter(({ status }) => status === 'waitlisted'),
      end: decisions,
    },
    { title: words.run.people, rows: members.filter(isIn), end: endOf },
  ];
  // The ids of all three lists in display order. Each section hands over this whole list and not
  // just its own rows, and its length is the count on the people tab.
  const shown = lists.flatMap(({ rows }) => rows.map(({ placeId }) => placeId));
  // Has to stay below every hook, since React needs the same hooks to run in the same order on
  // each render.
  if (!query.data) return <ListState query={query} />;
  // A batch that is free now may still have fees on its places, and those must stay reachable.
  const hasFees = batch.feePaise > 0 || members.some(({ fees }) => fees.length > 0);
  // Empty sections leave out their label too. Pressing a row leads to the fees part, but only for
  // a place with an open fee; other rows do nothing.
  const people = (
    <>
      {lists.flatMap(({ title, rows, end }) =>
        rows.length > 0
          ? [
              <SectionLabel key={title} text={title} count={rows.length} />,
              <StillRows key={`${title} rows`} rows={shown}>
                <FirstRows rows={rows}>
                  {(first) => (
                    <Card kind="list" divided>
                      {first.map((place) => (
                        <Row
                          key={place.placeId}
                          wrap
                          leading={
                            <PersonPhoto
                              size={40}
                              name={ownNameOf(place)}
                              uri={publicAssetUrl(place.avatarKey)}
                            />
                          }
                          title={ownNameOf(place)}
                          meta={placeMeta(place, batch.forMinors, { batches: words, nicheB })}
                          right={end(place)}
                          onPress={place.fees.some(isOpenFee) ? () => setPart('fees') : undefined}
                        />
                      ))}
                    </Card>
                  )}
                </FirstRows>
              </StillRows>,
            ]
          : [],
      )}
      {shown.length === 0 ? (
        <EmptyState
          kitIcon="users"
          title={words.run.peopleNone}
          body={batch.status === 'draft' ? undefined : words.run.peopleNoneBody}
        />
      ) : null}
    </>
  );
  // One's own fee cannot be waived here, and refunds are offered only to those who may manage
  // orders. Without a handler the row has no such action to call.
  const fees = (
    <>
      <SectionLabel
        text={words.run.open}
        count={open.length}
        // Whoever still has time needs no reminder.
        {...(late.length > 0 && {
          action: words.remindAll,
          // The late places are filtered from the members, so someone with two overdue fees is
          // sent once.
          onAction: () => remind.mutate(late.map(({ placeId }) => placeId)),
        })}
      />
      {open.length > 0 ? (
        <FirstRows rows={open}>
          {(first) => (
            <Card kind="list" divided>
              {first.map(({ place, fee }) => (
                <OpenFeeRow
                  key={fee.id}
                  name={nameOf(place)}
                  fee={fee}
                  isMonthly={batch.feeMode === 'monthly'}
                  onWaive={isOwn(place) ? undefined : () => askToSettle('waive', place, fee)}
                />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : (
        <Note kitIcon="check" tone="mint" text={words.run.moneyNone} />
      )}
      <SettledFees
        members={members}
        isMonthly={batch.feeMode === 'monthly'}
        isOwn={isOwn}
        onUndo={undoWaiver}
        onRefund={may('orders.manage') ? (place, fee) => askToSettle('refund', place, fee) : undefined}
      />
    </>
  );
  // Without fees the people part is shown whatever was chosen before. The sheet stands outside
  // both parts and exists only while a fee is being settled. Receiving cash is offered as a reason
  // for a waiver but not for a refund.
  return (
    <Stack>
      {hasFees ? (
        <Segmented
          options={[
            { key: 'people', label: words.run.people, count: shown.length },
            { key: 'fees', label: words.run.money, count: open.length },
          ]}
          value={part}
          onChange={setPart}
        />
      ) : null}
      {hasFees && part === 'fees' ? fees : people}
      {settling ? (
        <ReasonSheet
          title={(settling.kind === 'waive' ? words.run.waiveTitle : words.run.refundTitle)(
            settling.name,
            settling.amount,
          )}
          message={
            settling.kind === 'waive'
              ? words.run.waiveBody
              : settling.endsPlace
                ? withLink(words.run.refundEnds, settling.keepsLink)
                : words.run.refundBody
          }
          confirmLabel={words[settling.kind]}
          presets={settling.kind === 'waive' ? [words.run.cash, ...words.run.presets] : words.run.presets}
          otherwise={
            isPhone
              ? nicheB.manageBatch[settling.kind === 'waive' ? 'waiveReason' : 'refundReason']
              : undefined
          }
          busy={settle.isPending}
          onClose={() => setSettling(null)}
          onConfirm={(reason) => settle.mutate({ ...settling, reason })}
        />
      ) : null}
    </Stack>
  );
}

/** "Neha Kulkarni", or "Neha Kulkarni (Grandparent)" */
function guardianOf(place: RosterPlace, relations: Record<string, string>) {
  // The alias steps in only when the display name is null or undefined.
  const name = place.displayName ?? place.alias;
  // A parent is the usual case and goes unmarked. A relation without a word for it leaves the name
  // alone.
  const relation = place.guardianRelation !== 'parent' && relations[place.guardianRelation ?? ''];
  return relation ? `${name} (${relation})` : name;
}

/** What there is to know of a place, in a line. */
function placeMeta(
  place: RosterPlace,
  forMinors: boolean,
  { batches, nicheB }: Pick<Strings, 'batches' | 'nicheB'>,
) {
  const words = nicheB.manageBatch;
  // Picks the same fee as the tag on the right of the row, so the two speak of the same payment.
  const fee = place.fees.find(isOpenFee);
  const due = fee && dayMonth(fee.dueAt, INDIA);
  // Failure comes first, then a sent reminder, then the plain due date: a failed fee that was also
  // reminded about reads as failed. Without an open fee there is no line.
  const line =
    due &&
    (fee.status === 'failed' ? words.failedOn(due) : fee.remindedAt ? words.dueSent(due) : words.dueOn(due));
  // Each entry is a text or something falsy, and their order is the reading order. Missing consent
  // is mentioned only in a batch for minors. The rate is compared with null, so a rate of 0 is
  // still shown.
  const facts = [
    place.status === 'paused' && nicheB.batch.paused,
    place.ageBand && batches.run.age(place.ageBand),
    place.participantName && guardianOf(place, nicheB.batch.relations),
    forMinors && !place.consent && batches.run.noConsent,
    line,
    place.ratePercent !== null && batches.run.rate(place.ratePercent),
  ];
  // Drops what does not apply before joining, so no separator stands alone; with no facts the
  // result is an empty text.
  return facts.filter(Boolean).join(' · ');
}
