/*
 * Holds the unsaved changes to a group's settings and lays them out in two views, the main one and
 * "More options". The sections share one `fields` object: they read the merged `values` and report
 * changes through `set`. On each render the touched fields are laid over the group as it is now,
 * and a save sends what differs. The choice of view belongs to the parent, so switching views
 * keeps this component mounted and its edits with it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { isForAll } from '@/contract/agreed/isForAll';
import type { Group } from '@/contract/group';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields } from '@/core/writes/onTopOf';
import { showDialog } from '@/core/overlays/dialogs';
import { isBadSeats } from '@/features/community/groups/form/newGroupValues';
import { IntakeEntry } from '@/features/intake/manage/IntakeEntry';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';

import { NavRow } from '../NavRow';
import { AboutFields } from './AboutFields';
import { AccessFields } from './AccessFields';
import { type GroupValues, isBadCap, offersOf, typedOver, valuesOf } from './groupValues';
import { JoinRequests } from './JoinRequests';
import { MoreFields } from './MoreFields';
import { PeopleRows } from './PeopleRows';
import { SafetyFields } from './SafetyFields';
import { useChangeGroup } from './useChangeGroup';

interface GroupFormProps {
  communityId: string;
  group: Group;
  /**
   * Handed on to `MoreFields`, which opens the topics by a route of its own when this is absent.
   */
  onOpenTopics?: () => void;
  /** Absent in a pane, which has its own bar. */
  bar?: { subtitle?: string; onBack: () => void };
  /** The view "More options" is shown. */
  more: boolean;
  setMore: (more: boolean) => void;
}

/**
 * The text fields alone go into a kept draft, so switches and picks are not restored from it.
 * Called with the touched values, it leaves a field undefined if nobody typed in it.
 */
const wordsOf = ({ name, description, joinQuestion, perks, place }: Partial<GroupValues>) => ({
  name,
  description,
  joinQuestion,
  perks,
  place,
});

