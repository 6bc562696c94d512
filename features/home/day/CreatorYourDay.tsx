import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useWideKind } from '@/kit/layout/windowKind';
import { SectionHead } from '@/kit/page/SectionHead';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { toHref } from '@/shell/toHref';

import { useIsSplit } from '../top/WideSplit';
import { DayEmpty } from './DayEmpty';
import { DayList } from './DayList';
import { creatorDay, dayLimit } from './dayLists';
import { useCreatorDay } from './useCreatorDay';

export function CreatorYourDay({ headless = false }: { headless?: boolean }) {
  const { yourDay } = useStrings();
  const router = useWarmRouter();
  const beside = useIsSplit();
  const { running, loading, failure, todo, calendar, elsewhere } = useCreatorDay();
  // What I go to takes no place from what I hold.
  const limit = dayLimit(useWideKind() !== 'phone') + elsewhere.length;
  const items = creatorDay(todo, [...calendar, ...elsewhere], limit);
  const [first] = running;
  if (!first || loading) return null;
  const none = failure ? (
    <ReadFailed tight error={failure.error} onRetry={failure.retry} />
  ) : (
    <DayEmpty
      title={yourDay.nothingNeedsYou}
      body={yourDay.emptyCreator}
      action={yourDay.emptyCreatorAct}
      onAction={() => router.push(toHref(`/(app)/community/${first.id}/growth/calendar`))}
    />
  );
  return (
    <View>
      {headless ? null : <SectionHead first={beside} title={yourDay.title} />}
      {items.length ? <DayList items={items} /> : none}
    </View>
  );
}
