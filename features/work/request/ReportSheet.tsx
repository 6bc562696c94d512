/*
 * Collects a reason, a description and photos about one request and hands them to `onSend` after a
 * second confirmation. The sheet and the dialog take turns: `confirming` hides the one and shows
 * the other, both within `open`. What was typed lives in this component, above both, so going back
 * from the dialog or a failed try loses none of it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { WorkRequest } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { whyFilesWait } from '@/features/niche/compose/whyFilesWait';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { PhotosRow } from '../pieces/PhotosRow';
import { SheetFoot } from './SheetFoot';

interface ReportSheetProps {
  open: boolean;
  onClose: () => void;
  r: WorkRequest;
  busy: boolean;
  error: Error | null;
  /** Answers whether it was sent. */
  onSend: (text: string, photoIds: string[]) => Promise<boolean>;
}

/**
 * Counted on the trimmed text: three spaces, or "ab" with a space after it, leave the button
 * disabled.
 */
const LEAST_LETTERS = 3;

export function ReportSheet({ open, onClose, r, busy, error, onSend }: ReportSheetProps) {
  const { newPost, work } = useStrings();
  const { done, p21 } = work;
  // The two lists differ, so `reason` is an index into the one that fits this request's delivery.
  const reasons = r.delivery === 'parcel' ? done.reasonsParcel : done.reasonsFile;
  // By its place: the words change with the language.
  const [reason, setReason] = useState(0);
  const [text, setText] = useState('');
  const [confirming, setConfirming] = useState(false);
  const photos = useAttachments('message');
  // What the creator has already cannot be held back.
  const isHeld = r.heldPaise > 0;
  const amount = rupees(r.heldPaise);
  // What is checked and sent; the field itself keeps the raw `text`, so spaces don't vanish while
  // typing.
  const words = text.trim();
  useLeaveGuard([text, photos.done, photos.pending.length]);
  const typed = { reason, text, photos: photos.done };
  // The key holds the request's id, which keeps the drafts of two requests apart. Once a ticket
  // exists there is no key. Reason, text and photos come back together, so a field added to the
  // form has to be added to `typed` and here as well.
  useKeptForm(r.disputeTicketId ? undefined : `report.${r.id}`, typed, (kept) => {
    setReason(kept.reason);
    setText(kept.text);
    photos.restore(kept.photos);
  });
  // Leaves the dialog before sending, so that the sheet is back with its foot, where loading and a
  // failure show. If `onSend` answers false, the text and photos stay for the next press; they are
  // cleared after a success.
  const send = async () => {
    setConfirming(false);
    // Pending photos have no place in this list: just those in `done` go along.
    const photoIds = photos.done.map(({ assetId }) => assetId);
    // The reason travels inside the text, as there is no separate field for it: a chosen "Broken"
    // with "The lid is cracked " becomes "Broken: The lid is cracked".
    if (!(await onSend(`${reasons[reason]}: ${words}`, photoIds))) return;
    setText('');
    photos.reset();
  };
  return (
    <>
      <Sheet
        open={open && !confirming}
        onClose={onClose}
        title={done.reportTitle}
        subtitle={isHeld ? done.reportSub(amount) : done.reportTogether}
        tall
        footer={
          <SheetFoot
            error={error}
            title={done.sendReport}
            loading={busy}
            disabled={words.length < LEAST_LETTERS}
            whyNot={whyFilesWait(photos, newPost)}
            onPress={() => setConfirming(true)}
          />
        }
      >
        <ChooseOne style={styles.reasons}>
          {reasons.map((title, at) => (
            <Option key={title} tight title={title} on={at === reason} onPress={() => setReason(at)} />
          ))}
        </ChooseOne>
        <FormCard>
          <RowInput
            multiline
            label={done.whatHappened}
            value={text}
            onChangeText={setText}
            maxLength={1000}
          />
          <PhotosRow label={p21.photos} photos={photos} />
          <AttachmentStrip
            done={photos.done}
            pending={photos.pending}
            onRemove={photos.remove}
            onDismiss={photos.dismiss}
          />
        </FormCard>
      </Sheet>
      <ModalDialog
        open={open && confirming}
        onClose={() => setConfirming(false)}
        title={done.reportConfirm}
        body={isHeld ? done.reportConfirmBody(amount) : done.reportTogether}
      >
        <Button variant="danger" title={done.sendReport} loading={busy} onPress={() => void send()} />
        <Button variant="quiet" title={done.goBack} onPress={() => setConfirming(false)} />
      </ModalDialog>
    </>
  );
}

const styles = StyleSheet.create({ reasons: { marginBottom: 14 }, foot: { gap: 8 } });
