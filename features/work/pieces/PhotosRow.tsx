import { useStrings } from '@/core/locale/useStrings';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';

const MOST = 10;

/** Photos that go with a form. */
export function PhotosRow({ label, photos }: { label: string; photos: Attachments }) {
  const { feed, work } = useStrings();
  const words = work.p21;
  const { done, pending, uploading } = photos;
  const waits = pending.map(({ pct, error }) => error ?? feed.uploading(pct));
  return (
    <FormRow
      label={label}
      value={done.length > 0 ? words.added(done.length) : words.optional}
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
