/*
 * Draws the fields of a creator's public page: handle, bio, starting year, qualifications and
 * links. The values live with the caller: an edit goes up through onChange and comes back in
 * `page`. Lists are not altered in place; each change builds a new array and sends it whole. The
 * only state kept here is whether the menu for adding a link is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { ADD_ORDER } from '@/features/growth/link-page/linkKinds';
import {
  emptyRow,
  type LinkEditRow,
  prefixOf,
  rowProblem,
  typedInto,
} from '@/features/growth/link-page/linkRows';
import { Button } from '@/kit/buttons/Button';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { TextField } from '@/kit/fields/TextField';
import { IconSquare } from '@/kit/icons/IconSquare';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { shownUrl } from '@/shell/menu/linkPage';

import { type PageFields, yearsOf } from './profileForm';

/**
 * With this many rows the add button goes away; a list that is already longer is still shown in
 * full.
 */
const MOST_QUALIFICATIONS = 10;

interface CreatorFieldsProps {
  page: PageFields;
  /**
   * Gets just the field that changed, so the caller has to merge it into the rest of the page.
   */
  onChange: (change: Partial<PageFields>) => void;
}

/** What a creator's public page says about them. */
export function CreatorFields({ page, onChange }: CreatorFieldsProps) {
  const { c } = useTheme();
  const { profile, shell } = useStrings();
  // `with` copies the array and replaces one place: ['a', 'b'] with 'c' at 1 gives ['a', 'c']. It
  // throws for an index outside the array, but `at` comes from the map below.
  const change = (at: number, text: string) =>
    onChange({ qualifications: page.qualifications.with(at, text) });
  // The year is stripped to its digits on each change, '20a9' becoming '209', because inputMode
  // merely suggests a keyboard and pasted text can hold anything. It stays a text, from which
  // yearsOf works out the number in the hint. Qualifications are keyed by position, as they are
  // bare texts that may be empty or alike; their inputs take the text from `page`, so the right
  // ones show after a removal in the middle.
  return (
    <FormCard title={profile.onYourPage}>
      <TextField
        label={profile.handle}
        value={page.handle}
        onChangeText={(handle) => onChange({ handle })}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={31}
        leading={<Text style={[typeStyle('field'), { color: c.meta }]}>{`${shownUrl(WEB_URL)}/`}</Text>}
      />
      <TextField
        multiline
        label={profile.bio}
        value={page.bio}
        onChangeText={(bio) => onChange({ bio })}
        maxLength={500}
      />
      <TextField
        label={profile.since}
        value={page.since}
        onChangeText={(text) => onChange({ since: text.replace(/\D/g, '') })}
        placeholder={profile.sinceExample}
        inputMode="numeric"
        maxLength={4}
        hint={shell.profile.sinceHelp(yearsOf(page.since))}
      />
      <FormRow label={profile.qualifications} hint={profile.qualificationsHint}>
        <View style={styles.list}>
          {page.qualifications.map((text, at) => (
            <View key={at} style={styles.row}>
              <View style={styles.grows}>
                <RowInput
                  aria-label={`${profile.qualifications} ${at + 1}`}
                  value={text}
                  placeholder={profile.qualificationExample}
                  maxLength={120}
                  onChangeText={(next) => change(at, next)}
                />
              </View>
              <IconSquare
                icon="x"
                label={profile.remove(text || profile.qualifications)}
                onPress={() => onChange({ qualifications: page.qualifications.toSpliced(at, 1) })}
              />
            </View>
          ))}
          {page.qualifications.length < MOST_QUALIFICATIONS ? (
            <Button
              small
              variant="secondary"
              kitIcon="plus"
              title={profile.addQualification}
              onPress={() => onChange({ qualifications: [...page.qualifications, ''] })}
            />
          ) : null}
        </View>
      </FormRow>
      <LinkFields links={page.links} onChange={(links) => onChange({ links })} />
    </FormCard>
  );
}

interface LinkFieldsProps {
  /**
   * Read-only, so that a change has to go out as a new array through `onChange`.
   */
  links: readonly LinkEditRow[];
  onChange: (links: LinkEditRow[]) => void;
}

/**
 * Edits the links as rows of a kind and a value. What a row shows before its field, whether it is
 * wrong and what typing does to it are all asked of the linkRows helpers, so those rules are not
 * repeated here.
 */
function LinkFields({ links, onChange }: LinkFieldsProps) {
  const { c } = useTheme();
  const { links: linkWords, profile } = useStrings();
  const { channelNames } = linkWords;
  const [adding, setAdding] = useState(false);
  // One menu entry for each kind in ADD_ORDER, in that order. Kinds already in use are offered
  // again, so a page can have two links of the same kind.
  const items = ADD_ORDER.map((kind) => ({
    key: kind,
    label: channelNames[kind],
    // Appended at the end, which leaves the positions of the other rows, and so their keys, as
    // they were.
    onPress: () => onChange([...links, emptyRow(kind)]),
  }));
  // Choosing an entry does not touch `adding`; the menu goes away when MoreMenu calls onClose.
  return (
    <FormRow label={profile.links}>
      <View style={styles.list}>
        {links.map((row, at) => {
          // `||` lets an empty label fall back to the channel's name. The same words name the
          // field and its remove button.
          const name = row.label || channelNames[row.kind];
          // What typedInto returns is laid over the old row, so fields it does not mention stay as
          // they were. A row with a problem is only marked, without a text saying why. The phone
          // keypad is for a 'whatsapp' row that is not `free`; all others get the url keyboard.
          return (
            <View key={at} style={styles.row}>
              <View style={styles.grows}>
                <TextField
                  label={name}
                  value={row.value}
                  autoCapitalize="none"
                  autoCorrect={false}
                  keyboardType={row.kind === 'whatsapp' && !row.free ? 'phone-pad' : 'url'}
                  leading={
                    prefixOf(row) ? (
                      <Text style={[typeStyle('meta'), { color: c.meta }]}>{prefixOf(row)}</Text>
                    ) : null
                  }
                  error={rowProblem(row) !== null}
                  onChangeText={(typed) => onChange(links.with(at, { ...row, ...typedInto(row, typed) }))}
                />
              </View>
              <View style={styles.beside}>
                <IconSquare
                  icon="x"
                  label={profile.remove(name)}
                  onPress={() => onChange(links.toSpliced(at, 1))}
                />
              </View>
            </View>
          );
        })}
        <Button
          small
          variant="secondary"
          kitIcon="plus"
          title={profile.addLink}
          onPress={() => setAdding(true)}
        />
      </View>
      <MoreMenu open={adding} title={profile.addLink} items={items} onClose={() => setAdding(false)} />
    </FormRow>
  );
}

/**
 * `grows` gives the field the width that the remove button leaves over.
 */
const styles = StyleSheet.create({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1, minWidth: 0 },
  /** Level with the field, below its label. */
  beside: { alignSelf: 'flex-end', marginBottom: 6 },
});
