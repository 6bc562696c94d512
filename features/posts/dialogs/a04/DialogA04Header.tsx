/*
 * The top bar of the group page behind the delete dialog, with the community set into a translated
 * subtitle.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { GroupMark } from '@/kit/people/GroupMark';
import { SubTop } from '@/kit/top/SubTop';

import type { DialogA04Record } from './DialogA04Record';

/**
 * useStrings is a hook although it sits inside a prop, so it must stay unconditional.
 */
export const DialogA04Header = ({ title, subPart, onBack }: DialogA04Record) => (
  <SubTop
    leading={<GroupMark name="MR" letters="MR" tone="blue" size={34} />}
    title={title}
    subtitle={fmt(useStrings().convGroupFeedB.dialogA04.subEveryoneChats, subPart)}
    onBack={onBack}
  />
);
