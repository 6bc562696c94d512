import type { ReactNode } from 'react';

import { ManagePage, type ManagePageProps } from '@/features/studio/ManagePage';
import { Note } from '@/kit/cards/Note';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';

/** What a pane puts around the order that it holds. */
export interface AroundOrder {
  bar: ReactNode;
  error: string | null;
  onError: (text: string | null) => void;
}

/** An order has a page of its own on a phone, and stands in a pane beside the board. */
export function OrderFrame({ pane, ...page }: ManagePageProps & { pane?: AroundOrder }) {
  if (!pane) return <ManagePage {...page} />;
  const { purpose, footer, children } = page;
  return (
    <Screen blooms={false} bar={pane.bar} footer={footer} style={{ paddingTop: 12 }}>
      <Stack>
        {purpose ? <Text tone="muted">{purpose}</Text> : null}
        {children}
        {pane.error ? <Note tone="red" kitIcon="alert" text={pane.error} /> : null}
      </Stack>
    </Screen>
  );
}
