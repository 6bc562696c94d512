/*
 * Lets a creator edit the kit that brands see and switch to a preview of it before saving.
 * WorkWithMeEditor waits for the kit and then mounts WorkForm, which holds the typed text beside
 * the text it started from. Both are turned into request bodies by workBody, and a save sends the
 * fields that changed between them. When the stored kit changes underneath, the form moves to the
 * new base and lays the typed changes over it. Preview draws the same body that a save would be
 * built from.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { MediaKit } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { mediaKitQuery } from '@/core/queries/me';
import { useOpened } from '@/core/writes/useOpened';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

import { HeroChips } from './HeroChips';
import { workBody, workText } from './kitForm';
import { useSaveKit, useShareKit } from './useKit';
import { WorkFields } from './WorkFields';
import { WorkKitSections } from './WorkKitSections';

interface WorkWithMeProps {
  communityName: string;
  members?: number;
  onBack: () => void;
}

/** The creator's page for brands, to edit and to look at. */
export function WorkWithMeEditor(props: WorkWithMeProps) {
  const query = useOpened(mediaKitQuery());
  const kit = query.data;
  // WorkForm is mounted only once a kit is there, so its first state can be worked out from `kit`
  // without an empty case.
  if (kit) return <WorkForm {...props} kit={kit} />;
  // Without a kit the top bar is still drawn, so `onBack` works while the kit loads or after the
  // read has failed.
  return (
    <Screen bar={<WorkTop {...props} />}>
      <ListState query={{ ...query, data: undefined }} />
    </Screen>
  );
}

function WorkTop({ communityName, onBack }: WorkWithMeProps) {
  const { home, hubUi, manageTab } = useStrings();
  // `share` is null while the kit has no enquiry address, and the button is then left out.
  const share = useShareKit();
  return (
    <SubTop
      title={home.workTab}
      subtitle={hubUi.sub(communityName)}
      line={false}
      maxWidth={ONE_COLUMN_MAX}
      onBack={onBack}
      right={
        share ? <TopButton kitIcon="shareArrow" label={manageTab.mediaKit.share} onPress={share} /> : null
      }
    />
  );
}

function WorkForm({ kit, ...place }: WorkWithMeProps & { kit: MediaKit }) {
  const { workEdit } = useStrings().hubUi;
  // `opened` is the base that typed changes are measured against and `text` is what the fields
  // hold. Both start out equal, so nothing counts as changed at first.
  const [opened, setOpened] = useState(() => workText(kit));
  const [text, setText] = useState(opened);
  const [view, setView] = useState<'edit' | 'preview'>('edit');
  // A kept draft carries the `opened` text it was typed over. Both are handed to onTopOf, so the
  // draft is laid over the text of now instead of replacing it whole.
  useKeptForm('page-for-brands', { text, opened }, (kept) =>
    setText(onTopOf(opened, { opened: kept.opened, typed: kept.text })),
  );
  const guard = useLeaveGuard(text);
  // `sent` is the text as it stood when the save began, not the text of now. Taking it as the new
  // base keeps words typed during the request unsaved, so the button can be pressed again.
  const save = useSaveKit(text, (sent) => {
    setOpened(sent);
    guard.rebase(sent);
    showToast(workEdit.saved, { icon: 'check', tone: 'done' });
  });
  // The rates are edited on a further page, too: what was saved there stays when this page is saved.
  const [shown, setShown] = useState(kit);
  // State is set during render here, so React draws again before the old text reaches the screen.
  // `setShown` makes the test false the next time; without it the render would loop. `opened` in
  // the onTopOf call is still the old base, as setOpened takes effect only in the next render, and
  // the typed changes have to be measured against that old one.
  if (kit !== shown) {
    const now = workText(kit);
    setShown(kit);
    setOpened(now);
    setText(onTopOf(now, { opened, typed: text }));
    if (!guard.dirty) guard.rebase();
  }
  // Blank rows and outer spaces are already gone in `body`, so the preview shows what would be
  // stored and not the raw fields.
  const body = workBody(text);
  // For the save both sides pass through workBody, so what it evens out is no change. A stored 150
  // paise shows as "2" and becomes 200 on both sides, and the rounding alone is not sent.
  return (
    <ActionScreen
      top={<WorkTop {...place} />}
      bar={
        <Button
          title={workEdit.save}
          loading={save.isPending}
          disabled={!guard.dirty}
          onPress={() => save.mutate(changedFields({ opened: workBody(opened), typed: body }))}
        />
      }
    >
      <Stack style={styles.page}>
        <Segmented
          kind="value"
          options={(['edit', 'preview'] as const).map((key) => ({ key, label: workEdit[key] }))}
          value={view}
          onChange={setView}
        />
        {view === 'preview' ? (
          <Preview kit={{ ...kit, ...body }} members={place.members} />
        ) : (
          <WorkFields text={text} set={(change) => setText((now) => ({ ...now, ...change }))} />
        )}
      </Stack>
    </ActionScreen>
  );
}

/** What is typed, as brands will see it once it is saved. */
function Preview({ kit, members }: { kit: MediaKit; members?: number }) {
  // The dark card is drawn only if one of its values is there. A price of 0 does not count as one.
  const hasHead = kit.pitchLine || kit.fromPaise || kit.replyTimeLabel;
  return (
    <Stack>
      {hasHead ? (
        <Card style={styles.dark}>
          {kit.pitchLine ? (
            <Text variant="heading" style={styles.pitch}>
              {kit.pitchLine}
            </Text>
          ) : null}
          <HeroChips {...kit} />
        </Card>
      ) : null}
      <WorkKitSections kit={kit} members={kit.showMembers ? members : undefined} />
    </Stack>
  );
}

/**
 * The dark card has fixed colours, so its white pitch line does not follow the theme; change the
 * two together.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 12 },
  dark: { gap: 12, backgroundColor: '#171C28' },
  pitch: { color: '#FFFFFF' },
});
