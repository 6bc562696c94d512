import type { NicheKey } from '@/contract/niche';
import { useAskAgain, useMyAnswers } from '@/auth/question/useMyAnswers';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { optionLabel } from '@/shell/niche/memberQuestion';
import { usePreset } from '@/shell/niche/usePreset';

import { useActivityLog } from '../activity/useActivityLog';
import { useWidgetItem } from '../widgets/useWidgetItem';
import { TodayCard } from './TodayCard';

const AGE_QUESTION = 'child_age';

/** Something to do today, for the age of the member's child. */
export function ActivityToday({ communityId, niche }: { communityId: string; niche: NicheKey }) {
  const { today: texts, p25 } = useStrings().nicheB;
  const question = usePreset(niche)?.memberQuestion;
  const age = useMyAnswers(communityId).data?.answers.find(({ key }) => key === AGE_QUESTION)?.value;
  const askAgain = useAskAgain(communityId);
  const { item } = useWidgetItem(communityId, 'age_activity', age);
  const may = useMay(communityId);
  const isCreator = may('creator');
  const postId = isCreator ? undefined : item?.postId;
  const { log, toggle } = useActivityLog(communityId, postId);
  if (!item) return null;

  const mark = () => {
    if (!toggle.isPending) toggle.mutate(!log?.done);
  };
  return (
    <TodayCard
      icon="heart"
      kick={
        age
          ? texts.forChild(question ? optionLabel(question, age) : age, age === 'Under 1')
          : texts.activityKick
      }
      title={item.title}
      meta={item.sub}
      actions={[
        item.go && { title: texts.seeHow, onPress: item.go },
        !!postId && { title: log?.done ? p25.didIt : p25.weDidIt, icon: 'check', onPress: mark },
        // Only members are asked their question again.
        !!age && !may('team') && { title: texts.changeAge, onPress: () => askAgain(AGE_QUESTION) },
      ]}
    />
  );
}
