/*
 * Lists a request's events in one card, in the order given, without days or sides. A message shows
 * its author's avatar and name, any other event an icon and the line from eventText. Both Message
 * and Happened only prepare the parts, and EventLine sets them out alike: the lead at the left,
 * then head, body and files.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkEvent, WorkRequest } from '@/contract/workRequests';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { wordsLeft } from '@/media/private/useDeleteFiles';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { Files } from './Files';
import { CODED_BODY, EVENT_ICONS, eventText } from './workStatus';

/**
 * What Message and Happened hand to EventLine. A null or empty body leaves out the text, while the
 * files are still shown.
 */
interface Line {
  lead: ReactNode;
  head: ReactNode;
  body: string | null;
  files: WorkEvent['files'];
}

/**
 * Avatar and icon tile are both 32 wide, which keeps the words of all events in one column.
 */
const EventLine = ({ lead, head, body, files }: Line) => (
  <View style={styles.line}>
    {lead}
    <View style={styles.words}>
      {head}
      {body ? (
        <Text selectable variant="body">
          {body}
        </Text>
      ) : null}
      <Files files={files} />
    </View>
  </View>
);

/**
 * The name kept on the event goes first, and the request's own name fills in if there is none. The
 * photo comes from the request in either case, and anyone but the creator is shown as the
 * requester.
 */
function Message({ event, r }: { event: WorkEvent; r: WorkRequest }) {
  const { c } = useTheme();
  const strings = useStrings();
  const isCreator = event.authorKind === 'creator';
  const name = event.authorName ?? (isCreator ? (r.creator.displayName ?? '') : r.requester.name);
  const { avatarKey } = isCreator ? r.creator : r.requester;
  const head = (
    <Text variant="rowTitle">
      {name}
      {'  '}
      <Text variant="caption" style={{ color: c.ink3 }}>
        {shortDateTime(event.createdAt)}
      </Text>
    </Text>
  );
  const lead = <Avatar name={name} uri={publicAssetUrl(avatarKey)} size={32} shape="disc" />;
  return <EventLine lead={lead} head={head} body={wordsLeft(event, strings)} files={event.files} />;
}

/**
 * An event without a line is left out whole, with its body and files.
 */
function Happened({ event, r }: { event: WorkEvent; r: WorkRequest }) {
  const { c } = useTheme();
  const strings = useStrings();
  const line = eventText(strings, event, r);
  // Returns before the icon lookup, which a kind without an entry would break.
  if (line === null || event.kind === 'message') return null;
  // The first icon of each pair belongs to this list, the second to the chat in RequestThread.
  const [icon] = EVENT_ICONS[event.kind];
  const lead = (
    <View style={[styles.tile, { backgroundColor: c.inset }]}>
      <Icon name={icon} size={16} color={c.ink2} />
    </View>
  );
  const head = (
    <>
      <Text variant="label">{line}</Text>
      <Text variant="caption" style={{ color: c.ink3 }}>
        {shortDateTime(event.createdAt)}
      </Text>
    </>
  );
  // The body of these kinds is a code that eventText has already put into words, or that is not
  // meant for reading.
  const body = CODED_BODY.includes(event.kind) ? null : wordsLeft(event, strings);
  return <EventLine lead={lead} head={head} body={body} files={event.files} />;
}

/** All that happened to a request, and all that was said. */
export const Thread = ({ r }: { r: WorkRequest }) => (
  <Card style={styles.card}>
    {r.events.map((event) =>
      event.kind === 'message' ? (
        <Message key={event.id} event={event} r={r} />
      ) : (
        <Happened key={event.id} event={event} r={r} />
      ),
    )}
  </Card>
);

/**
 * A radius of half the tile's size makes it a disc, like the avatar.
 */
const styles = StyleSheet.create({
  card: { gap: space[3] },
  line: { flexDirection: 'row', gap: space[3] },
  words: { flex: 1, minWidth: 0 },
  tile: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
