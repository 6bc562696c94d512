/*
 * Shows a note under the chat with the group's name in bold, by finding the name in the finished
 * text and letting boldSpans cut it there.
 */
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { BoldPieces } from './BoldPieces';
import { boldSpans } from './boldSpans';

interface MotifNoteProps {
  /** Names the group. */
  note: string;
  group: string;
  ink: string;
  meta: string;
}

/** Tells where the photos of a community go. */
export function MotifNote({ note, group, ink, meta }: MotifNoteProps) {
  // A text without the name gives -1; then no span is passed and the note is drawn plain.
  const start = note.indexOf(group);
  const pieces = boldSpans(note, start < 0 ? [] : [{ start, end: start + group.length }]);
  return (
    <Note kitIcon="image" tone="meta" style={{ marginHorizontal: 14, marginVertical: 8 }}>
      <Text style={[typeStyle('meta'), { color: meta }]}>
        <BoldPieces pieces={pieces} color={ink} />
      </Text>
    </Note>
  );
}
