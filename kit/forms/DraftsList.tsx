import { View } from 'react-native';

import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

import { Button } from '../buttons/Button';
import { Card } from '../cards/Card';
import { Row } from '../rows/Row';
import { SectionLabel } from '../page/SectionLabel';

export interface SavedDraft {
  id: string;
  title: string;
  /** ISO time of the last save. */
  updatedAt: string;
}

interface DraftsListProps<Draft extends SavedDraft> {
  drafts: readonly Draft[];
  /** The draft that the form shows now. */
  openId?: string | null;
  onOpen: (draft: Draft) => void;
  onDelete: (draft: Draft) => void;
}

/** What was begun and kept, over an empty form. */
export function DraftsList<Draft extends SavedDraft>({
  drafts,
  openId,
  onOpen,
  onDelete,
}: DraftsListProps<Draft>) {
  const words = useStrings().drafts;
  if (openId || drafts.length === 0) return null;
  return (
    <View style={{ marginBottom: 12 }}>
      <SectionLabel text={words.yours(drafts.length)} first />
      <Card kind="list" divided>
        {drafts.map((draft) => (
          <Row
            wrap
            key={draft.id}
            title={draft.title || words.untitled}
            meta={words.savedAt(shortDateTime(draft.updatedAt))}
            onPress={() => onOpen(draft)}
            right={
              <View style={{ flexDirection: 'row', gap: 8 }}>
                <Button variant="mini" title={words.deleteDraft} onPress={() => onDelete(draft)} />
                <Button variant="mini" accent title={words.open} onPress={() => onOpen(draft)} />
              </View>
            }
          />
        ))}
      </Card>
    </View>
  );
}
