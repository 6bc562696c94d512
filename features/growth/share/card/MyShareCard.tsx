/*
 * Shows the person's own page as a brand-look card inside a larger page, with a choice between two
 * formats. The chosen format goes into useShareCard, and the one object that comes back feeds both
 * the preview and the buttons, so what is sent is what is seen. Without a link there is nothing to
 * share, and a line of text takes the place of all controls.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { CardButtons } from './CardButtons';
import { CardStage } from './CardStage';
import { useShareCard } from './useShareCard';

/**
 * A 480 high story is drawn at 300 / 480 = 0.625 and a 360 high square at no more than 300 / 360 =
 * 0.83, so the limit of 1 passed as `most` does not come into play here.
 */
const HIGH = 300;

/** My page as a picture, to be sent or kept. */
export function MyShareCard() {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().manageTab.linkPage.myPage;
  const [format, setFormat] = useState<'whatsapp' | 'story'>('whatsapp');
  // Subject and look are fixed; the other choices are on the screen behind the last button, whose
  // `from=me` gives that screen its subtitle.
  const card = useShareCard('profile', format, 'brand');
  return (
    <View>
      <SectionLabel first text={words.card} />
      <PurposeLine text={words.cardHelp} />
      <Card>
        {card.url ? (
          <>
            <Segmented
              kind="value"
              label={words.card}
              value={format}
              onChange={setFormat}
              options={[
                { key: 'whatsapp', label: words.formatWhatsapp },
                { key: 'story', label: words.formatStory },
              ]}
            />
            <CardStage card={card} high={HIGH} most={1} />
            <CardButtons card={card} small />
            <View style={styles.centre}>
              <Button
                variant="mini"
                title={words.moreLooks}
                onPress={() => router.push(toHref('/(app)/growth/share-card?from=me'))}
              />
            </View>
          </>
        ) : (
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.noHandle}</Text>
        )}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center' } });
