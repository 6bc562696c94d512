import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';

/** Tells a brand that its enquiry has reached the creator. */
export function EnquirySent({ creatorName }: { creatorName: string }) {
  const { enquirySent } = useStrings();
  return (
    <EmptyState
      kitIcon="check"
      tone="success"
      title={enquirySent.title(creatorName)}
      body={enquirySent.body}
    />
  );
}
