import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { SubTop } from '@/kit/top/SubTop';
import { TopButton } from '@/kit/buttons/TopButton';

import type { Comm42Record } from './Comm42Record';

export function Comm42Header({ title, subPart, onBack, onHeaderMore }: Comm42Record) {
  const words = useStrings().convGroupFeed.comm42;
  return (
    <SubTop
      leading={<GroupMark name="MP" letters="MP" tone="teal" size={34} />}
      title={title}
      subtitle={fmt(words.subEveryoneChats, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}
