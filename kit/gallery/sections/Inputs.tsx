/*
 * Brings together the inputs of forms and tools: segmented choices, pills, text fields and upload
 * thumbs. One choice is shared by the segmented controls and the single-choice pills, so a press
 * in one shows in the others whose options include that key. The multiple choice, the price and
 * the rule text each have their own state. The thumbs are given fixed files and handlers that do
 * nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Card } from '../../cards/Card';
import { FormCard } from '../../fields/FormCard';
import { FormRow } from '../../fields/FormRow';
import { ToolFormInput } from '../../fields/ToolFormInput';
import { BareInput } from '../../forms/BareInput';
import { Grip } from '../pieces/forms/Grip';
import { InsetField } from '../pieces/forms/InsetField';
import { Pills } from '../../forms/Pills';
import { Thumbs } from '../pieces/forms/Thumbs';
import { Segmented } from '../../choices/Segmented';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Keys 1 to 5 overlap partly with the option keys 0 to 2. The scores share the same state, so
 * choosing 2 also picks the third option, while 4 has no counterpart among the options.
 */
const scores = ['1', '2', '3', '4', '5'].map((key) => ({ key, label: key }));
const nothing = () => undefined;

function Samples() {
  const { topic, name, join, follow, amount, hint, body, reason } = useSampleWords();
  // Null means nothing is chosen, which the first row of pills can bring about. The pills take
  // null as it is; the segmented controls are handed a string in its place.
  const [one, setOne] = useState<string | null>('0');
  // Holds the keys of the multiple choice. Pressing a key takes it out if present and otherwise
  // adds it at the end: ['1'] becomes ['1', '2'] after a press on 2, then ['2'] after a press on
  // 1. A new array is made each time, because React would not see a change made in place.
  const [some, setSome] = useState(['1']);
  const [price, setPrice] = useState('1299');
  // Two tool fields, one single-line and one multiline, read and write this same text, so typing
  // in either fills both.
  const [rule, setRule] = useState('');
  const options = [topic, follow, name].map((label, at) => ({ key: String(at), label }));
  // Adds counts of 4, 12 and 20 to copies, so the pills below still get the options without a
  // count.
  const counted = options.map((option, at) => ({ ...option, count: 4 + at * 8 }));
  // The non-null marks on options[0] and options[1] rest on the list having three entries;
  // shortening it below two would break them without a type error. Pressing the chosen pill in the
  // first row clears it, whereas the row of scores passes the key straight on and never clears. Of
  // the two pending uploads, one is at 0 with no error and the other stopped at 40 with a reason.
  return (
    <>
      <Sample label="One of a few">
        <Segmented label={topic} options={counted} value={one ?? ''} onChange={setOne} faintCount />
        <Segmented kind="value" label={topic} options={counted} value={one ?? ''} onChange={setOne} />
        <Card>
          <Segmented
            kind="value"
            label={topic}
            options={[
              { ...options[0]!, kitIcon: 'cal' },
              { ...options[1]!, kitIcon: 'bell' },
            ]}
            value={one ?? ''}
            onChange={setOne}
          />
          <Segmented label={topic} options={counted} value={one ?? ''} onChange={setOne} />
        </Card>
      </Sample>
      <Sample label="Pills">
        <Pills options={options} value={one} onChange={(key) => setOne(key === one ? null : key)} />
        <Card>
          <Pills
            multi
            options={options}
            value={some}
            done={['2']}
            onChange={(key) =>
              setSome(some.includes(key) ? some.filter((each) => each !== key) : [...some, key])
            }
          />
          <Pills columns={5} options={scores} value={one} onChange={setOne} />
        </Card>
      </Sample>
      <Sample label="Fields of a tool">
        <ToolFormInput placeholder={hint} value={rule} onChangeText={setRule} />
        <FormCard title={topic}>
          <FormRow label={name}>
            <ToolFormInput multiline placeholder={hint} value={rule} onChangeText={setRule} />
          </FormRow>
          <FormRow label={follow}>
            <ToolFormInput multiline value={body} aria-label={follow} />
          </FormRow>
        </FormCard>
      </Sample>
      <Card>
        <BareInput
          aria-label={name}
          prefix="₹"
          suffix={topic}
          keyboardType="number-pad"
          value={price}
          onChangeText={setPrice}
        />
        <BareInput placeholder={hint} />
        <BareInput multiline prefix="1." defaultValue={body} aria-label={name} />
        <InsetField label={name}>
          <BareInput placeholder={hint} />
        </InsetField>
        <View style={{ flexDirection: 'row' }}>
          <Grip />
        </View>
        <Thumbs
          done={[
            { assetId: '1', kind: 'image', name: 'river-sunrise.jpg' },
            { assetId: '2', kind: 'video', name: 'kilometre-seven.mp4' },
            { assetId: '3', kind: 'pdf', name: 'plan.pdf' },
          ]}
          pending={[
            { key: '4', pct: 0, error: null },
            { key: '5', pct: 40, error: reason },
          ]}
          onRemove={nothing}
          onAdd={nothing}
          removeLabel={(file) => `${amount} ${file}`}
          addLabel={join}
        />
      </Card>
    </>
  );
}

export const section: GallerySection = { title: 'Inputs', Samples };
