import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';

export function Comm42Empty() {
  const words = useStrings().convGroupFeed.comm42;
  return (
    <EmptyState
      icon="bell"
      kitIcon="chat"
      title={words.emptyTitleNoPostsYet}
      body={words.emptyBodyBeTheFirst}
    />
  );
}
