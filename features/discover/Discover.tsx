import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { findQuery } from '@/core/queries/search';
import { EmptyState } from '@/kit/states/EmptyState';
import { SearchField } from '@/kit/fields/SearchField';
import { ListState } from '@/kit/states/ListState';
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
  const query = useQuery({
    ...findQuery(asked),
    placeholderData: keepPreviousData,
  });
  const found = suggested(query.data?.results ?? [], topics);
  return (
    <SubPage title={shell.five.find}>
      <View style={{ gap: 16 }}>
        <SearchField placeholder={discover.title} value={text} onChangeText={setText} />
        {found.length ? null : (
          <ListState
            query={query}
            skeleton={<SkeletonList count={4} />}
            empty={<EmptyState kitIcon="search" title={shell.chats.noMatch} />}
          />
        )}
        <CommunityCards communities={found} />
      </View>
    </SubPage>
  );
}
