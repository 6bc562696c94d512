/*
 * Turns a request's events into a chat, in the order in which they come. A quoted event whose
 * quote is found becomes a QuoteBubble; the others go through both Line and Said, so one event can
 * give a centred line, a bubble and attachments. Nothing is sorted here, and events out of time
 * order would repeat their day labels.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import type { WorkEvent, WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { withLinks } from '@/features/cards/links/withLinks';
import { Bubble, DayLabel, Thread, WhoAmI } from '@/kit/cards/Thread';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { wordsLeft } from '@/media/private/useDeleteFiles';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { Attachments } from './Attachments';
import { QuoteBubble } from './QuoteBubble';
import { CODED_BODY, EVENT_ICONS, eventText } from './workStatus';
import { clock, weekdayDate } from './workTimes';

interface EventProps {
  event: WorkEvent;
  r: WorkRequest;
}

function Line({ event, r }: EventProps) {
  const { c } = useTheme();
  const line = eventText(useStrings(), event, r);
  // Must stand before the icon lookup: a kind without text may have no entry in EVENT_ICONS
  // either. The test for 'message' narrows the type, as that table has no such key.
  if (line === null || event.kind === 'message') return null;
  return (
    <Text variant="m" style={styles.line}>
      <KitIcon name={EVENT_ICONS[event.kind][1]} size="xs" color={c.meta} />
      {`  ${line} · ${clock(event.createdAt)}`}
    </Text>
  );
}

/** What a person wrote, with what they sent along. */
function Said({ event, r }: EventProps) {
  const strings = useStrings();
  // Both sides are kinds, not ids: what the viewer's own side wrote is "me".
  const me = event.authorKind === r.viewer;
  const isPerson = event.authorKind !== 'platform';
  // A coded body gives no bubble, but the event's files are still passed on below.
  const body = CODED_BODY.includes(event.kind) ? null : wordsLeft(event, strings);
  // Events of the platform fall to the requester here, yet that name and photo stay unused, since
  // WhoAmI is drawn for persons only.
  const { name, avatarKey } =
    event.authorKind === 'creator'
      ? { ...r.creator, name: event.authorName ?? r.creator.displayName ?? '' }
      : r.requester;
  const bubble = body ? (
    <Bubble
      me={me}
      text={withLinks(body)}
      time={event.kind === 'message' ? clock(event.createdAt) : undefined}
    />
  ) : null;
  return (
    <>
      {bubble && isPerson && !me ? (
        <WhoAmI name={name} photo={publicAssetUrl(avatarKey)}>
          {bubble}
        </WhoAmI>
      ) : (
        bubble
      )}
      {/* Finished work is there to be saved: its pictures are files, too. */}
      <Attachments files={event.files} me={me} beside={isPerson} photos={event.kind !== 'delivered'} />
    </>
  );
}

/** All that was said and done, as a chat by days. */
export function RequestThread({ r }: { r: WorkRequest }) {
  const { today } = useStrings().work.page;
  const now = weekdayDate(useNow());
  const days = r.events.map(({ createdAt }) => weekdayDate(createdAt));
  return (
    <Thread>
      {r.events.map((event, at) => {
        // `days` has one entry per event, so the index is in range. Before the first event there
        // is undefined, which gives the thread its opening label.
        const day = days[at]!;
        // A quoted event without a version counts as version 1. If no quote matches, the event is
        // drawn as an ordinary line.
        const quote =
          event.kind === 'quoted' && r.quotes.find(({ version }) => version === (event.quoteVersion ?? 1));
        return (
          <Fragment key={event.id}>
            {day === days[at - 1] ? null : <DayLabel text={day === now ? today : day} />}
            {quote ? (
              <QuoteBubble q={quote} me={r.viewer === 'creator'} />
            ) : (
              <>
                <Line event={event} r={r} />
                <Said event={event} r={r} />
              </>
            )}
          </Fragment>
        );
      })}
    </Thread>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 12, textAlign: 'center' },
});
