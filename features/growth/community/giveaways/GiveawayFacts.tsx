import { StyleSheet, View } from 'react-native';

import type { GiveawayInfo } from '@/contract/giveaways';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { GiveawayPostBlock } from '@/features/cards/giveaways/GiveawayPostBlock';
import { giveawayWhen, leftOf, wayKeys } from '@/features/cards/giveaways/giveawayRules';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Kicker } from '@/kit/page/Kicker';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** What there is to win, until when, and how. */
export function GiveawayFacts({ d }: { d: GiveawayInfo }) {
  const strings = useStrings();
  const { give } = strings.community;
  const { c } = useTheme();
  const now = useNow();
  const isOver = d.status !== 'open' || Date.parse(d.endsAt) <= now;
  const uri = publicAssetUrl(d.imageKey);
  const meta = [typeStyle('meta'), { color: c.meta }];
  const standing = d.drawnAt
    ? `${give.drawn} · ${giveawayWhen(d.drawnAt)}`
    : d.status === 'cancelled'
      ? give.cancelled
      : isOver
        ? give.awaitsDraw
        : dotted(give.ends(giveawayWhen(d.endsAt)), leftOf(d.endsAt, strings, now));
  return (
    <Stack>
      {uri ? <Img uri={uri} h={190} style={styles.picture} /> : null}
      <Card style={styles.card}>
        <View style={styles.top}>
          <Kicker icon="gift" text={give.kicker} />
          {d.sponsored ? <Tag tone="line" label={give.sponsored} /> : null}
        </View>
        <Text role="heading" style={[typeStyle('heading'), { color: c.ink }]}>
          {d.prize ?? d.title}
        </Text>
        <Text style={meta}>{dotted(give.winners(d.winnersCount), give.entered(d.entrantCount))}</Text>
        <Text style={meta}>{standing}</Text>
      </Card>
      {wayKeys(d.entryMethods).length && !d.drawnAt ? (
        <Card>
          <GiveawayPostBlock entryMethods={d.entryMethods} myEntry={d.myEntry} muted={isOver} />
        </Card>
      ) : null}
      {d.details ? (
        <Card>
          <RichDetails source={d.details} />
        </Card>
      ) : null}
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { height: 190, borderRadius: 22 },
  card: { gap: 6 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
});
