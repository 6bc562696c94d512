/*
 * Lists the first suggested products as rows, where the row and its button open the same page.
 * With no suggestions it draws nothing, not even the heading. By default it stops at
 * FIRST_SUGGESTIONS, the place where WorthSavingGrid begins, so the two can stand on one page
 * without showing the same suggestion twice.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitArtTile } from '@/features/market/kit/KitArtTile';
import { productLook } from '@/features/market/kit/productLook';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';

import { FIRST_SUGGESTIONS, hrefOfSuggestion, useSuggestions } from './suggestions';

export function FromYourCommunities({
  title,
  limit = FIRST_SUGGESTIONS,
}: {
  title?: string;
  /**
   * A number above the default reaches into the part that WorthSavingGrid shows.
   */
  limit?: number;
}) {
  const router = useRouter();
  const texts = useStrings().orders.suggest;
  const suggestions = useSuggestions().slice(0, limit);
  if (suggestions.length === 0) return null;
  return (
    <View>
      <SectionLabel text={title ?? texts.title} />
      <Card kind="list" divided>
        {suggestions.map((suggestion, at) => {
          // A price of 0 is falsy and so is shown by the word for free, not as an amount.
          const { productId, kind, imageKey, name, communityName, pricePaise } = suggestion;
          const open = () => router.push(hrefOfSuggestion(suggestion));
          return (
            <Row
              key={productId}
              role="link"
              leading={<KitArtTile {...productLook(kind, at)} size={46} photo={imageKey} />}
              title={name}
              meta={`${communityName} · ${pricePaise ? rupees(pricePaise) : texts.free}`}
              right={<Button variant="mini" title={texts.view} onPress={open} />}
              onPress={open}
            />
          );
        })}
      </Card>
    </View>
  );
}
