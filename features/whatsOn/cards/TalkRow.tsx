/*
 * Draws a folded talk card as one row: the creator's name, then a line of calls, a price line and,
 * when there is one, the next fact. The three texts are built once and serve both the visible
 * lines and the spoken description. A press on the row opens the card, while the small button runs
 * its call to action; both hand over the folded card itself, not the call whose price is shown.
 */
import { StyleSheet, View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { Button } from '@/kit/buttons/Button';
import { useDescribed } from '@/kit/press/useDescribed';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useRowLines } from '@/kit/text/textSize';

import { factWords } from '../words/factWords';
import type { FoldedCard } from '../words/foldTalk';
import { callMeta } from '../words/priceWords';
import { useWords } from '../words/useWords';
import { shownName } from '../words/Words';
import { EventAvatar } from './EventRow';
import { Shell } from './Shell';
import type { WhatsOnCardActions } from './WhatsOnCardActions';

interface TalkRowProps {
  card: FoldedCard;
  actions: WhatsOnCardActions;
  bare?: boolean;
}

/** A creator to talk to: the cheapest of their calls, and the next free time. */
export function TalkRow({ card, actions, bare }: TalkRowProps) {
  const { words, hindi } = useWords();
  const lines = useRowLines();
  // The first call is taken as the cheapest without comparing prices, so the calls must arrive in
  // that order. With no calls, or an empty list, the card itself stands in. Three calls leave two
  // in others, and the title line then counts two more.
  const [cheapest = card, ...others] = card.calls ?? [];
  const [next] = factWords(words, card, hindi);
  const calls = dotted(cheapest.title, others.length > 0 && words.moreCalls(others.length));
  const price = callMeta(words, cheapest);
  // Empty parts are dropped before joining, so a row without a next fact is not read out with a
  // dangling comma.
  const said = useDescribed([calls, price, next].filter(Boolean).join(', '));
  return (
    <Shell bare={bare}>
      <Row
        {...said.control}
        leading={<EventAvatar card={card} />}
        title={shownName(card)}
        meta={
          <View {...said.words}>
            <Text variant="m" numberOfLines={lines}>
              {calls}
            </Text>
            <Text variant="m" numberOfLines={lines}>
              <Text weight="bold">{price}</Text>
            </Text>
            {next ? (
              <Text variant="m" numberOfLines={lines}>
                {next}
              </Text>
            ) : null}
          </View>
        }
        right={
          <Button
            variant="mini"
            miniTone="soft"
            title={card.cta === 'chat' ? words.callModes.chat : words.shortCta.book}
            onPress={() => actions.onCta(card)}
          />
        }
        topAligned
        accessibilityLabel={words.aOpen(card.title)}
        onPressIn={() => actions.onPressIn(card)}
        onPress={() => actions.onOpen(card)}
        style={styles.row}
      />
    </Shell>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 16 } });
