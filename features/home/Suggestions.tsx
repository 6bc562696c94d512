import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { CommunityCards } from '@/features/discover/CommunityCards';
import { suggested } from '@/features/discover/suggested';
import { useTopics } from '@/features/discover/useTopics';
import { SectionLabel } from '@/kit/page/SectionLabel';

const MOST = 6;

/** For people who have not joined anything yet: places that they could like. */
export function Suggestions({ columns }: { columns: number }) {
  const { five } = useStrings().shell;
  const topics = useTopics();
  const { data } = useQuery(findQuery(''));
  if (!data?.results.length) return null;
  return (
    <View>
      <SectionLabel text={five.suggested} />
      <CommunityCards communities={suggested(data.results, topics).slice(0, MOST)} columns={columns} />
    </View>
  );
}
