/*
 * Asks for one link in a sheet and hands the finished link to the caller. The target says whether
 * it is a link of a chosen kind, a free address or a stored link being changed, and so settles the
 * titles, the fields and how the input is read. The form holds only its draft and the problem
 * found in it; storing, closing and the busy and error states belong to the caller, so a save
 * leaves the sheet open until the caller clears the target.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LinkKind, ProfileLink } from '@/contract/profile';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TextField } from '@/kit/fields/TextField';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { isUsernameKind } from './linkKinds';
import { emptyRow, labelOfRow, type LinkEditRow, prefixOf, rowFromLink, typedInto } from './linkRows';
import { addressLink, type LinkProblem, quickLink } from './linkAddress';

/** What the sheet is open for. */
export type LinkSheetTarget =
  | { mode: 'quick'; kind: LinkKind }
  | { mode: 'other' }
  | { mode: 'edit'; link: ProfileLink; at: number };

interface LinkSheetProps {
  target: LinkSheetTarget | null;
  /**
   * Shows on the save button and blocks removal, so a link cannot be removed from here while its
   * save is running.
   */
  busy: boolean;
  /**
   * What went wrong in the caller's save. It stands above the save button, apart from the problem
   * that the form finds in the address and shows at the field.
   */
  error: string | null;
  onClose: () => void;
  onSave: (link: ProfileLink, target: LinkSheetTarget) => void;
  onRemove: (target: LinkSheetTarget) => void;
}

/** Adds one link, or changes one. */
export function LinkSheet({ target, onClose, ...body }: LinkSheetProps) {
  const { linkPage, manageTab, buy } = useStrings();
  const words = manageTab.linkPage;
  // Has to stay below the hook call, since hooks must run on each render. Without a target the
  // form is unmounted, and its draft goes with it.
  if (!target) return null;
  const title =
    target.mode === 'quick'
      ? linkPage.addKind(linkPage.kinds[target.kind] ?? target.kind)
      : target.mode === 'edit'
        ? linkPage.editLink
        : linkPage.addLink;
  // Only a quick target varies by kind. A free address falls through to the last wording, as does
  // a quick kind that takes neither a phone number nor a username.
  const subtitle =
    target.mode === 'edit'
      ? words.subEdit
      : target.mode === 'quick' && target.kind === 'whatsapp'
        ? words.subPhone
        : target.mode === 'quick' && isUsernameKind(target.kind)
          ? words.subUsername
          : words.subAddress;
  // The form reads its target only when it mounts, so the key makes another quick kind start with
  // a fresh draft. Two edits share the key 'edit': to go from one link to another, the target has
  // to be null in between.
  return (
    <Sheet open label={buy.close} title={title} subtitle={subtitle} onClose={onClose}>
      <Body key={target.mode === 'quick' ? target.kind : target.mode} target={target} {...body} />
    </Sheet>
  );
}

/**
 * The draft to start from: the stored link when editing, otherwise an empty row of the chosen kind
 * or of 'other'.
 */
const rowOf = (target: LinkSheetTarget): LinkEditRow =>
  target.mode === 'edit'
    ? rowFromLink(target.link)
    : emptyRow(target.mode === 'quick' ? target.kind : 'other');

function Body({
  target,
  busy,
  error,
  onSave,
  onRemove,
}: Omit<LinkSheetProps, 'target' | 'onClose'> & { target: LinkSheetTarget }) {
  const { c } = useTheme();
  const { linkPage, links } = useStrings();
  // The initialiser runs once per mount, so a new render by the parent, such as when busy changes,
  // does not overwrite what was typed.
  const [row, setRow] = useState(() => rowOf(target));
  const [problem, setProblem] = useState<LinkProblem | null>(null);
  // Merges into the latest row and drops the problem of the last save attempt, so the message goes
  // away with the next change in any of the fields.
  const change = (next: Partial<LinkEditRow>) => {
    setRow((now) => ({ ...now, ...next }));
    setProblem(null);
  };
  const save = () => {
    // The row's own flag picks the reader: a free row is read as a whole address, any other by the
    // rules of its kind. If that fails, the reason is shown at the field and nothing reaches the
    // caller.
    const found = row.free ? addressLink(row.value) : quickLink(row.kind, row.value);
    if (!found.ok) return setProblem(found.reason);
    // A free address becomes a link of the network that it leads to.
    const kind = target.mode === 'other' ? found.kind : row.kind;
    // Worked out with the settled kind and not the row's, so label and kind agree when a free
    // address turned out to lead to a known network.
    const label = labelOfRow({ ...row, kind }, links.channelNames);
    // A description of nothing but spaces is trimmed to an empty text and stored as null. The
    // target goes back too, so the caller knows whether to add or replace.
    return onSave({ kind, label, url: found.url, description: row.description?.trim() || null }, target);
  };
  const prefix = prefixOf(row);
  return (
    <View style={styles.body}>
      <TextField
        autoFocus={target.mode !== 'edit'}
        label={linkPage.kinds[row.kind] ?? row.kind}
        leading={prefix ? <Text style={{ color: c.ink3 }}>{prefix}</Text> : null}
        value={row.value}
        onChangeText={(typed) => change(typedInto(row, typed))}
        error={problem && linkPage.problems[problem]}
        keyboardType={row.kind === 'whatsapp' && !row.free ? 'phone-pad' : 'url'}
        autoCapitalize="none"
        autoCorrect={false}
        onSubmitEditing={save}
      />
      {target.mode === 'quick' ? null : (
        <TextField
          label={linkPage.linkTitle}
          value={row.label}
          maxLength={80}
          onChangeText={(label) => change({ label })}
        />
      )}
      {target.mode === 'edit' ? (
        <TextField
          label={linkPage.linkLine}
          value={row.description ?? ''}
          maxLength={200}
          onChangeText={(description) => change({ description })}
        />
      ) : null}
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {error}
        </Text>
      ) : null}
      <Button title={linkPage.save} loading={busy} onPress={save} />
      {target.mode === 'edit' ? (
        <Button
          variant="ghost"
          kitIcon="trash"
          title={linkPage.removeLink}
          disabled={busy}
          onPress={() => onRemove(target)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: 16 } });
