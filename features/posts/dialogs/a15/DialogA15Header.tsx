/*
 * The top bar of the group page behind the hide dialog, with an optional button for more options.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { SubTop } from '@/kit/top/SubTop';
import { TopButton } from '@/kit/buttons/TopButton';

import type { DialogA15Record } from './DialogA15Record';

export function DialogA15Header({ title, subPart, onBack, onHeaderMore }: DialogA15Record) {
  const words = useStrings().convGroupFeedB.dialogA15;
  // The more button is drawn only when onHeaderMore is given, so a page without such a menu shows
  // no button that does nothing.
  return (
    <SubTop
      leading={<GroupMark name="MR" letters="MR" tone="blue" size={34} />}
      title={title}
      subtitle={fmt(words.subAskToJoin, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}
