import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useWideKind } from '@/kit/layout/windowKind';
import { SectionHead } from '@/kit/page/SectionHead';

import { useIsSplit } from '../top/WideSplit';
import { DayEmpty } from './DayEmpty';
import { DayList } from './DayList';
import { dayLimit, memberDay } from './dayLists';
import { useMemberDay } from './useMemberDay';

export function MemberYourDay({ headless = false }: { headless?: boolean }) {
  const { yourDay } = useStrings();
  const router = useWarmRouter();
  const beside = useIsSplit();
  const { planned, comingUp, known } = useMemberDay();
  const items = memberDay(planned, comingUp, dayLimit(useWideKind() !== 'phone'));
  if (!known) return null;
  return (
    <View>
      {headless ? null : (
        <SectionHead first={beside} title={yourDay.title} purpose={yourDay.purposeCreator} />
      )}
      {items.length ? (
        <DayList items={items} />
      ) : (
        <DayEmpty
          title={yourDay.nothingToday}
          body={yourDay.emptyMember}
          action={yourDay.emptyMemberAct}
          onAction={() => router.push('/(app)/discover?tab=whatson')}
        />
      )}
    </View>
  );
}
