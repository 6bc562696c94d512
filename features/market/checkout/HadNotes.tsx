import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import type { BagLine } from '../bag/bagLines';
import { useMarket } from '../marketReads';
import { useHadAlready } from '../notes/useHadAlready';

/** What the buyer of a bundle has, or pays for, already. */
export function HadNotes({ communityId, lines }: { communityId: string; lines: readonly BagLine[] }) {
  const router = useRouter();
  const texts = useStrings().nicheA.owned;
  const products = useMarket(communityId).data?.products;
  const hadAlready = useHadAlready(communityId);
  const inside = lines.flatMap(
    ({ productId }) => products?.find(({ id }) => id === productId)?.bundle?.items ?? [],
  );
  return inside.map((item) => {
    const had = hadAlready(item);
    if (!had) return null;
    const { text, href } = had;
    return (
      <Note
        key={item.productId}
        tone="gold"
        kitIcon="info"
        title={item.name}
        text={text}
        action={href && <Button variant="mini" title={texts.open} onPress={() => router.push(href)} />}
      />
    );
  });
}
