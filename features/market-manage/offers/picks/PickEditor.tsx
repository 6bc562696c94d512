/*
 * Shows the sheet in which a pick is added or edited. The draft lives with the parent: the fields
 * send partial changes up through onChange, and the whole draft comes back down as a prop. Saving
 * hands the pick and the draft to usePickWrites, where the presence of a pick decides between
 * changing it and creating one. Archiving is offered for an existing pick alone, and asks before
 * it writes.
 */
import { View } from 'react-native';

import type { AffiliatePick } from '@/contract/picks';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Sheet } from '@/kit/sheet/Sheet';

import { draftProblem, type PickDraft } from './pickDraft';
import { PickFields } from './PickFields';
import { ShortLink } from './ShortLink';
import { usePickWrites } from './usePickWrites';

interface PickEditorProps {
  communityId: string;
  open: boolean;
  /** None for a new one. */
  pick?: AffiliatePick;
  draft: PickDraft;
  defaultCollection?: string | null;
  onChange: (change: Partial<PickDraft>) => void;
  onClose: () => void;
  onSaved: () => void;
}

export function PickEditor(props: PickEditorProps) {
  const { communityId, open, pick, draft, defaultCollection, onChange, onClose, onSaved } = props;
  const { myPicks: words, forms, common } = useStrings();
  const { save, archive } = usePickWrites(communityId);
  // Null lets the save go ahead. Otherwise it is a key into words.problems, and that text becomes
  // the button's whyNot.
  const problem = draftProblem(draft);
  // Shared by save and archive, so a pick that was archived also ends in onSaved.
  const outcome = { onSuccess: onSaved, onError: (error: Error) => reportSaveFailure(error, forms) };
  // The title comes from the pick as it was passed in, not from the draft, so the question names
  // the stored title even after the field was retyped.
  const askToArchive = ({ id, title }: AffiliatePick) =>
    confirmAction({
      title: words.archive,
      message: words.archiveLine(title),
      confirmLabel: words.archiveYes,
      cancelLabel: common.cancel,
      destructive: true,
      onConfirm: () => archive.mutate(id, outcome),
    });
  return (
    <Sheet
      open={open}
      onClose={onClose}
      canvas
      closeButton
      title={pick ? words.editTitle : words.add}
      footer={
        <Button
          title={words.save}
          whyNot={problem && words.problems[problem]}
          loading={save.isPending}
          onPress={() => save.mutate({ pick, draft, defaultCollection }, outcome)}
        />
      }
    >
      <View style={{ gap: 12 }}>
        {pick?.linkBrokenAt ? <Note kitIcon="alert" tone="gold" text={words.brokenLine} /> : null}
        {pick?.shortUrl ? <ShortLink url={pick.shortUrl} title={pick.title} /> : null}
        <PickFields communityId={communityId} draft={draft} onChange={onChange} savedUrl={pick?.url} />
        {pick ? (
          <Button
            variant="secondary"
            kitIcon="archive"
            title={words.archive}
            loading={archive.isPending}
            onPress={() => askToArchive(pick)}
          />
        ) : null}
      </View>
    </Sheet>
  );
}
