import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { isUnreached } from '@/core/api/isUnreached';
import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { EmptyState } from '@/kit/states/EmptyState';
import { SearchField } from '@/kit/fields/SearchField';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubPage } from '@/shell/SubPage';

import { CommunityCards } from './CommunityCards';
import { suggested } from './suggested';
import { useTopics } from './useTopics';

const TYPING_MS = 300;

/** All communities that anyone may find, those on the person's topics first. */
export function Discover() {
  const { discover, shell } = useStrings();
  const topics = useTopics();
  const [text, setText] = useState('');
  const [asked, setAsked] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setAsked(text.trim()), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text]);
  const { data, isPending, error, refetch } = useQuery({
    ...findQuery(asked),
    placeholderData: keepPreviousData,
  });
  const found = suggested(data?.results ?? [], topics);
  return (
    <SubPage title={shell.five.find}>
      <View style={{ gap: 16 }}>
        <SearchField placeholder={discover.title} value={text} onChangeText={setText} />
        {isPending ? <SkeletonList count={4} /> : null}
        {error && !data ? <EmptyState onRetry={() => void refetch()} offline={isUnreached(error)} /> : null}
        {data && !found.length ? <EmptyState kitIcon="search" title={shell.chats.noMatch} /> : null}
        <CommunityCards communities={found} />
      </View>
    </SubPage>
  );
}
