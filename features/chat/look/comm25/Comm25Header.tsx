import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { SubTop } from '@/kit/top/SubTop';
import { TopButton } from '@/kit/buttons/TopButton';

import type { Comm25Record } from './Comm25Record';

export function Comm25Header({ title, subPart, onBack, onHeaderMore }: Comm25Record) {
  const words = useStrings().convGroupFeed.comm25;
  return (
    <SubTop
      leading={<GroupMark name="" icon="sun" size={34} />}
      title={title}
      subtitle={fmt(words.subChannel0, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}
