/*
 * Joins the creator's record with the appeal form's state and hands both to `AppealsPhone`.
 * `useAppeals` writes a sent appeal into the same query that is read here, so the list and the
 * choice of form follow at once. The open form is worked out on each render instead of being
 * stored.
 */
import { useQuery } from '@tanstack/react-query';

import { myRecordQuery } from '@/core/queries/studio';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { LoadFailed } from '@/shell/LoadFailed';

import { appealable } from '../appealable';
import { useAppeals } from '../useAppeals';
import { AppealsPhone } from './AppealsPhone';

/** What was decided about the creator in their own community. */
export function CreatorAppeals({ communityId }: { communityId: string }) {
  const record = useQuery({ ...myRecordQuery(communityId), refetchOnMount: 'always' });
  const appeals = useAppeals({ communityId });
  const { appealing, text } = appeals;
  useKeptForm(`appeal.${communityId}`, { appealing, text }, (kept) => {
    appeals.open(kept.appealing);
    appeals.setText(kept.text);
  });
  const decisions = record.data?.decisions ?? [];
  const canAsk = (id: string | null) => decisions.some((each) => each.id === id && appealable(each));
  // A chosen decision that has left the record or already has an appeal gives way to the first one
  // that can be asked about. With d1 appealed and d2 not, `appealing` d1 gives the form to d2;
  // with none left it is null.
  const form = canAsk(appeals.appealing) ? appeals.appealing : (decisions.find(appealable)?.id ?? null);
  // A failed refetch with an older record at hand still shows that record.
  if (!record.data && record.error)
    return (
      <ManagePage communityId={communityId}>
        <LoadFailed error={record.error} onRetry={() => void record.refetch()} />
      </ManagePage>
    );
  return (
    <AppealsPhone
      communityId={communityId}
      decisions={decisions}
      form={form}
      text={text}
      setText={(typed) => {
        // A decision that comes in on top must not take these words over.
        if (form && typed) appeals.open(form);
        appeals.setText(typed);
      }}
      setAppealing={appeals.open}
      appeal={appeals.send}
      isSending={appeals.isPending}
      sent={appeals.isSent}
      error={appeals.error}
      loading={record.isPending}
    />
  );
}
