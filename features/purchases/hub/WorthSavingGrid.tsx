/*
 * Shows up to four suggested products as picture cards, each with a button that saves it for
 * later. The grid starts after the suggestions that FromYourCommunities lists by default and
 * leaves out those that belong to a course. A save is posted to the server and then makes the
 * cached saves and suggestions stale, so both are read again with the new state.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Suggestion } from '@/contract/purchases';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { productLook } from '@/features/market/kit/productLook';
import { useCommunityLookup } from '@/features/market/orders/useCommunityLookup';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { logoOf } from '@/shell/communities/communityLook';

import { FIRST_SUGGESTIONS, hrefOfSuggestion, useSuggestions } from './suggestions';

const MOST = 4;

function SaveCard({ product, at }: { product: Suggestion; at: number }) {
  const { c, mode } = useTheme();
  const router = useRouter();
  const client = useQueryClient();
  const texts = useStrings().orders.suggest;
  const { productId: id, communityId, name, imageKey, kind, pricePaise } = product;
  // The lookup may find no community; the logo then still has the name that came with the
  // suggestion.
  const community = useCommunityLookup()(communityId);
  // Tone and icon follow from the kind and the place in the grid. The icon shows only for a
  // product without a picture, while the tint also lies behind a picture.
  const { tone, icon } = productLook(kind, at);
  const { tint, ink } = TILE_TONES[mode][tone];
  // Each card has a mutation of its own, so the loading state of one save does not touch the other
  // cards.
  const save = useMutation({
    mutationFn: () => answerOf(api.POST('/v1/me/saves', { body: { kind: 'product', id } })),
    onSuccess() {
      // Neither refresh is awaited, so the save does not count as pending until the lists are
      // back.
      void client.invalidateQueries({ queryKey: typedKey('me', 'saves') });
      // The suggestions carry the saved flag that this card reads, so they have to be refreshed as
      // well as the saves.
      void client.invalidateQueries({ queryKey: typedKey('me', 'suggestions') });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // The second half covers the time between the server's answer and the refreshed suggestions.
  // Without it the button would offer to save again until the new flag arrives.
  const isSaved = product.saved || save.isSuccess;
  // The save button is a sibling of the pressable area and laid over the picture, not nested in
  // it, so pressing it saves without opening the product.
  return (
    <View style={[styles.card, { backgroundColor: c.sheet }]}>
      <Press role="link" onPress={() => router.push(hrefOfSuggestion(product))}>
        <View style={[styles.art, { backgroundColor: tint }]}>
          {imageKey ? (
            <Img uri={publicAssetUrl(imageKey)} w={373} h={110} style={StyleSheet.absoluteFill} />
          ) : (
            <KitIcon name={icon} size={36} color={ink} />
          )}
        </View>
        <View style={styles.line}>
          <Logo uri={community && logoOf(community)} name={product.communityName} of={community} size={34} />
          <View style={styles.words}>
            <Text numberOfLines={1} style={typeStyle('rowTight')}>
              {name}
            </Text>
            <Text variant="m">{pricePaise ? rupees(pricePaise) : texts.free}</Text>
          </View>
        </View>
      </Press>
      <View style={styles.save}>
        <Button
          variant="mini"
          miniTone="w"
          kitIcon={isSaved ? 'check' : 'bookmark'}
          title={isSaved ? texts.saved : texts.save}
          loading={save.isPending}
          onPress={() => save.mutate()}
        />
      </View>
    </View>
  );
}

/** Products of my communities, to put aside for later. */
export function WorthSavingGrid() {
  const texts = useStrings().orders.suggest;
  // The order of these steps matters. The rows of FromYourCommunities count courses too, so the
  // first part is cut off before courses are filtered out. If that part were 3 long and held one
  // course, filtering first would skip a product that no row has shown. The cap comes last, so
  // that courses do not use up places among the four.
  const products = useSuggestions()
    .slice(FIRST_SUGGESTIONS)
    .filter(({ courseId }) => !courseId)
    .slice(0, MOST);
  if (products.length === 0) return null;
  return (
    <View>
      <SectionLabel text={texts.worthSaving} />
      <View style={styles.grid}>
        {products.map((product, at) => (
          <SaveCard key={product.productId} product={product} at={at} />
        ))}
      </View>
    </View>
  );
}

/**
 * The card's maxWidth and the height of its art are the 373 and 110 asked for the picture, so
 * these numbers change together. A basis of 45% puts at most two cards in a row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  card: { flexGrow: 1, flexBasis: '45%', maxWidth: 373, borderRadius: 18, overflow: 'hidden' },
  art: { height: 110, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10 },
  words: { flex: 1 },
  save: { position: 'absolute', top: 8, right: 8 },
});
