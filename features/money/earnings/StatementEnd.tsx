/*
 * Closes a statement list: ListState stands in when there are no lines, NextPageFoot follows in
 * either case, and a small button asks for older lines on request.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';

interface StatementEndProps {
  /**
   * One query object feeds both ListState and NextPageFoot, so its type has to satisfy the two at
   * once.
   */
  statement: ComponentProps<typeof ListState>['query'] & ComponentProps<typeof NextPageFoot>['query'];
  isEmpty: boolean;
}

/** Under the lines of a statement: the way to older ones, or why there are none. */
export function StatementEnd({ statement, isEmpty }: StatementEndProps) {
  const { earnings } = useStrings();
  // The button needs a further page and no fetch of it running or failed. In those two states
  // NextPageFoot alone stands there.
  const { hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = statement;
  return (
    <>
      {isEmpty ? (
        <ListState
          query={statement}
          empty={<Note tone="meta" kitIcon="info" text={earnings.noneInWindow} />}
        />
      ) : null}
      <NextPageFoot query={statement} />
      {hasNextPage && !isFetchingNextPage && !isFetchNextPageError ? (
        <View style={{ alignItems: 'flex-start' }}>
          <Button variant="mini" miniTone="w" title={earnings.more} onPress={() => void fetchNextPage()} />
        </View>
      ) : null}
    </>
  );
}
