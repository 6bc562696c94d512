/*
 * Shows two fixed notes, one on prices and one on privacy, for communities whose niche is
 * 'ai_tools'. The caller can place it on any community's page, because it decides by itself
 * whether to appear.
 */
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';

/** What people should keep in mind where AI tools are recommended. */
export function GoodToKnow({ niche }: { niche: NicheKey | null }) {
  const words = useStrings().nicheB.ai.goodToKnow;
  // Null and every other niche draw nothing, label included. The check stands after the hook,
  // since React needs hooks to run in the same order on each render.
  if (niche !== 'ai_tools') return null;
  return (
    <View>
      <SectionLabel text={words.title} />
      <Card kind="list">
        <Row
          wrap
          topAligned
          leading={<KitTile icon="rupee" tone="gold" />}
          title={words.prices}
          meta={words.pricesLine}
        />
        <Row
          wrap
          topAligned
          leading={<KitTile icon="shield" tone="red" />}
          title={words.privacy}
          meta={words.privacyLine}
        />
      </Card>
    </View>
  );
}
