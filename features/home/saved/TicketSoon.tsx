import type { StyleProp, ViewStyle } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { soonPasses } from '@/core/session/savedPasses';
import { usePasses } from '@/features/events/passes/usePasses';
import { ticketHref } from '@/features/events/ticket/ticketHref';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { useNow } from '@/kit/useNow';

import { dayTime } from '../day/dayTimes';
import { metaLine } from '../day/itemParts';

/** My tickets of today and tomorrow, from this phone's copy: at the door nothing on home counts more. */
export function TicketSoon({ style }: { style?: StyleProp<ViewStyle> }) {
  const { yourDay } = useStrings();
  const hindi = useLocale() === 'hi';
  const router = useWarmRouter();
  const now = useNow();
  const passes = soonPasses(usePasses().passes, now);
  if (passes.length === 0) return null;
  return (
    <Card kind="list" divided style={style}>
      {passes.map(({ id, title, code, startsAt, place, communityId }) => (
        <Row
          key={id}
          chevron
          leading={<KitTile soft icon="ticket" size={46} />}
          title={title}
          meta={metaLine(dayTime(code ? asInIndia(startsAt) : startsAt, now, yourDay, hindi), place)}
          onPress={() => router.push(ticketHref(communityId, id))}
        />
      ))}
    </Card>
  );
}
