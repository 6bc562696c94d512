/*
 * Shows four fixed rows and opens a page for the one that is pressed. The rows carry only data; a
 * press comes back with its row, whose `key` picks the navigation from `opens`. Two of the ways
 * lead to the earnings route again, with another `view`.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { DesignRows } from '@/kit/design/DesignRows';
import { SectionLabel } from '@/kit/page/SectionLabel';

/** The ways from the earnings to the other pages about money. */
export function CloserLook({ communityId: id }: { communityId: string }) {
  const router = useRouter();
  const { creatorMenu, earnings, manageTab } = useStrings();
  // Returns a handler instead of navigating at once, so it can stand in the table below.
  // `at('source')` pushes the earnings route with `view` set to "source", which the earnings
  // screen reads as its tab.
  const at = (view: string) => () =>
    router.push({ pathname: '/community/[id]/earnings', params: { id, view } });
  // The names here must match the `key` of the rows. A row whose key is missing from this table
  // would still be drawn, but pressing it would do nothing.
  const opens: Record<string, () => void> = {
    payouts: () => router.push({ pathname: '/community/[id]/earnings/payouts', params: { id } }),
    source: at('source'),
    invoices: at('invoices'),
    insights: () => router.push({ pathname: '/community/[id]/insights', params: { id } }),
  };
  return (
    <View>
      <SectionLabel text={earnings.lookCloser} />
      <DesignRows
        rows={[
          {
            key: 'payouts',
            text: earnings.payouts,
            meta: earnings.payoutsMeta,
            lead: { k: 'tile', icon: 'wallet', tone: 'green' },
            chevron: true,
          },
          {
            key: 'source',
            text: earnings.tabs.source,
            meta: earnings.sourceMeta,
            lead: { k: 'tile', icon: 'chart', tone: 'blue' },
            chevron: true,
          },
          {
            key: 'invoices',
            text: earnings.tabs.invoices,
            meta: earnings.invoicesMeta,
            lead: { k: 'tile', icon: 'receipt', tone: 'orange' },
            chevron: true,
          },
          {
            key: 'insights',
            text: manageTab.tool.insights,
            meta: creatorMenu.hints.insights,
            lead: { k: 'tile', icon: 'users', tone: 'violet' },
            chevron: true,
          },
        ]}
        onOpen={({ key }) => opens[key!]?.()}
      />
    </View>
  );
}
