/*
 * Shows one brand deal with its stage, brief, contacts and private notes, and lets the creator
 * change them. The outer component finds the deal in the list of all enquiries and handles loading
 * and failure; the inner one gets a deal that is there. Quick moves, replies and mail go through
 * useDealActions, while both sheets save through one shared update. A sheet closes only when its
 * save has succeeded.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BrandDealStage, BrandEnquiry } from '@/contract/brands';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { brandEnquiriesQuery } from '@/core/queries/me';
import { showAlert } from '@/device/alert';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { LoadFailed } from '@/shell/LoadFailed';

import { DealMark } from './DealMark';
import { DealStageButtons } from './DealStageButtons';
import { NotesSheet } from './NotesSheet';
import { StageChip } from './StageChip';
import { StageSheet } from './StageSheet';
import { useDealActions } from './useDealActions';
import { useDealUpdate } from './useDealUpdate';
import { useRunning } from './useRunning';

/** One deal with a brand. */
export function BrandDealDetail({ id }: { id: string }) {
  const { deals } = useStrings().growth.brand;
  const community = useRunning();
  const { data, error, isFetching, refetch } = useQuery(brandEnquiriesQuery());
  // The place in the list is kept and not just the deal, because the mark is drawn from it. While
  // nothing is loaded, or if no enquiry has this id, it is -1, and reading that index gives
  // undefined.
  const at = data?.findIndex((each) => each.id === id) ?? -1;
  const deal = data?.[at];
  // A deal in the cache is shown even during a refetch. Without one, a running fetch shows the
  // skeleton; after it, missing tells a list that lacks this deal from a list that never loaded.
  return (
    <ManagePage title={deal?.brandName ?? deals.enquiry} communityId={community?.id} section={deals.title}>
      {deal ? (
        <Deal deal={deal} n={at} />
      ) : isFetching ? (
        <SkeletonList variant="row" count={4} />
      ) : (
        <LoadFailed error={error} missing={data !== undefined} onRetry={() => void refetch()} />
      )}
    </ManagePage>
  );
}

function Deal({ deal, n }: { deal: BrandEnquiry; n: number }) {
  const { common, growth, work } = useStrings();
  const { deals } = growth.brand;
  const words = work.brandDeals;
  const { id: enquiryId, brandName, budgetPaise, status, notes, declineReason, canDm, contactEmail } = deal;
  const { reply, replyingId, moveTo, decline, mail } = useDealActions();
  const update = useDealUpdate();
  // One value for both sheets means they can't be open together. Each is mounted only while it is
  // named here, so it starts afresh at every opening.
  const [sheet, setSheet] = useState<'stage' | 'notes' | null>(null);
  const close = () => setSheet(null);

  function saveStage(stage: BrandDealStage, reason: string | null, tellBrand: boolean) {
    // The reason goes into the change only when the brand is to be told. Otherwise both fields are
    // left out altogether, so a private reason is not sent as declineReason.
    const change = {
      status: stage,
      ...(tellBrand && { tellBrand, declineReason: reason }),
    };
    // The reason is also passed on as a line in the creator's own wording, whether or not the
    // brand is told; without a reason there is no such line. Closing in onSuccess keeps the sheet
    // open after a failure.
    update.mutate({ enquiryId, change, line: reason && words.reasonNote(reason) }, { onSuccess: close });
  }
  // Stands between the stage sheet and saveStage. Only a decline raises the question of telling
  // the brand, so moving to another stage saves straight away with tellBrand false.
  function askWhetherToTell(stage: BrandDealStage, reason: string | null) {
    if (stage !== 'declined') return saveStage(stage, reason, false);
    // Yes and no both save the decline and differ only in whether the brand hears of it. Cancel
    // saves nothing and leaves the sheet open beneath the alert.
    return showAlert(words.tell(brandName), words.tellBody(reason), [
      { text: common.cancel, style: 'cancel' },
      { text: words.tellNo, onPress: () => saveStage(stage, reason, false) },
      { text: words.tellYes, onPress: () => saveStage(stage, reason, true) },
    ]);
  }
  // A budget of null reads as "no budget", while 0 is still formatted as an amount. The contact
  // rows and both buttons depend on what the enquiry offers: chat needs canDm and mail needs an
  // address. The notes sheet hands back the notes it was opened with next to the typed ones, and
  // both go to the update.
  return (
    <Stack>
      <Card style={styles.card}>
        <View style={styles.head}>
          <DealMark e={deal} n={n} />
          <View style={styles.words}>
            <Text variant="heading">{budgetPaise === null ? deals.noBudget : rupees(budgetPaise)}</Text>
            <StageChip status={status} size={13} />
          </View>
          <Button variant="mini" miniTone="soft" title={words.change} onPress={() => setSheet('stage')} />
        </View>
        <DealStageButtons
          status={status}
          onMove={(to) => moveTo(enquiryId, to)}
          onDecline={() => decline(deal)}
        />
        {status === 'new' ? <Text variant="m">{deals.acceptHint}</Text> : null}
      </Card>
      <FormCard>
        <FormRow label={deals.brief} value={deal.brief} />
        {deal.contactName ? <FormRow label={deals.contact} value={deal.contactName} /> : null}
        {contactEmail ? <FormRow label={deals.email} value={contactEmail} /> : null}
        {deal.gstin ? <FormRow label={deals.gstin} value={deal.gstin} /> : null}
        {declineReason ? <FormRow label={words.told} value={declineReason} /> : null}
        <View style={styles.buttons}>
          {canDm ? (
            <Button
              small
              full={false}
              variant="secondary"
              kitIcon="chat"
              title={deals.reply}
              loading={replyingId === enquiryId}
              onPress={() => reply(deal)}
            />
          ) : null}
          {contactEmail ? (
            <Button
              small
              full={false}
              variant="secondary"
              kitIcon="send"
              title={deals.writeMail}
              onPress={() => void mail(deal)}
            />
          ) : null}
        </View>
      </FormCard>
      <SectionLabel
        text={words.notes}
        sub={words.notesSub}
        action={notes ? words.editNotes : words.addNotes}
        onAction={() => setSheet('notes')}
      />
      {notes ? (
        <Card>
          <Text variant="body">{notes}</Text>
        </Card>
      ) : null}
      {sheet === 'stage' ? (
        <StageSheet open e={deal} busy={update.isPending} onClose={close} onSave={askWhetherToTell} />
      ) : null}
      {sheet === 'notes' ? (
        <NotesSheet
          open
          dealId={enquiryId}
          value={notes ?? ''}
          busy={update.isPending}
          onClose={close}
          onSave={(typed, openedNotes) =>
            update.mutate({ enquiryId, change: { notes: typed }, openedNotes }, { onSuccess: close })
          }
        />
      ) : null}
    </Stack>
  );
}

/**
 * The zero minWidth lets the budget and stage shrink between the mark and the change button.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
