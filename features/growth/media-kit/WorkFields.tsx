/*
 * Draws the fields of a creator's work with brands: pitch, price, answering time, formats, past
 * brands and audience. It holds no state of its own. The caller passes the texts in `text`, and
 * each keystroke goes back through `set` as the fields that changed, with a list replaced as a
 * whole by a new copy. The smaller components here only pass a changed row upwards. The last row
 * leads to the full media kit.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AudienceShare, KitFormat } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

import { AUDIENCE, emptyFormat, shownPrice, wholePaise, type WorkText } from './kitForm';

/**
 * The caller owns the form and must lay each change over what it holds.
 */
interface WorkFieldsProps {
  text: WorkText;
  /**
   * Gets one field at a time. A list arrives complete, so it takes the place of the old one and is
   * not joined to it.
   */
  set: (change: Partial<WorkText>) => void;
}

export function WorkFields({ text, set }: WorkFieldsProps) {
  const router = useRouter();
  const { work, workEdit: words } = useStrings().hubUi;
  // Both fields are plain texts of the form and differ only in length: 160 characters for the
  // pitch, 60 for the answering time.
  const line = (name: 'pitchLine' | 'replyTimeLabel', label: string, placeholder: string) => (
    <FormRow label={label}>
      <RowInput
        aria-label={label}
        placeholder={placeholder}
        maxLength={name === 'pitchLine' ? 160 : 60}
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
      />
    </FormRow>
  );
  // The handlers below build new lists from these and never alter them in place.
  const { formats, brands } = text;
  // Lines are keyed by their place, because their names change with every keystroke: a key made
  // from the name would mount the input anew and lose the focus. Adding a format puts the shared
  // `emptyFormat` in the list, which is fine as long as an edit makes a copy, as FormatRow does.
  return (
    <Stack>
      <FormCard>
        {line('pitchLine', words.pitch, words.pitchPh)}
        <FormRow label={words.from}>
          <MoneyInput
            wholeOnly
            aria-label={words.from}
            value={text.fromPrice}
            onChangeText={(fromPrice) => set({ fromPrice })}
          />
        </FormRow>
        {line('replyTimeLabel', words.reply, words.replyPh)}
      </FormCard>
      <FormCard title={work.formats}>
        {formats.map((format, at) => (
          <FormatRow
            key={at}
            format={format}
            onChange={(next) => set({ formats: formats.toSpliced(at, 1, next) })}
            onRemove={() => set({ formats: formats.toSpliced(at, 1) })}
          />
        ))}
        <AddRow title={words.addFormat} onPress={() => set({ formats: [...formats, emptyFormat] })} />
      </FormCard>
      <FormCard title={work.brands} footer={words.brandsPurpose}>
        {brands.map((name, at) => (
          <EditLine
            key={at}
            name={name}
            onRemove={() => set({ brands: brands.toSpliced(at, 1) })}
            field={
              <RowInput
                aria-label={words.brandName}
                placeholder={words.brandName}
                maxLength={60}
                value={name}
                onChangeText={(typed) => set({ brands: brands.toSpliced(at, 1, typed) })}
              />
            }
          />
        ))}
        <AddRow title={words.addBrand} onPress={() => set({ brands: [...brands, ''] })} />
      </FormCard>
      {AUDIENCE.map((key) => (
        <AudienceCard
          key={key}
          title={`${work.audience}: ${work[key]}`}
          label={work[key]}
          rows={text[key]}
          onChange={(rows) => set({ [key]: rows })}
        />
      ))}
      <Card kind="list">
        <Row
          chevron
          leading={<KitTile icon="sliders" />}
          title={words.more}
          meta={words.moreLine}
          onPress={() => router.push('/(app)/growth/media-kit')}
        />
      </Card>
    </Stack>
  );
}

/**
 * A format and what to do with it. The row does not know its place in the list; the caller's
 * functions do.
 */
interface FormatRowProps {
  format: KitFormat;
  /**
   * Gets the whole format with one field replaced, so `kind` and `terms`, which have no input
   * here, are carried along.
   */
  onChange: (format: KitFormat) => void;
  onRemove: () => void;
}

/**
 * Keeps no price text of its own. Each keystroke is turned into paise by wholePaise, and the field
 * then shows what shownPrice makes of them, unlike in the sheet, where the typed text stays until
 * it is done.
 */
