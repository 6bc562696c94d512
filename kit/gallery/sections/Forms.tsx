/*
 * Lays out form cards with the kinds of row a form can hold: a bare input, labelled rows with a
 * hint, an error or an action, a pair of cells, rows that open something, and rows with a toggle.
 * Only the first input and the toggle are tied to state; the other inputs keep what is typed
 * themselves.
 */
import { useState } from 'react';

import { FieldAction } from '../../fields/FieldAction';
import { FormCard } from '../../fields/FormCard';
import { FormCell } from '../../fields/FormCell';
import { FormPair } from '../../fields/FormPair';
import { FormRow } from '../../fields/FormRow';
import { RowInput } from '../../fields/RowInput';
import { Toggle } from '../../choices/Toggle';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const words = useSampleWords();
  const [on, setOn] = useState(true);
  // Backs the first input alone. That input is controlled, so without the setter it would refuse
  // typing; the ones with a defaultValue only start from it.
  const [text, setText] = useState('');
  const nothing = () => undefined;
  // One element is used in two rows. React mounts it separately in each, but both read the same
  // flag, so switching either one switches both.
  const toggle = <Toggle value={on} onValueChange={setOn} accessibilityLabel={words.topic} />;
  // The middle card shows rows without an input: one with a value, one with a placeholder and
  // focus, and one with no press handler, for comparison with the two that can be pressed. The
  // last card sets a short label against a long one, each sharing its row with the toggle.
  return (
    <>
      <FormCard title={words.title} footer={words.body}>
        <RowInput label={words.name} placeholder={words.hint} value={text} onChangeText={setText} />
        <FormRow label={words.name} hint={words.hint} optional>
          <RowInput label={words.name} defaultValue={words.title} />
        </FormRow>
        <FormRow label={words.topic} error={words.reason}>
          <RowInput label={words.topic} placeholder={words.topic} />
        </FormRow>
        <FormRow label={words.title} labelAction={<FieldAction title={words.follow} onPress={nothing} />}>
          <RowInput label={words.title} multiline defaultValue={words.body} />
        </FormRow>
        <FormPair>
          <FormCell label={words.topic}>
            <RowInput label={words.topic} defaultValue="40" inputMode="numeric" />
          </FormCell>
          <FormCell label={words.name}>
            <RowInput label={words.name} placeholder={words.amount} />
          </FormCell>
        </FormPair>
      </FormCard>
      <FormCard>
        <FormRow label={words.topic} value={words.title} onPress={nothing} />
        <FormRow label={words.topic} placeholder={words.reason} onPress={nothing} focus />
        <FormRow label={words.topic} value={words.title} />
      </FormCard>
      <FormCard>
        <FormRow label={words.title} hint={words.hint} trailing={toggle} />
        <FormRow label={words.long} value={words.meta} trailing={toggle} />
      </FormCard>
    </>
  );
}

export const section: GallerySection = { title: 'Forms', Samples };
