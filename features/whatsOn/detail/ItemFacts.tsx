/*
 * Gathers an item's facts into one list card: when it is, until when it is open, where, the price
 * and the refund terms. Each fact is first worked out as a value that may be missing, then turned
 * into a block, and missing ones drop out before the list is drawn. Time and place can carry an
 * action that opens a calendar or map outside the app.
 */
import { Fragment } from 'react';

import type { WhatsOnCard, WhatsOnDetail } from '@/contract/whatsOn';
import { mapsWebUrl } from '@/core/format/mapsUrl';
import { useStrings } from '@/core/locale/useStrings';
import { openOutside } from '@/device/links/openOutside';
import { Card } from '@/kit/cards/Card';

import { clock } from '../words/clock';
import { ownPriceWords, priceWords } from '../words/priceWords';
import { useWords } from '../words/useWords';
import { FactBlock, RowHair } from './detailBlocks';
import { calendarLink, dayWords, priceWhy, refundWords, whenThere } from './detailWords';

/** When, where, and for how much. */
export function ItemFacts({ card, detail }: { card: WhatsOnCard; detail?: WhatsOnDetail }) {
  const strings = useStrings();
  const { event } = strings;
  const { words, hindi } = useWords();
  const { closesAt, where } = card;
  const when = whenThere(strings, card, hindi);
  const isOnline = where.mode === 'online';
  // Online wins over any address. Otherwise the venue is named, or the city when there is no
  // venue; with neither the block is left out.
  const place = isOnline ? event.online : where.venue || where.city;
  // A job has no price block. For group access the item's own price is asked for, where the
  // general wording would be that of the group.
  const price =
    card.type === 'jobs'
      ? null
      : (card.access.group ? ownPriceWords(words, card) : priceWords(words, card))?.text;
  const refund = refundWords(strings, card, detail?.refund, hindi);
  // Without an address there is no action at all, so the block shows no button that leads nowhere.
  // A place known just by its city gets no map for this reason.
  const outside = (title: string, url: string | null) =>
    url ? { title, onPress: () => void openOutside(url) } : undefined;
  const calendar = calendarLink({ ...card, venue: where.venue, communityName: card.community.name });
  // The order here is the order on screen. The flatMap at the end turns each missing block into an
  // empty array, which vanishes.
  const blocks = [
    when && (
      <FactBlock
        key="when"
        icon="cal"
        label={words.whenLabel}
        value={when.day}
        meta={when.hours}
        action={outside(words.calendar, calendar)}
      />
    ),
    closesAt && (
      <FactBlock
        key="until"
        icon="clock"
        label={words.untilLabel}
        value={dayWords(closesAt, hindi)}
        meta={clock(closesAt, hindi)}
      />
    ),
    place && card.type !== 'deals' && (
      <FactBlock
        key="where"
        icon={isOnline ? 'video' : 'mappin'}
        label={words.whereLabel}
        value={place}
        action={outside(words.map, !isOnline && where.venue ? mapsWebUrl(where.venue) : null)}
      />
    ),
    price && (
      <FactBlock
        key="price"
        icon="rupee"
        label={words.priceLabel}
        value={price}
        meta={priceWhy(words, card)}
      />
    ),
    refund && <FactBlock key="refund" icon="shield" label={words.refundLabel} value={refund} />,
  ].flatMap((block) => block || []);
  // The hairline goes before each block but the first. Since missing blocks are already gone, no
  // line is doubled or left at an edge.
  return (
    <Card kind="list">
      {blocks.map((block, at) => (
        <Fragment key={block.key}>
          {at > 0 && <RowHair />}
          {block}
        </Fragment>
      ))}
    </Card>
  );
}
