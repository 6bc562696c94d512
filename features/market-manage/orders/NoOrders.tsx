/*
 * Fills the orders page while there are no orders. The active products decide its shape: with
 * none, the plain text stands alone, and otherwise one is named in the text and the first few are
 * listed, each with a share button. Links to other pages appear only where useMayOpen allows them.
 * Sharing needs the community's handle, and does nothing without it.
 */
import { useRouter } from 'expo-router';

import { itemShareUrl } from '@/auth/links/itemShareUrl';
import type { ManagedProduct } from '@/contract/market';
import { WEB_URL } from '@/core/api/webUrl';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { useManageProducts } from '@/features/market/sellerReads';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { useMayOpen } from '@/shell/paths/mayOpen';
import { toHref } from '@/shell/toHref';

import { manageHref } from '../frame/manageHref';

const TONES = ['gold', 'violet', 'teal', 'pink', 'blue', 'green'] as const;
/**
 * The most products listed; the rest are left out without a note.
 */
const READY_MOST = 6;

/**
 * Gives a name the same colour on each render without storing it. The shift by 0 keeps the hash an
 * unsigned 32-bit number, so the index can't be negative. For "Ab" the hash is 65 * 31 + 98 =
 * 2113, and 2113 % 6 = 1 picks violet.
 */
function toneOfName(name: string) {
  let hash = 0;
  for (const letter of name) hash = (hash * 31 + letter.charCodeAt(0)) >>> 0;
  return TONES[hash % TONES.length];
}

/** A shop that has sold nothing yet: what is ready, and how to tell people of it. */
export function NoOrders({ communityId, handle }: { communityId: string; handle?: string | null }) {
  const { community, market } = useStrings();
  const texts = community.sell.orders;
  const router = useRouter();
  const opens = useMayOpen(communityId);
  // One path for both the permission check and the navigation, so the switch never leads to a page
  // that was not checked.
  const bookings = `/community/${communityId}/events/manage/bookings`;
  const active =
    useManageProducts(communityId).data?.products.filter(({ status }) => status === 'active') ?? [];
  // A physical product is preferred for the text, else the first active one. With no active
  // product it is undefined, which hides the list as well.
  const featured = active.find(({ kind }) => kind === 'physical') ?? active[0];

  function shareShop() {
    if (handle) void shareOrCopy({ message: `${WEB_URL.replace(/\/+$/, '')}/${handle.replace(/^@/, '')}` });
  }
  function shareProduct({ id, name }: ManagedProduct) {
    if (!handle) return;
    const link = itemShareUrl({ webUrl: WEB_URL, handle, slug: 'product', id });
    void shareOrCopy({ message: texts.shareText(name, link) });
  }
  // A stock of null has no number to show and falls back to the word for the kind. A stock of 0 is
  // still a number, and is shown as such.
  const stockWord = ({ kind, stock }: ManagedProduct) =>
    kind === 'physical' && stock !== null ? texts.inStock(stock) : texts.kindWord[kind];

  return (
    <Stack>
      {opens(bookings) ? (
        <Segmented
          label={texts.title}
          options={[
            { key: 'orders', label: texts.segOrders },
            { key: 'bookings', label: texts.segBookings },
          ]}
          value="orders"
          onChange={(key) => {
            // The value stays on orders, so the other segment works as a link and not as a switch
            // of state.
            if (key === 'bookings') router.push(toHref(bookings));
          }}
        />
      ) : null}
      <EmptyState
        kitIcon="receipt"
        title={texts.noneTitle}
        body={featured ? texts.noneBody(featured.name) : texts.noneBodyPlain}
        action={texts.shareShop}
        actionIcon="share-2"
        onAction={shareShop}
        secondary={opens(`/community/${communityId}/market/manage/new-product`) ? market.newProduct : null}
        secondaryIcon="plus"
        onSecondary={() => router.push(manageHref(communityId, 'new-product'))}
      />
      {featured ? <SectionLabel text={texts.ready} /> : null}
      {featured ? (
        <Card kind="list">
          {active.slice(0, READY_MOST).map((product) => (
            <Row
              key={product.id}
              leading={
                <KitTile
                  size={44}
                  art={toneOfName(product.name)}
                  icon={product.bundle ? 'gift' : product.kind === 'digital' ? 'download' : 'box'}
                />
              }
              title={product.name}
              meta={texts.readyMeta(wholeRupees(product.pricePaise), stockWord(product))}
              right={<Button variant="mini" title={texts.share} onPress={() => shareProduct(product)} />}
            />
          ))}
        </Card>
      ) : null}
    </Stack>
  );
}