export function GroupForm({ communityId, group, onOpenTopics, bar, more, setMore }: GroupFormProps) {
  const { groupSettings: words, createGroup, simpleB, chat, p17Groups, common } = useStrings();
  const community = useCommunity(communityId).data;
  const may = useMay(communityId, group.id);
  // Without this right the form's fields are left out, but the join requests and the rows about
  // people still follow their own rights.
  const edits = may('settings.manage');
  // Only what was touched is kept here: everything else follows the group when a fresher one comes.
  const [touched, setTouched] = useState<Partial<GroupValues>>({});
  const saved = valuesOf(group);
  // The values from which the current round of changes began. They go along with the save, beside
  // the changes.
  const [opened, setOpened] = useState(saved);
  const values = typedOver(saved, touched);
  const offers = offersOf(group, community?.niche);
  const fields = {
    values,
    offers,
    set(change: Partial<GroupValues>) {
      // While nothing is unsaved, the starting point moves up to the group as it is now; from the
      // first change on it stays put, even if a fresher group arrives. `dirty` is declared further
      // down, which works because `set` runs from handlers, after the render has finished.
      if (!dirty) setOpened(saved);
      setTouched((all) => ({ ...all, ...change }));
    },
  };
  // Compares contents, so a name typed back to its saved form no longer counts as a change, though
  // it is still in `touched`. Comparing as text relies on key order, which `typedOver` keeps by
  // spreading `saved` first.
  const { dirty } = useLeaveGuard(JSON.stringify(values) !== JSON.stringify(saved));
  useKeptForm(`group-settings.${group.id}`, { typed: wordsOf(touched), opened }, (kept) => {
    // A draft without any text in it must not wipe the touched values.
    if (Object.keys(kept.typed).length === 0) return;
    setTouched(kept.typed);
    setOpened(kept.opened);
  });
  const save = useChangeGroup(group, words.saved);
  // The difference is taken from `values`, not `touched`, because `typedOver` may turn the profile
  // listing along with the join mode: going from `approval` to `invite` on a listed group sends
  // both fields. On success the touched values are cleared only if they are still the same object
  // as at the press, so what was typed during the save stays.
  const send = () =>
    save.mutate(
      { opened, touched: changedFields({ opened: saved, typed: values }), niche: community?.niche },
      { onSuccess: () => setTouched((now) => (now === touched ? {} : now)) },
    );
  // True when a group that already has posts would become open to all by this save; then the save
  // asks first. With `postCount` 0 it goes straight out. `isForAll` takes the shape of a group,
  // with the switches under `access`, while the form holds them flat, hence `values` twice.
  const opens = group.postCount > 0 && isForAll({ ...values, access: values }) && !isForAll(group);
  const askFirst = () =>
    showDialog({
      title: words.openTitle(group.name),
      message: words.openBody(community?.name ?? ''),
      buttons: [
        { label: words.openIt, onPress: send },
        { label: common.cancel, kind: 'quiet' },
      ],
    });

  // From "More options" the back button returns to the main view first, and only from there leaves
  // the settings.
  const top = bar && (
    <SubTop
      title={more ? simpleB.s13.moreOptions : words.title}
      subtitle={bar.subtitle}
      onBack={more ? () => setMore(false) : bar.onBack}
    />
  );
  // Gives the first reason that applies: the name, then the member limit, then the seats. A name
  // of spaces counts as missing. A limit of "1" is refused, an empty one means no limit, and a
  // mastermind's limit is not looked at.
  const whyNot = values.name.trim()
    ? offers.memberCap && isBadCap(values.memberCap)
      ? chat.about.limitBad
      : isBadSeats(values.seats)
        ? createGroup.missing.seats
        : undefined
    : words.nameMissing;
  // Stays in place while a save runs, so its loading state can be seen even if the form is no
  // longer dirty.
  const saveButton = (dirty || save.isPending) && (
    <Button title={words.save} loading={save.isPending} whyNot={whyNot} onPress={opens ? askFirst : send} />
  );
  // Each view has its own place of scrolling.
  if (more)
    return (
      <ActionScreen key="more" top={top} bar={saveButton}>
        <Stack style={styles.first}>
          <MoreFields {...fields} group={group} onOpenTopics={onOpenTopics} />
        </Stack>
      </ActionScreen>
    );
  return (
    <ActionScreen top={top} bar={saveButton} style={{ paddingTop: 10 }}>
      <PurposeLine text={edits ? simpleB.s13.purpose : words.notMyRoleSettings} />
      <Stack>
        {group.archivedAt ? <ArchivedNote group={group} edits={edits} /> : null}
        {may('members.manage') ? <JoinRequests communityId={communityId} groupId={group.id} /> : null}
        {edits ? <AboutFields {...fields} group={group} /> : null}
        {edits ? <AccessFields {...fields} group={group} communityName={community?.name ?? ''} /> : null}
        <PeopleRows group={group} />
        {group.mastermind && may('members.manage') ? (
          <IntakeEntry
            communityId={communityId}
            ownerType="group"
            owners={[{ id: group.id, name: group.name, free: true }]}
            title={p17Groups.settings.questions}
          />
        ) : null}
        {edits ? <SafetyFields {...fields} group={group} /> : null}
        {edits ? (
          <Card kind="list">
            <NavRow
              title={simpleB.s13.moreOptions}
              meta={simpleB.s13.moreMeta}
              onPress={() => setMore(true)}
            />
          </Card>
        ) : null}
      </Stack>
    </ActionScreen>
  );
}

/**
 * Unarchiving is a write of its own after a question, and takes none of the form's unsaved values
 * with it.
 */
function ArchivedNote({ group, edits }: { group: Group; edits: boolean }) {
  const { groupSettings: words, groupChat, community, common } = useStrings();
  const { mutate, isPending } = useChangeGroup(group, words.unarchived);
  const ask = () =>
    showDialog({
      title: words.unarchiveTitle(group.name),
      message: community.archivedGroup.unarchiveBody(group.memberCount),
      buttons: [
        { label: words.unarchive, onPress: () => mutate({ unarchive: true }) },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  // Without the right to edit this is false, and the note stands without a button.
  const action = edits && <Button variant="mini" title={words.unarchive} loading={isPending} onPress={ask} />;
  return <Note kitIcon="archive" text={groupChat.archivedNote} action={action} />;
}

const styles = StyleSheet.create({ first: { marginTop: 12 } });
