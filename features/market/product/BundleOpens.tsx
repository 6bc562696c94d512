/*
 * Shows what a buyer gets with a bundle and, when it has a program, a glimpse of that program's
 * days. BundleOpens turns the items into rows, with the program placed between the goods and the
 * rest. LookInside reads the program's details by itself and adds its section once there are days
 * to show. Both send the reader to the same program page through one shared callback, and a free
 * day opens a preview sheet instead.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { BundleItem, MarketProduct } from '@/contract/market';
import type { Program } from '@/contract/programs';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { useProgram } from '@/features/programs/usePrograms';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { IoMark } from '@/kit/marks/IoMark';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { gap } from '@/kit/theme/sizes';
import { toHref } from '@/shell/toHref';

import { BuyShop12Row as OpensRow } from '../designs/BuyShop12';
import { shipsShort } from '../kit/productWords';
import { useHadAlready } from '../notes/useHadAlready';

/** Its film is loaded when somebody wants to see it. */
const PreviewDaySheet = lazyPart(
  async () => (await import('@/features/programs/follow/PreviewDaySheet')).PreviewDaySheet,
);

interface BundleOpensProps {
  communityId: string;
  product: MarketProduct;
  program?: Program;
}

function LookInside({
  communityId,
  program,
  onOpen,
}: {
  communityId: string;
  program: Program;
  onOpen: () => void;
}) {
  const {
    community: { restB },
    nicheA: { programs },
  } = useStrings();
  const [watching, setWatching] = useState(false);
  const detail = useProgram(communityId, program.id).data;
  const all = detail?.dayList ?? [];
  // Free days move to the front, and each half keeps its own order. With days 1 to 5 and day 3
  // free, the order is 3, 1, 2, 4, 5, and the two rows below show 3 and 1.
  const days = [
    ...all.filter(({ freePreview }) => freePreview),
    ...all.filter(({ freePreview }) => !freePreview),
  ];
  // Nothing is drawn while the details are loading or if they could not be read, so the page shows
  // no empty heading.
  if (!detail || days.length === 0) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={restB.lookInside} />
      <Card kind="list">
        {days.slice(0, 2).map(({ day, title, freePreview, itemCount }, at) => {
          // A free day is offered for watching only while the program is locked. Otherwise its row
          // opens the program like the others.
          const isFree = freePreview && program.locked;
          // With more than two days, the second row speaks for those that follow: in a program of
          // 28 days, a second row for day 2 says 26 more. With one or two days each row tells its
          // own items.
          const rest =
            at === 0 || days.length <= 2 ? restB.dayItems(itemCount) : restB.moreDays(program.days - day);
          return (
            <Row
              key={day}
              leading={<IoMark dir={isFree ? 'in' : 'out'} icon={isFree ? 'video' : 'lock'} iconSize="xs" />}
              title={restB.dayTitle(day, title)}
              meta={isFree ? programs.freeToWatch(program.previewDay?.minutes ?? null) : rest}
              right={
                isFree ? (
                  <Button variant="mini" title={programs.watch} onPress={() => setWatching(true)} />
                ) : null
              }
              onPress={isFree ? () => setWatching(true) : onOpen}
            />
          );
        })}
      </Card>
      {watching ? <PreviewDaySheet open program={detail} onClose={() => setWatching(false)} /> : null}
    </>
  );
}

/** What is in a bundle: the goods, its program, then the rest. */
export function BundleOpens({ communityId, product, program }: BundleOpensProps) {
  const router = useRouter();
  const strings = useStrings();
  const { restB } = strings.community;
  const hadAlready = useHadAlready(communityId);
  const items = product.bundle?.items ?? [];
  // A program alone is enough to draw the section, even if the bundle lists no items.
  if (items.length === 0 && !program) return null;
  // The id is optional here only for the type: this is handed on just where a program exists.
  const openProgram = () => router.push(toHref(`/community/${communityId}/programs/${program?.id}`));
  const rowOf = (item: BundleItem) => {
    const { productId, name, kind, months } = item;
    const isGoods = kind === 'physical';
    // Goods take their shipping words from the bundle, not from the item. Other items tell their
    // months, or nothing when they have none.
    const meta = isGoods
      ? shipsShort(strings, product.shipping)
      : months
        ? strings.market.months(months)
        : undefined;
    const icon = isGoods ? 'dumbbell' : months ? 'users' : 'file';
    // Once the bundle is owned, the check for things had before is skipped, so its rows carry no
    // such note.
    const had = product.owned ? null : hadAlready(item);
    // Without an address the row has neither a chevron nor a press.
    const { href } = had ?? {};
    return (
      <OpensRow
        key={productId}
        wrap={!!had}
        it={{
          text: name,
          meta: [meta, had?.text].filter(Boolean).join(' · ') || undefined,
          lead: { k: 'tile', icon },
          chevron: !!href,
        }}
        onOpen={href ? () => router.push(href) : undefined}
      />
    );
  };
  return (
    <>
      <SectionLabel parentGap={gap.block} text={restB.whatOpens} />
      <Card kind="list">
        {items.filter(({ kind }) => kind === 'physical').map(rowOf)}
        {program ? (
          <OpensRow
            it={{ text: program.title, meta: restB.programMeta, lead: { k: 'tile', icon: 'flag' } }}
            onOpen={openProgram}
          />
        ) : null}
        {items.filter(({ kind }) => kind !== 'physical').map(rowOf)}
      </Card>
      {program ? <LookInside communityId={communityId} program={program} onOpen={openProgram} /> : null}
    </>
  );
}
