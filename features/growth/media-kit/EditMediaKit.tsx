/*
 * Edits a creator's media kit as one form that is saved with one button. The outer component waits
 * for the kit, and the form then works on texts made from it by kitText. Two copies of those texts
 * are held: what was opened or last saved, and what is typed now. kitBody turns both back into the
 * kit's own fields, and only the fields that differ are sent. Rates are edited in a sheet that
 * changes the form, not the server.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { MediaKit } from '@/contract/brands';
import { useCurrent } from '@/core/communities/useCurrent';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { mediaKitQuery } from '@/core/queries/me';
import { useOpened } from '@/core/writes/useOpened';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

import { kitBody, kitText, type KitText } from './kitForm';
import { RateSheet } from './RateSheet';
import { useSaveKit, useShareKit } from './useKit';

/** Everything that brands read of a creator, apart from the audience. */
export function EditMediaKit() {
  const { current } = useCurrent();
  useCommunityTheme(current);
  const words = useStrings().manageTab.mediaKit;
  const query = useOpened(mediaKitQuery());
  const kit = query.data;
  // The kit comes before the error, so a failed later read does not take the form away. KitForm is
  // mounted only with a kit in hand, which lets it fill its state once.
  if (kit) return <KitForm kit={kit} communityId={current?.id} />;
  return query.error ? (
    <ManagePage title={words.title} communityId={current?.id}>
      <ReadFailed error={query.error} onRetry={query.refetch} />
    </ManagePage>
  ) : (
    <View style={{ flex: 1 }} />
  );
}

/**
 * Holds the form's state. A newer `kit` does not overwrite it, because the kit is read only on the
 * first render.
 */
function KitForm({ kit, communityId }: { kit: MediaKit; communityId?: string }) {
  const { hubUi, manageTab } = useStrings();
  const words = manageTab.mediaKit;
  const share = useShareKit();
  // The ground that changes are measured against. It moves only after a save.
  const [opened, setOpened] = useState(() => kitText(kit));
  const [text, setText] = useState(opened);
  // The place in `formats` of the rate that is open, null for none. The list's own length stands
  // for a new one.
  const [rate, setRate] = useState<number | null>(null);
  // A kept form comes with the texts it was begun from. Laying it over `opened` needs both, to
  // tell what the person changed from what was merely there.
  useKeptForm('media-kit', { text, opened }, (kept) =>
    setText(onTopOf(opened, { opened: kept.opened, typed: kept.text })),
  );
  const guard = useLeaveGuard(text);
  // Builds on the newest state, so two changes in one go do not undo each other.
  const set = (change: Partial<KitText>) => setText((now) => ({ ...now, ...change }));
  // `opened` and the guard have to move to `sent` together: one decides which fields the next save
  // sends, the other whether the button is on. What is typed while saving is not touched, as
  // `text` is not set here.
  const save = useSaveKit(text, (sent) => {
    setOpened(sent);
    guard.rebase(sent);
    showToast(words.saved, { icon: 'check', tone: 'done' });
  });
  // `name` is both the field of the form that is read and the one that is written. The pitch may
  // have 160 characters, the languages 120, the others 60.
  const input = (name: 'pitchLine' | 'replyTimeLabel' | 'city' | 'languages', label: string, ph?: string) => (
    <FormRow label={label}>
      <RowInput
        aria-label={label}
        placeholder={ph}
        maxLength={name === 'pitchLine' ? 160 : name === 'languages' ? 120 : 60}
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
      />
    </FormRow>
  );
  // The name also finds the words: `showMembers` has its label there and its explaining line under
  // `showMembersLine`.
  const toggle = (name: 'showMembers' | 'showEngagement') => (
    <SwitchFormRow
      label={words[name]}
      value={words[`${name}Line`]}
      on={text[name]}
      onToggle={(on) => set({ [name]: on })}
    />
  );
  // With two rates, "add" sets `rate` to 2. formats[2] is undefined, so the sheet opens empty and
  // without a remove button, and toSpliced(2, 1, format) finds nothing to replace and appends a
  // third. With `rate` at 1 the same call replaces the second.
  const { formats } = text;
  // The sheet is mounted only while a rate is open, so each opening starts from fresh fields. A
  // rate without a price or terms leaves that part out of its line, and the dot between them too.
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      purpose={words.purpose}
      right={share ? <TopButton kitIcon="shareArrow" label={words.share} onPress={share} /> : null}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            loading={save.isPending}
            disabled={!guard.dirty}
            onPress={() => save.mutate(changedFields({ opened: kitBody(opened), typed: kitBody(text) }))}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard title={words.you}>
          {input('pitchLine', hubUi.workEdit.pitch, hubUi.workEdit.pitchPh)}
          {input('city', words.city)}
          {input('languages', words.languages, words.languagesPh)}
          {input('replyTimeLabel', hubUi.workEdit.reply, hubUi.workEdit.replyPh)}
        </FormCard>
        <SectionLabel text={words.rates} action={words.addRate} onAction={() => setRate(formats.length)} />
        {formats.length ? (
          <Card kind="list" divided>
            {formats.map((format, at) => (
              <Row
                key={`${at} ${format.title}`}
                chevron
                leading={<KitTile icon="rupee" />}
                title={format.title}
                meta={[format.fromPaise && hubUi.work.from(rupees(format.fromPaise)), format.terms]
                  .filter(Boolean)
                  .join(' · ')}
                onPress={() => setRate(at)}
              />
            ))}
          </Card>
        ) : (
          <Note icon="tag" text={words.noRates} />
        )}
        <FormCard>
          <FormRow label={hubUi.workEdit.from}>
            <MoneyInput
              wholeOnly
              aria-label={hubUi.workEdit.from}
              value={text.fromPrice}
              onChangeText={(fromPrice) => set({ fromPrice })}
            />
          </FormRow>
        </FormCard>
        <FormCard title={words.numbers}>
          {toggle('showMembers')}
          {toggle('showEngagement')}
        </FormCard>
      </Stack>
      {rate === null ? null : (
        <RateSheet
          rate={formats[rate]}
          onClose={() => setRate(null)}
          onSave={(format) => set({ formats: formats.toSpliced(rate, 1, format) })}
          onRemove={formats[rate] && (() => set({ formats: formats.toSpliced(rate, 1) }))}
        />
      )}
    </ManagePage>
  );
}
