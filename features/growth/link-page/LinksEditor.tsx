import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LinkKind, MyProfile, ProfileLink } from '@/contract/profile';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { BareInput } from '@/kit/forms/BareInput';
import { IconSquare } from '@/kit/icons/IconSquare';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { ADD_ORDER, isRepeatKind } from './linkKinds';
import { linksOf, sameLinks } from './linkList';
import { LinkMark, linkKindOf } from './LinkMark';
import {
  emptyRow,
  type LinkEditRow,
  prefixOf,
  rowFromLink,
  rowProblem,
  typedInto,
  urlOfRow,
} from './linkRows';
import { ReorderRows } from './ReorderRows';
import { useSavePage } from './useSavePage';

interface KeyedRow extends LinkEditRow {
  key: number;
}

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
  const [checked, setChecked] = useState(false);
  const [needsHandle, setNeedsHandle] = useState(false);
  const links = linksOf(rows, words.channelNames);
  const { dirty, rebase } = useLeaveGuard(links);
  // Another page of the app may have saved other links meanwhile.
  const [stored, setStored] = useState(profile.links);
  if (profile.links !== stored) {
    setStored(profile.links);
    if (!dirty && !sameLinks(links, profile.links)) {
      setRows(profile.links.map((link) => keyed(rowFromLink(link))));
      rebase();
    }
  }
  useImperativeHandle(ref, () => ({
    add(link) {
      setRows((held) => [...held, keyed(rowFromLink(link))]);
      if (sameLinks(links, profile.links)) rebase();
    },
  }));
  const save = useSavePage(() => {
    setRows((held) => held.filter((row) => urlOfRow(row) !== ''));
    rebase();
    showToast(linkPage.linksSaved, { icon: 'check' });
  });
  const press = () => {
    setChecked(true);
    if (rows.some(rowProblem)) return;
    setNeedsHandle(!profile.handle);
    if (profile.handle && !sameLinks(links, profile.links)) save.mutate({ links });
  };
  const change = (key: number, next: Partial<LinkEditRow>) => {
    setChecked(false);
    setRows(rows.map((row) => (row.key === key ? { ...row, ...next } : row)));
  };
  const offered = ADD_ORDER.filter((kind) => isRepeatKind(kind) || !rows.some((row) => row.kind === kind));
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

interface EditRowProps {
  row: KeyedRow;
  showProblem: boolean;
  onChange: (change: Partial<LinkEditRow>) => void;
  onRemove: () => void;
}

function EditRow({ row, showProblem, onChange, onRemove }: EditRowProps) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  const prefix = prefixOf(row);
  const [wasLeft, setLeft] = useState(false);
  const name = linkPage.kinds[row.kind] ?? row.kind;
  const problem = showProblem || wasLeft ? rowProblem(row) : null;
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <LinkMark kind={linkKindOf({ kind: row.kind, url: urlOfRow(row) })} />
        <View style={styles.words}>
          {prefix ? <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{prefix}</Text> : null}
          <BareInput
            autoFocus={!row.value && !row.label}
            aria-label={name}
            value={row.value}
            onChangeText={(typed) => onChange({ value: typedInto(row, typed) })}
            onFocus={() => setLeft(false)}
            onBlur={() => setLeft(true)}
            inputMode={row.kind === 'whatsapp' && !row.free ? 'tel' : 'url'}
            autoCapitalize="none"
            autoCorrect={false}
          />
        </View>
        <IconSquare icon="x" label={linkPage.removeNamed(row.label || name)} onPress={onRemove} />
      </View>
      {problem ? (
        <Text role="alert" variant="caption" tone="danger">
          {linkPage.problems[problem]}
        </Text>
      ) : null}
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
  row: { paddingVertical: 10, paddingRight: 12, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  add: { gap: 10, padding: 14, borderTopWidth: 1 },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  foot: { gap: 10, paddingHorizontal: 14, paddingBottom: 14 },
});
