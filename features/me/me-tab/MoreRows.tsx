/*
 * Draws one card of three fixed rows, which both the creator's and the member's part place without
 * props. Only the first depends on data.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { savesCountQuery } from '@/core/queries/saves';
import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';
import { toHref } from '@/shell/toHref';

import { LineRow } from './LineRow';

/** What was put aside, and the way into a community that somebody sent. */
export function MoreRows() {
  const router = useWarmRouter();
  const { linkPage, myCommunities, shell } = useStrings();
  const { tabPages, me } = shell;
  // The count is a text, and '0' is truthy, so it is ruled out by name: '12' gives the counted
  // line, while '0' and a read still under way give the general one.
  const saved = useQuery(savesCountQuery()).data;
  // The inset of 50 is LineRow's 16 padding, 22 icon and 12 gap, so the hairlines start where the
  // words do.
  return (
    <Card kind="list">
      <LineRow
        icon="bookmark"
        accent
        title={linkPage.rowTitles.saved}
        meta={saved && saved !== '0' ? me.savedCount(saved) : linkPage.rowSubs.saved}
        onPress={() => router.push(toHref('/(app)/saved'))}
      />
      <Hair inset={50} />
      <LineRow
        icon="link"
        accent
        title={tabPages.joinTitle}
        meta={tabPages.joinMeta}
        onPress={() => router.push(toHref('/(app)/paste-link'))}
      />
      <Hair inset={50} />
      <LineRow
        icon="qr"
        accent
        title={myCommunities.scanQr}
        meta={linkPage.scanQrSub}
        onPress={() => router.push(toHref('/(app)/scan-join'))}
      />
    </Card>
  );
}
