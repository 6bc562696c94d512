/*
 * Draws the card for a stream: a cover, a head with the host's line, and a footer. The `live` flag
 * does two things at once, making the cover taller and putting the pill on it. The remaining
 * pieces are optional and drop out when their text is empty.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatColours } from '@/kit/chat/useChatColours';
import { Avatar } from '@/kit/people/Avatar';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMeta } from '../../kit/text/HubHead';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface StreamAlertData extends HubHeadData, Acted {
  live?: boolean;
  /**
   * Used only as the avatar's name, so it shows nothing unless `line` is there too.
   */
  host?: string | null;
  photo?: string | null;
  /**
   * Stands at the left of the footer. No price is passed there, so nothing pushes it aside.
   */
  going?: string | null;
}

/**
 * The white ground is fixed in both themes because the pill lies on the cover, not on the card's
 * sheet.
 */
function LivePill() {
  const { solid } = useChatColours();
  const { liveNow } = useStrings().offers.hubV7CB;
  return (
    <View style={styles.pill}>
      <View style={[styles.dot, { backgroundColor: solid }]} />
      <ScaledText style={[styles.live, { color: solid }]}>{liveNow}</ScaledText>
    </View>
  );
}

/** A stream; its cover is taller while it is live. */
export function StreamAlertChannel({ data }: HubBodyProps<StreamAlertData>) {
  // Only `kicker` and `title` go into the head below; `line` is held back and drawn next to the
  // avatar instead.
  const { kicker, title, line, live, host, photo, going, action } = data;
  return (
    <>
      <HubMedia icon="video" height={live ? [172, 150] : [120, 104]}>
        {live ? <LivePill /> : null}
      </HubMedia>
      <HubTop head={{ kicker, title }}>
        {line ? (
          <View style={styles.host}>
            <Avatar name={host ?? ''} uri={photo} size={22} shape="disc" />
            <HubMeta text={line} lines={1} />
          </View>
        ) : null}
      </HubTop>
      <HubFooter left={going} action={action} />
    </>
  );
}

/**
 * The pill's radius is half its least height, 12 of 24, which gives round ends. As a minimum, the
 * height can still grow with larger text.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 12,
    left: 12,
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
  live: { ...typeStyle('micro'), letterSpacing: 0.6 },
  host: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
