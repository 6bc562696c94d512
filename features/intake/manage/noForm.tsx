/*
 * Offers the owners that have no form yet, once as a section in the page and once as a sheet to
 * pick from. Both get their owners and the way to open the builder from the same hook, given the
 * same forms, so they agree on what is left. The section disappears when nothing is left, while
 * the sheet stays and says so in a note.
 */
import type { IntakeOwner as OwnerRef } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';

import { OWNER_ICON } from '../questions';
import { ManageSell28Row as NoFormRow } from './ManageSell28';
import { useNoFormOwners } from './owners';

/**
 * Colours go by position and start over after the last: row 0 is gold, row 6 is pink and row 7 is
 * gold again. A row's colour can therefore change when an owner above it gets a form.
 */
const ART = ['gold', 'teal', 'blue', 'orange', 'green', 'violet', 'pink'] as const;

interface NoFormProps {
  communityId: string;
  forms: readonly OwnerRef[];
}

/** What could have questions, and has none. */
export function IntakeNoForm({ communityId, forms }: NoFormProps) {
  const { intake, manageTab } = useStrings();
  const words = manageTab.intake;
  const { owners, open } = useNoFormOwners(communityId, forms);
  // Stands after the hooks, which have to run on each render in the same order, and keeps a
  // heading from standing over an empty list.
  if (owners.length === 0) return null;
  return (
    <Stack>
      <SectionLabel text={words.noFormHead} />
      <FirstRows rows={owners}>
        {(shown) => (
          <Card kind="list" divided>
            {shown.map((owner, at) => (
              <NoFormRow
                key={`${owner.ownerType} ${owner.id}`}
                it={{
                  leadNode: (
                    <KitTile size={40} icon={OWNER_ICON[owner.ownerType]} art={ART[at % ART.length]} />
                  ),
                  text: owner.name,
                  meta: words.noFormMeta(intake.owners[owner.ownerType]),
                  action: { label: words.addForm },
                }}
                onAction={() => open(owner)}
              />
            ))}
          </Card>
        )}
      </FirstRows>
    </Stack>
  );
}

interface NewFormProps extends NoFormProps {
  open: boolean;
  onClose: () => void;
}

/**
 * The prop is renamed to isOpen because the hook below also returns an open, which leads to the
 * builder. The sheet stays mounted while closed, and its owners follow the forms it is given.
 */
export function IntakeNewFormSheet({ communityId, forms, open: isOpen, onClose }: NewFormProps) {
  const { intake, manageTab } = useStrings();
  const words = manageTab.intake;
  const { owners, open } = useNoFormOwners(communityId, forms);
  return (
    <Sheet open={isOpen} title={words.newFormTitle} subtitle={words.newFormSub} onClose={onClose}>
      {owners.length > 0 ? (
        <SheetList
          items={owners.map((owner) => ({
            key: `${owner.ownerType} ${owner.id}`,
            label: owner.name,
            meta: intake.owners[owner.ownerType],
            icon: OWNER_ICON[owner.ownerType],
            // The sheet is told to close before the builder is pushed, so it isn't still open when
            // the user comes back. The type is part of the key above because ids of different
            // kinds of owner might be equal.
            onPress() {
              onClose();
              open(owner);
            },
          }))}
        />
      ) : (
        <Note kitIcon="info" text={words.newFormNone} />
      )}
    </Sheet>
  );
}
