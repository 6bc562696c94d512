/*
 * Collects how a parcel is sent and reports the request as shipped. `StepPage` hands the request
 * and its step to `ShipForm`, which keeps the typed text and the photos. On sending, the request
 * is read again and its address compared with the one this form last took note of. Only when both
 * agree does the ship step run, after which the leave guard is released and the page is done.
 */
import { useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { sameValue } from '@/core/writes/sameValue';
import { AttachmentStrip } from '@/features/chat/attach/AttachmentStrip';
import { useAttachments } from '@/features/chat/attach/useAttachments';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ClearAction } from '@/kit/fields/ClearAction';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

import { PhotosRow } from '../pieces/PhotosRow';
import type { RequestPageProps } from '../request/RequestPageProps';
import { ParcelCard } from './cards';
import { StepForm } from './StepForm';
import type { StepRoute } from './requestHref';
import { StepPage, useStepDone } from './StepPage';
import { whyFilesWait } from './whyFilesWait';

/** Says how a parcel travels. */
export const WorkShipScreen = (route: StepRoute) => (
  <StepPage {...route} can="ship" title={useStrings().work.handOver.shipTitle}>
    {(props) => <ShipForm {...props} />}
  </StepPage>
);

/**
 * Every field starts as a string, so trimming needs no null check. The keys also bound the names
 * that `input` below accepts.
 */
const EMPTY = { courier: '', trackingUrl: '', trackingNumber: '', arrivesOn: '', note: '' };

function ShipForm({ communityId, request: r, step }: RequestPageProps) {
  const { forms, work } = useStrings();
  const words = work.handOver;
  const photos = useAttachments('work_delivery', communityId);
  const [text, setText] = useState(EMPTY);
  const guard = useLeaveGuard([text, photos.done, photos.pending.length]);
  // The draft is kept under the id of the request, so the words for two parcels do not mix. Only
  // finished photos go into it; pending ones are not kept.
  useKeptForm(`parcel.${r.id}`, { text, photos: photos.done }, (kept) => {
    setText(kept.text);
    photos.restore(kept.photos);
  });
  const done = useStepDone({ communityId, requestId: r.id });
  const first = firstName(r.requester.name);
  // The same normalized link is checked in `whyNot` and sent in `send`, so the two cannot differ.
  const link = normalizeLink(text.trackingUrl);
  // It may be corrected until the parcel is posted, also while this form is open.
  const address = step.read.data?.shippingAddress ?? r.shippingAddress;
  // Holds the address that the creator was last shown or warned about. `useState` reads `address`
  // on the first render alone, so a later correction does not slip in here unnoticed: that
  // difference is what `send` looks for.
  const [onLabel, setOnLabel] = useState(address);
  const [isLooking, setLooking] = useState(false);

  async function send() {
    setLooking(true);
    // Where the fresh answer has no address, the one already known is compared instead.
    const to = (await step.read.refetch()).data?.shippingAddress ?? address;
    setLooking(false);
    // Say the form opened with address A and the member has changed it to B. The first press notes
    // B, shows the dialog and sends nothing; the second finds B on both sides and goes on.
    if (!sameValue(to, onLabel)) {
      setOnLabel(to);
      return showDialog({
        title: words.moved(first),
        message: words.movedBody,
        buttons: [{ label: words.checkLabel }],
      });
    }
    // Blank fields are left out rather than sent as empty strings: with only ' AB1 ' typed as the
    // tracking number, just `trackingNumber: 'AB1'` remains.
    const given = Object.entries({
      trackingUrl: link,
      trackingNumber: text.trackingNumber.trim(),
      arrivesOn: text.arrivesOn,
      note: text.note.trim(),
    }).filter(([, value]) => value);
    // The courier stands outside `given` because it is required: `whyNot` names a reason as long
    // as it is blank.
    const isSent = await step.act('ship', {
      courier: text.courier.trim(),
      fileIds: photos.done.map(({ assetId }) => assetId),
      ...Object.fromEntries(given),
    });
    // If the step did not go through, the text, the photos and the guard stay as they are, for
    // another try.
    if (!isSent) return;
    guard.release();
    done(words.shipped);
  }

  // A function called while rendering, not a component: a component defined in here would be a new
  // type on each render, and its input would lose focus with every letter. A multiline field takes
  // 2000 characters, the others 100.
  const input = (name: keyof typeof EMPTY, label: string, more: { ph?: string; multiline?: true } = {}) => (
    <FormRow label={label} optional={name !== 'courier'}>
      <RowInput
        aria-label={label}
        placeholder={more.ph}
        multiline={more.multiline}
        maxLength={more.multiline ? 2000 : 100}
        value={text[name]}
        onChangeText={(typed) => setText({ ...text, [name]: typed })}
      />
    </FormRow>
  );
  // The step also counts as busy while the address is read again. Of the reasons in `whyNot` the
  // first one wins: courier, then link, then files. An empty link is no obstacle, since it is
  // optional.
  return (
    <StepForm
      communityId={communityId}
      step={{ ...step, busy: step.busy || isLooking }}
      title={words.shipTitle}
      purpose={words.shipPurpose(first)}
      action={words.ship}
      whyNot={
        (!text.courier.trim() && words.noCourier) ||
        (link && !isWebLink(link) && forms.notALink) ||
        whyFilesWait(photos, words, null)
      }
      onSend={send}
    >
      {address ? <ParcelCard r={{ ...r, shippingAddress: address }} /> : null}
      <FormCard>
        {input('courier', words.courier, { ph: words.courierPh })}
        {input('trackingNumber', words.trackingNumber)}
        <FormRow optional label={words.trackingLink}>
          <LinkInput
            aria-label={words.trackingLink}
            maxLength={2000}
            value={text.trackingUrl}
            onChangeText={(trackingUrl) => setText({ ...text, trackingUrl })}
          />
        </FormRow>
        <FormRow
          optional
          label={words.arrivesOn}
          labelAction={
            <ClearAction value={text.arrivesOn} onClear={() => setText({ ...text, arrivesOn: '' })} />
          }
        >
          <DateTimeField
            bare
            mode="date"
            label={words.arrivesOn}
            value={text.arrivesOn}
            onChange={(arrivesOn) => setText({ ...text, arrivesOn })}
          />
        </FormRow>
      </FormCard>
      <FormCard>
        <PhotosRow label={words.packedPhotos} photos={photos} />
        <AttachmentStrip
          done={photos.done}
          pending={photos.pending}
          onRemove={photos.remove}
          onDismiss={photos.dismiss}
        />
        {input('note', words.noteTo(first), { multiline: true })}
      </FormCard>
    </StepForm>
  );
}
