import { useStrings } from '@/core/locale/useStrings';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';

const MOST = 10;

interface PhotosRowProps {
  label: string;
  photos: Attachments;
  /** The form can't be sent without one. */
  needed?: boolean;
}

/** Photos that go with a form. */
export function PhotosRow({ label, photos, needed }: PhotosRowProps) {
  const { feed, work } = useStrings();
  const words = work.p21;
  const { done, pending, uploading } = photos;
  const none = needed ? null : words.optional;
  const waits = pending.map(({ pct, error }) => error ?? feed.uploading(pct));
  return (
    <FormRow
      label={label}
      value={done.length > 0 ? words.added(done.length) : none}
      hint={waits.join(' · ')}
      trailing={
        done.length + uploading.length < MOST ? (
          <Button
            variant="mini"
            miniTone="soft"
            kitIcon="plus"
            title={words.add}
            aria-label={`${words.add}: ${label}`}
            onPress={() => void photos.pickMedia()}
          />
        ) : (
          <></>
        )
      }
    />
  );
}
