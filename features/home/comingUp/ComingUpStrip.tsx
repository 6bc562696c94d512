import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';
import { woImg } from '@/features/whatsOn/woImg';
import { priceWords } from '@/features/whatsOn/words/priceWords';
import { useWords } from '@/features/whatsOn/words/useWords';
import { whenWords } from '@/features/whatsOn/words/whenWords';
import { Strip } from '@/kit/layout/Strip';
import { SectionHead } from '@/kit/page/SectionHead';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { usePaletteFor } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { comingUpHref, useComingUp } from './useComingUp';

const MOST = 5;
const WIDTH = 232;
const PICTURE_HEIGHT = 150;

function ComingUpCard({ card }: { card: WhatsOnCard }) {
  const c = usePaletteFor(card.community.theme);
  const { words, hindi } = useWords();
  const router = useRouter();
  const prefetch = usePrefetch();
  const href = comingUpHref(card);
  const when = whenWords(words, card, hindi);
  const price = priceWords(words, card)?.text;
  const lines = useRowLines();
  return (
    <Press
      role="button"
      onPress={() => router.push(toHref(href))}
      onPressIn={() => prefetch(href)}
      style={styles.card}
    >
      <View style={styles.picture}>
        <CoverArt
          uri={woImg(card.imageKey)}
          niche={card.community.niche}
          colors={c.gradient}
          w={WIDTH}
          h={PICTURE_HEIGHT}
        />
      </View>
      <Text numberOfLines={1} style={[typeStyle('rowTitle'), styles.words, { color: c.ink }]}>
        {card.title}
      </Text>
      <Text numberOfLines={lines} style={[typeStyle('rowMeta'), styles.words, { color: c.meta }]}>
        {when && price ? `${when} · ` : when}
        {price ? <Text style={[styles.price, { color: c.ink }]}>{price}</Text> : null}
      </Text>
    </Press>
  );
}

/** The next things that I could go to. Without any, and after a failure, it stays away. */
export function ComingUpStrip() {
  const { homeChats, final1121Home } = useStrings();
  const router = useWarmRouter();
  const { data } = useComingUp();
  if (!data?.items.length) return null;
  return (
    <View>
      <SectionHead
        title={homeChats.eventsTitle}
        action={final1121Home.seeAllN(data.total || data.items.length)}
        onAction={() => router.push('/(app)/discover?tab=whatson')}
      />
      <Strip gap={10} contentContainerStyle={styles.row}>
        {data.items.slice(0, MOST).map((card) => (
          <ComingUpCard key={card.key} card={card} />
        ))}
      </Strip>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: 8 },
  card: { width: WIDTH, gap: 2 },
  picture: { height: PICTURE_HEIGHT, borderRadius: 24, overflow: 'hidden', marginBottom: 6 },
  words: { marginHorizontal: 6 },
  price: { ...typeStyle('rowMeta'), fontFamily: font.rn.bold },
});
