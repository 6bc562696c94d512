import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArchivedChat } from '@/contract/directMessage';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { ChatsMissing } from '../list/ChatsMissing';
import { MoreLine } from '../list/MoreLine';
import { ChatRow, type ChatRowsProps } from '../rows/ChatRow';
import type { Chats } from '../useChats';

interface ArchivedChatsProps extends ChatRowsProps {
  chats: Chats;
  onUnarchive: (key: ArchivedChat) => void;
}

export function ArchivedChats({ chats, opened, paned, onUnarchive, ...row }: ArchivedChatsProps) {
  const router = useRouter();
  const words = useStrings().chat.archive;
  const { bottom } = useSafeAreaInsets();
  const { archived: rows, loading, error } = chats;
  const drawn = useProgressiveCount(rows.length);
  const { older, lacksArchived } = chats;
  const isSeeking = lacksArchived && !older.failed;
  const seek = useEffectEvent(() => older.more());
  useEffect(() => {
    if (isSeeking && !older.loading) seek();
  }, [isSeeking, older.loading]);
  const isKnown = rows.length > 0 || !(loading || error || lacksArchived);
  return (
    <View style={styles.page}>
      <SubTop
        title={words.title}
        subtitle={isKnown ? words.sub(rows.length) : null}
        line={false}
        onBack={() => goBack(router, PLACE_HREF.messages)}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 12 }]}>
        <PurposeLine text={words.purpose} parentGap={12} />
        {rows.length > 0 ? (
          <>
            <Card kind="list" style={paned && styles.inPane}>
              {rows.slice(0, drawn).map((item, at) => (
                <ChatRow
                  {...row}
                  key={item.key}
                  item={item}
                  hair={at > 0}
                  sel={paned ? item.key === opened : undefined}
                  right={
                    <Button variant="mini" title={words.unarchive} onPress={() => onUnarchive(item.arch)} />
                  }
                />
              ))}
            </Card>
            <Note kitIcon="info" tone="meta" text={words.noteLong} />
          </>
        ) : null}
        {isKnown && rows.length === 0 ? (
          <EmptyState
            kitIcon="archive"
            title={words.emptyTitle}
            body={words.emptyBody}
            action={words.toChats}
            actionVariant="secondary"
            onAction={() => goToTab(PLACE_HREF.messages)}
          />
        ) : null}
        {lacksArchived && older.failed ? (
          <ReadFailed bare tight onRetry={older.more} />
        ) : lacksArchived ? (
          <MoreLine loading />
        ) : null}
        <ChatsMissing chats={chats} hasRows={rows.length > 0} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: ONE_COLUMN_MAX, alignSelf: 'center' },
  content: { paddingHorizontal: pageX, paddingTop: 10, gap: 12 },
  inPane: { padding: 4 },
});
