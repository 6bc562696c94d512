/*
 * Edits one link of the list without owning it: the row comes in whole, and each edit goes out
 * through `onChange` as a partial change for the parent to merge. Only two things are remembered
 * here, whether the address field was left and whether the title and line are open for editing.
 * The helpers of `linkRows` decide the prefix, the problem and what typed text turns into.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { BareInput } from '@/kit/forms/BareInput';
import { IconSquare } from '@/kit/icons/IconSquare';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { LinkMark, linkKindOf } from './LinkMark';
import { labelOfRow, type LinkEditRow, prefixOf, rowProblem, typedInto, urlOfRow } from './linkRows';

interface EditRowProps {
  row: LinkEditRow;
  /**
   * Shows the problem at once, even if the field was never touched.
   */
  showProblem: boolean;
  /**
   * Gets just the fields that changed, so the parent must merge them into the row and not replace
   * it.
   */
  onChange: (change: Partial<LinkEditRow>) => void;
  onRemove: () => void;
}

/** One link in the list of all: its address, and below it the words that visitors read. */
export function EditRow({ row, showProblem, onChange, onRemove }: EditRowProps) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  // Shown above the input as plain text and not part of the value being edited.
  const prefix = prefixOf(row);
  // False at first, so a new, empty row takes the focus without an alert. Leaving the field turns
  // the alert on, and coming back hides it while the address is corrected, unless `showProblem` is
  // set.
  const [wasLeft, setLeft] = useState(false);
  // A kind without a name in the strings is called by its raw key.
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
            onChangeText={(typed) => onChange(typedInto(row, typed))}
            onFocus={() => setLeft(false)}
            onBlur={() => setLeft(true)}
            inputMode={row.kind === 'whatsapp' && !row.free ? 'tel' : 'url'}
            autoCapitalize="none"
            autoCorrect={false}
          />
          {row.value.trim() ? <ShownAs row={row} name={name} onChange={onChange} /> : null}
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

/**
 * The name tells the fields of several rows apart for a screen reader, as their own labels would
 * all be the same.
 */
interface ShownAsProps extends Pick<EditRowProps, 'row' | 'onChange'> {
  name: string;
}

/** The link's title and its line on the page; a press makes fields of them. */
function ShownAs({ row, name, onChange }: ShownAsProps) {
  // This is mounted only while the address isn't blank. Clearing the address removes it, so it
  // starts closed again when a new one is typed; the title and line are held by the row and aren't
  // lost with it.
  const { c } = useTheme();
  const { linkPage, links } = useStrings();
  // Nothing here sets it back to false, so the fields stay open until the component unmounts.
  const [isOpen, setOpen] = useState(false);
  // What the page would show as the title. It also serves as the placeholder, so an emptied title
  // field still tells what will be read.
  const title = labelOfRow(row, links.channelNames);
  if (isOpen)
    return (
      <>
        <BareInput
          autoFocus
          aria-label={`${linkPage.linkTitle}, ${name}`}
          placeholder={title}
          value={row.label}
          maxLength={80}
          onChangeText={(label) => onChange({ label })}
        />
        <BareInput
          aria-label={`${linkPage.linkLine}, ${name}`}
          placeholder={linkPage.linkLine}
          value={row.description ?? ''}
          maxLength={200}
          onChangeText={(description) => onChange({ description })}
        />
      </>
    );
  // The closed state: title and line in one text. A missing line is dropped before joining, so
  // "Shop" stands alone without a trailing dot, while a line of "New prints" gives "Shop · New
  // prints".
  return (
    <Press
      role="button"
      aria-label={linkPage.editNamed(title)}
      hitSlop={8}
      onPress={() => setOpen(true)}
      style={styles.shown}
    >
      <Text numberOfLines={1} style={[typeStyle('metaSm'), styles.shrinks, { color: c.ink2 }]}>
        {[title, row.description].filter(Boolean).join(' · ')}
      </Text>
      <KitIcon name="pen" size={13} color={c.meta} />
    </Press>
  );
}

/**
 * `words` may shrink to nothing and `shrinks` lets the text give way, so long words are cut off
 * and leave room for the pen and the remove button.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 10, paddingRight: 12, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  shown: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 3 },
  shrinks: { flexShrink: 1 },
});
