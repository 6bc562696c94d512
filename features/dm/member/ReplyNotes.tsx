import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import type { DmRow } from '../talk/dmRows';
import { UnderBubble } from '../talk/UnderBubble';

interface ReplyNotesProps extends Pick<DmRow, 'item' | 'isNewest'> {
  first: string;
  /** The line that the community's rules put under every reply. */
  footLine?: string | null;
}

/** What a member should know of a reply: that it went out unread, and the community's small print. */
export function ReplyNotes({ item, isNewest, first, footLine }: ReplyNotesProps) {
  const { dm } = useStrings();
  return (
    <>
      {footLine ? <UnderBubble text={footLine} /> : null}
      {item.autoSent ? <UnderBubble text={`${dm.answeredAuto} · ${dm.alsoRead(first)}`} /> : null}
      {item.autoSent && isNewest ? (
        <Note kitIcon="info" tone="meta" style={styles.note} text={dm.autoNote(first)} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ note: { marginHorizontal: 12 } });
