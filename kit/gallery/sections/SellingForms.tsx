/*
 * Shows the form parts used for selling: drafts, labelled rows, switches, chips, a date box and
 * foldable options. Rows holds a block of controls with its own state, and Samples places that
 * block twice, once in a plain list card and once in a FormCard, so the same parts can be compared
 * on both surfaces. Samples itself keeps the chosen languages and the state of the extra row that
 * useMoreOptions supplies.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Card } from '../../cards/Card';
import { FormCard } from '../../fields/FormCard';
import { FormRow } from '../../fields/FormRow';
import { DateBox } from '../../forms/DateBox';
import { DraftsList } from '../../forms/DraftsList';
import { FieldLabelRow } from '../pieces/forms/FieldLabelRow';
import { FieldPair } from '../pieces/forms/FieldPair';
import { LanguageChips } from '../../forms/LanguageChips';
import { MoreOptions } from '../../forms/MoreOptions';
import { PadRow } from '../pieces/forms/PadRow';
import { PickChips } from '../../forms/PickChips';
import { ReadRow } from '../pieces/forms/ReadRow';
import { SwitchRow } from '../../forms/SwitchRow';
import { useMoreOptions } from '../pieces/forms/useMoreOptions';
import { KitTile } from '../../cards/KitTile';
import { RowInput } from '../../fields/RowInput';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

const nothing = () => undefined;
/**
 * One fixed moment for both drafts, written with its offset: 06:04 at +05:30 is 00:34 UTC on the
 * same day.
 */
const savedAt = '2027-03-01T06:04:00+05:30';

/**
 * Each use of this component has separate state, so flipping a switch in the list card leaves the
 * FormCard copy as it was.
 */
function Rows() {
  const { topic, name, join, title, follow, meta, amount, hint } = useSampleWords();
  // Two switches read this one value, the second inverted. Turning the second on stores false,
  // which turns the first off.
  const [on, setOn] = useState(true);
  const [day, setDay] = useState('');
  // Holds the key of the picked chip, or null while none is picked. Both chip rows share it, so a
  // pick in one shows in the other.
  const [one, setOne] = useState<string | null>(null);
  // The keys are the positions as strings, '0', '1' and '2', so a stored pick means a position and
  // not a word.
  const options = [topic, follow, join].map((label, at) => ({ key: String(at), label }));
  return (
    <>
      <FieldLabelRow text={name} optional={topic} />
      <PadRow>
        <DateBox value={day} onChange={setDay} label={topic} />
      </PadRow>
      <SwitchRow title={title} meta={meta} on={on} onChange={setOn} art={<KitTile icon="book" size={36} />} />
      <SwitchRow title={follow} on={!on} onChange={(next) => setOn(!next)} />
      <ReadRow title={topic} meta={hint} value={amount} />
      <PadRow>
        <PickChips options={options} value={one} onChange={setOne} />
        <PickChips equal options={options} value={one} onChange={setOne} />
      </PadRow>
      <FieldPair>
        <View style={{ flex: 1 }}>
          <ReadRow title={topic} value="40" />
        </View>
        <View style={{ flex: 1 }}>
          <ReadRow title={topic} value="20" />
        </View>
      </FieldPair>
    </>
  );
}

function Samples() {
  const { topic, name, title, meta, hint } = useSampleWords();
  // Shared by both LanguageChips, in the FormCard and in the open MoreOptions, so they stay in
  // step.
  const [codes, setCodes] = useState(['hi']);
  // The hook returns the row to draw and an open flag. The caller must place the row itself and
  // render the extra content while open is true, as the list card does with its '7' row.
  const more = useMoreOptions(meta);
  const drafts = [
    { id: '1', title, updatedAt: savedAt },
    { id: '2', title: '', updatedAt: savedAt },
  ];
  // Placed three times below. The input is given no value, so the samples keep no record of what
  // is typed, and each copy is mounted separately.
  const field = (
    <FormRow label={name} hint={hint}>
      <RowInput label={name} placeholder={topic} />
    </FormRow>
  );
  return (
    <>
      <DraftsList drafts={drafts} onOpen={nothing} onDelete={nothing} />
      <Card kind="list">
        <Rows />
        {more.row}
        {more.open ? <ReadRow title={topic} value="7" /> : null}
      </Card>
      <FormCard>
        {field}
        <Rows />
        <LanguageChips value={codes} onChange={setCodes} />
        <MoreOptions title={topic} summary={meta}>
          {field}
        </MoreOptions>
      </FormCard>
      <MoreOptions title={topic} summary={meta} initiallyOpen>
        {field}
        <LanguageChips value={codes} onChange={setCodes} />
      </MoreOptions>
    </>
  );
}

export const section: GallerySection = { title: 'SellingForms', Samples };
