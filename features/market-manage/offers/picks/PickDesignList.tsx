/*
 * Turns picks into the rows of the live list and leads a press on a row back to its pick. Picks
 * with a broken link are moved to the top, FirstRows decides how many are shown, and those are
 * mapped to rows keyed by pick id. That key is the link back: the list reports a row, and the pick
 * is looked up by it.
 */
import type { AffiliatePick } from '@/contract/picks';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { KitTile } from '@/kit/cards/KitTile';
import type { RowItem } from '@/kit/design/RowItem';
import { FirstRows } from '@/kit/list/FirstRows';

import { ManageSell27Section1 as LivePicks } from '../../designs/ManageSell27';
import { commissionText } from './pickList';

/**
 * Tile colours go round by position among the shown rows: the fourth is green again. A pick's
 * colour can therefore change when the order does.
 */
const ARTS = ['green', 'blue', 'pink'] as const;

export function PickDesignList({
  picks,
  onOpen,
}: {
  picks: AffiliatePick[];
  onOpen: (pick: AffiliatePick) => void;
}) {
  const { myPicks: words, market } = useStrings();
  // The order of the tests is the priority: a broken link hides the deal tag, and the edit action
  // is left for picks that are neither broken nor deals.
  function endOf({ linkBrokenAt, kind }: AffiliatePick): Partial<RowItem> {
    if (linkBrokenAt) return { ends: [{ k: 'tag-red', text: words.fixLink }] };
    return kind === 'deal'
      ? { ends: [{ k: 'tag-green', text: market.deal }] }
      : { action: { label: words.edit } };
  }
  // A missing price and a price of 0 are both left out of the text, and earnings appear only above
  // zero.
  const rowOf = (pick: AffiliatePick, at: number) => ({
    key: pick.id,
    leadNode: pick.imageKey ? (
      <ProductImage assetId={pick.imageKey} size={40} />
    ) : (
      <KitTile icon={pick.kind === 'deal' ? 'zap' : 'bag'} art={ARTS[at % ARTS.length]} />
    ),
    text: dotted(pick.title, pick.pricePaise ? rupees(pick.pricePaise) : null),
    meta: dotted(
      pick.merchant,
      market.clicks(pick.clicks30d),
      pick.estCommissionPaise > 0 && commissionText(pick.estCommissionPaise),
      pick.linkBrokenAt && words.broken,
    ),
    ...endOf(pick),
  });
  // Serves presses on the row and on its action alike. If the pick has left the list in the
  // meantime, nothing opens.
  const open = ({ key }: RowItem) => {
    const pick = picks.find(({ id }) => id === key);
    if (pick) onOpen(pick);
  };
  // A link to mend must not wait below hundreds of good ones.
  const brokenFirst = picks.toSorted((a, b) => Number(!a.linkBrokenAt) - Number(!b.linkBrokenAt));
  // The sort gives broken picks 0 and good ones 1, and equal ones keep their order. The title
  // counts the picks passed in, not just the rows shown so far.
  return (
    <FirstRows rows={brokenFirst}>
      {(shown) => (
        <LivePicks
          liveTitle={`${market.live} · ${picks.length}`}
          live={shown.map(rowOf)}
          onOpen={open}
          onAction={open}
        />
      )}
    </FirstRows>
  );
}
