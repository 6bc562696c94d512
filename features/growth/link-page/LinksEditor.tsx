/*
 * Edits all links of a page as one draft and saves them together. The rows hold what is typed, and
 * the list of links is worked out from them on each render, both for the leave guard and for
 * saving. Two snapshots stand beside the draft: `stored` notices that the profile has brought
 * another list, and `opened` is the base that a save sends along with the typed list. A link saved
 * elsewhere comes in through the ref, so it joins the draft without replacing it.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LinkKind, MyProfile, ProfileLink } from '@/contract/profile';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { EditRow } from './EditRow';
import { ADD_ORDER, isRepeatKind } from './linkKinds';
import { linksOf, sameLinks } from './linkList';
import { LinkMark } from './LinkMark';
import { emptyRow, type LinkEditRow, rowFromLink, rowProblem, urlOfRow } from './linkRows';
import { ReorderRows } from './ReorderRows';
import { useSavePage } from './useSavePage';

/**
 * The key identifies a row while it is edited and moved. The address cannot do that, as it changes
 * with typing and may be empty or occur twice.
 */
interface KeyedRow extends LinkEditRow {
  key: number;
}

/**
 * Counts on for as long as the module is loaded, so a key is not used again. Rows rebuilt from the
 * profile therefore get new keys and mount afresh.
 */
let lastKey = 0;
const keyed = (row: LinkEditRow): KeyedRow => ({ ...row, key: ++lastKey });

export interface LinksEditorCalls {
  /** Shows a link that was stored elsewhere, beside what is still being typed. */
  add: (link: ProfileLink) => void;
}

interface LinksEditorProps {
  profile: MyProfile;
  ref?: Ref<LinksEditorCalls>;
}

/** All links of a page in one list. What is typed stays until it is saved. */
export function LinksEditor({ profile, ref }: LinksEditorProps) {
  const { c } = useTheme();
  const explain = useErrorText();
  const { linkPage, links: words } = useStrings();
  const [rows, setRows] = useState(() => profile.links.map((link) => keyed(rowFromLink(link))));
  // Problems show only after a press on save, and any change to a row hides them again, so nobody
  // is told off in the middle of typing.
  const [checked, setChecked] = useState(false);
  const [needsHandle, setNeedsHandle] = useState(false);
  const links = linksOf(rows, words.channelNames);
  const { dirty, rebase } = useLeaveGuard(links);
  // Another page of the app may have saved other links meanwhile.
  const [stored, setStored] = useState(profile.links);
  // The list that the draft started from. It can lag behind the profile on purpose: see where it
  // is set below.
  const [opened, setOpened] = useState(profile.links);
  // State is set during render, so the new list is in place before anything is shown. Storing it
  // first is what ends the repetition, as the condition is then false. The comparison is by
  // reference; an equal list in a new array gets this far, but the check on content below keeps
  // the rows and their keys.
  if (profile.links !== stored) {
    setStored(profile.links);
    // While there are unsaved changes the old base stays, so the next save still tells which list
    // those changes were made to.
    if (!dirty) setOpened(profile.links);
    if (!dirty && !sameLinks(links, profile.links)) {
      setRows(profile.links.map((link) => keyed(rowFromLink(link))));
      rebase();
    }
  }
  // Without a dependency list the handle is made anew on each render, so `add` compares the
  // current draft and profile. The new link goes into both the rows and the base, because it is
  // already stored. The comparison sees the lists from before the addition: only a draft without
  // changes is rebased, and one with changes stays unsaved.
  useImperativeHandle(ref, () => ({
    add(link) {
      setRows((held) => [...held, keyed(rowFromLink(link))]);
      setOpened((held) => [...held, link]);
      if (sameLinks(links, profile.links)) rebase();
    },
  }));
  const save = useSavePage((_, { links: sent }) => {
    // The list just sent is the base for the next save, even if more has been typed since.
    setOpened(sent!.typed);
    // What was typed while it was on its way is still to be saved.
    if (sameLinks(links, sent!.typed)) {
      // Blank rows are cleared only when the draft still equals what was sent; otherwise a row
      // that was just added for more typing could vanish.
      setRows((held) => held.filter((row) => urlOfRow(row) !== ''));
      rebase();
    }
    showToast(linkPage.linksSaved, { icon: 'check' });
  });
  // Goes from the cheapest check to the request: a row with a problem stops it, then a missing
  // handle, then a draft that equals the stored links. Only what passes all three is sent.
  const press = () => {
    setChecked(true);
    if (rows.some(rowProblem)) return;
    setNeedsHandle(!profile.handle);
    if (profile.handle && !sameLinks(links, profile.links)) save.mutate({ links: { opened, typed: links } });
  };
  const change = (key: number, next: Partial<LinkEditRow>) => {
    setChecked(false);
    setRows(rows.map((row) => (row.key === key ? { ...row, ...next } : row)));
  };
  // A kind that a row already has is not offered again, unless it is one that may repeat.
  const offered = ADD_ORDER.filter((kind) => isRepeatKind(kind) || !rows.some((row) => row.kind === kind));
  // The missing handle comes before a save error. It is checked against the profile again, so the
  // note goes as soon as a handle has been taken, without another press.
  const note = needsHandle && !profile.handle ? linkPage.needHandle : save.error && explain(save.error);
  return (
    <View>
      <SectionLabel first text={linkPage.links} sub={linkPage.linksPurpose} />
      <Card kind="list">
        {rows.length ? (
          <ReorderRows
            items={rows}
            keyOf={({ key }) => String(key)}
            onReorder={setRows}
            renderRow={(row) => (
              <EditRow
                row={row}
                showProblem={checked}
                onChange={(next) => change(row.key, next)}
                onRemove={() => setRows(rows.filter(({ key }) => key !== row.key))}
              />
            )}
          />
        ) : (
          <Text style={[typeStyle('meta'), styles.none, { color: c.meta }]}>{linkPage.noLinks}</Text>
        )}
        <AddKinds kinds={offered} onAdd={(kind) => setRows([...rows, keyed(emptyRow(kind))])} />
        <View style={styles.foot}>
          {note ? (
            <Text role="alert" variant="caption" tone="danger">
              {note}
            </Text>
          ) : null}
          <Button small title={linkPage.saveLinks} loading={save.isPending} onPress={press} />
        </View>
      </Card>
    </View>
  );
}

/** The kinds of links that can be added, each as its mark. */
export function AddKinds({ kinds, onAdd }: { kinds: readonly LinkKind[]; onAdd: (kind: LinkKind) => void }) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  return (
    <View style={[styles.add, { borderTopColor: c.hairline }]}>
      <Text style={[typeStyle('label'), { color: c.meta }]}>{linkPage.addAnother}</Text>
      <View style={styles.kinds}>
        {kinds.map((kind) => (
          <Press
            key={kind}
            role="button"
            aria-label={linkPage.addKind(linkPage.kinds[kind] ?? kind)}
            hitSlop={4}
            onPress={() => onAdd(kind)}
          >
            <LinkMark kind={kind} size={40} />
          </Press>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  none: { padding: 16 },
  add: { gap: 10, padding: 14, borderTopWidth: 1 },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  foot: { gap: 10, paddingHorizontal: 14, paddingBottom: 14 },
});