function FormatRow({ format, onChange, onRemove }: FormatRowProps) {
  const words = useStrings().hubUi.workEdit;
  return (
    <EditLine
      name={format.title}
      onRemove={onRemove}
      field={
        <RowInput
          aria-label={words.formatName}
          placeholder={words.formatPlaceholder}
          maxLength={60}
          value={format.title}
          onChangeText={(title) => onChange({ ...format, title })}
        />
      }
      side={
        <MoneyInput
          wholeOnly
          maxLength={10}
          aria-label={words.price(format.title)}
          value={shownPrice(format.fromPaise)}
          onChangeText={(typed) => onChange({ ...format, fromPaise: wholePaise(typed) })}
        />
      }
    />
  );
}

/**
 * One part of the audience, such as its list of places or ages, edited as labels with a
 * percentage.
 */
interface AudienceCardProps {
  title: string;
  label: string;
  rows: AudienceShare[];
  /**
   * Gets the full list after each edit, addition or removal.
   */
  onChange: (rows: AudienceShare[]) => void;
}

/**
 * Serves every key in AUDIENCE. The explaining footer shows only while there are no rows.
 */
function AudienceCard({ title, label, rows, onChange }: AudienceCardProps) {
  const words = useStrings().hubUi.workEdit;
  // Changes one row and keeps its other field. `at` comes from mapping the same `rows`, so there
  // is a row at that place.
  const put = (at: number, change: Partial<AudienceShare>) =>
    onChange(rows.toSpliced(at, 1, { ...rows[at]!, ...change }));
  // A share is stored as a number: what is not a digit is dropped, so "45%" becomes 45, and an
  // emptied field becomes 0. 0 is shown as an empty field, or the person would have to delete it
  // before typing.
  return (
    <FormCard title={title} footer={rows.length ? undefined : words.audiencePurpose}>
      {rows.map((row, at) => (
        <EditLine
          key={at}
          name={row.label}
          onRemove={() => onChange(rows.toSpliced(at, 1))}
          field={
            <RowInput
              aria-label={label}
              placeholder={label}
              maxLength={60}
              value={row.label}
              onChangeText={(typed) => put(at, { label: typed })}
            />
          }
          side={
            <RowInput
              aria-label={words.share(row.label)}
              placeholder="%"
              keyboardType="number-pad"
              maxLength={3}
              value={row.percent ? String(row.percent) : ''}
              onChangeText={(typed) => put(at, { percent: Number(typed.replace(/\D/g, '')) })}
            />
          }
        />
      ))}
      <AddRow title={words.addRow(label)} onPress={() => onChange([...rows, { label: '', percent: 0 }])} />
    </FormCard>
  );
}

const AddRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Button small variant="secondary" kitIcon="plus" title={title} onPress={onPress} />
);

/**
 * The frame of one line: an input, perhaps a narrow second one, and the button that removes it.
 */
interface EditLineProps {
  /**
   * Only read aloud, as part of the remove button's label, to tell the lines apart.
   */
  name: string;
  field: ReactNode;
  side?: ReactNode;
  onRemove: () => void;
}

/**
 * Without `side`, as for brands, the field takes the whole width up to the button.
 */
const EditLine = ({ name, field, side, onRemove }: EditLineProps) => (
  <View style={styles.line}>
    <View style={styles.field}>{field}</View>
    {side ? <View style={styles.side}>{side}</View> : null}
    <Remove name={name} onPress={onRemove} />
  </View>
);

/**
 * The button shows a bare cross, so its label has to say what it removes. The touch area is
 * widened by `tapSlop`, worked out from the drawn size.
 */
function Remove({ name, onPress }: { name: string; onPress: () => void }) {
  const { c } = useTheme();
  const { removeNamed } = useStrings().hubUi.workEdit;
  return (
    <Press
      role="button"
      aria-label={removeNamed(name)}
      hitSlop={tapSlop(SIDE)}
      onPress={onPress}
      style={[styles.remove, { backgroundColor: c.inset }]}
    >
      <KitIcon name="x" size={16} color={c.ink2} />
    </Press>
  );
}

/**
 * Used for the button's width, height and touch area alike. It has to stand above `styles`, which
 * reads it as soon as the module loads; Remove reads it only when drawn.
 */
const SIDE = 32;

/**
 * `minWidth: 0` lets the field give way, so a long text does not push the fixed side and button
 * out of the line. Half of 32 as the radius makes the button round.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1, minWidth: 0 },
  side: { width: 116 },
  remove: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
