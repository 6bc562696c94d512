/*
 * Runs the design rows and step pieces through their variants. A list of row descriptions covers
 * the different leads, ends, actions and toggles, and DesignRows draws it. Below it, one index
 * drives the step line, the options and the back and next buttons, so moving any of them moves the
 * rest. The row toggle has a state of its own, apart from that index.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { ButtonRow } from '../../buttons/ButtonRow';
import { Card } from '../../cards/Card';
import { DesignOptions } from '../../design/DesignOptions';
import { buttonOf, type DesignButtons, stepsOf } from '../../design/designProps';
import { DesignRows } from '../../design/DesignRows';
import type { RowItem } from '../../design/RowItem';
import { StepLine } from '../../rows/StepLine';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const { title, meta, topic, amount, follow, join, body } = useSampleWords();
  const [on, setOn] = useState(true);
  // Index of the current step, from 0 to 2. It starts in the middle so that a done, a current and
  // a coming step are all visible at once.
  const [at, setAt] = useState(1);
  // Built again on each render because one row reads the toggle state. Rows leave out the fields
  // they don't use, and the k of a lead or an end names its variant.
  const rows: RowItem[] = [
    {
      text: title,
      meta,
      lead: { k: 'tile', icon: 'ticket', tone: 'teal' },
      ends: [{ k: 'b', text: amount }],
    },
    { text: topic, meta, lead: { k: 'io', dir: 'in' }, ends: [{ k: 'val-in', text: amount }] },
    { text: topic, lead: { k: 'io', dir: 'out', danger: true }, ends: [{ k: 'tag-red', text: topic }] },
    {
      text: topic,
      lead: { k: 'tile', letters: 'AR' },
      ends: [{ k: 'type-green', text: follow }],
      chevron: true,
    },
    {
      text: 'Asha Rao',
      meta,
      lead: { k: 'photo', name: 'Asha Rao' },
      action: { label: follow, primary: true },
    },
    { text: title, metaBold: 'Asha:', meta: body, lead: { k: 'logo', name: title }, time: '9:40', count: 3 },
    {
      text: topic,
      tag: follow,
      metaType: { text: amount, tone: 'gold' },
      lead: { k: 'mark', name: topic },
      dot: true,
    },
    { text: title, toggle: on },
    {
      text: topic,
      meta,
      lead: { k: 'tile', icon: 'pin', art: 'orange' },
      ends: [
        { k: 'tag', text: follow },
        { k: 'cnt', text: '3' },
      ],
    },
    {
      text: topic,
      lead: { k: 'tile', letters: 'AR', tone: 'teal', round: true },
      ends: [{ k: 'type', text: follow }],
    },
    { text: topic, ends: [{ k: 'val', text: amount }] },
  ];
  // The state follows from comparing a step's own index with the current one. With at = 1, step 0
  // is done, step 1 is now and step 2 is next.
  const steps = [title, topic, join].map((text, step) => ({
    title: text,
    state: step < at ? ('done' as const) : step === at ? ('now' as const) : ('next' as const),
  }));
  // Handlers and their button settings travel in one object, and buttonOf picks out the part for
  // the name it is given. The handlers do not clamp the index themselves; the disabled flags mark
  // its two ends. The 2 is the last index of the three steps, so it must change if a step is
  // added.
  const told: DesignButtons<'onBack' | 'onNext'> = {
    onBack: () => setAt(at - 1),
    onNext: () => setAt(at + 1),
    buttons: { onBack: { disabled: at === 0 }, onNext: { disabled: at === 2 } },
  };
  // The toggle handler ignores which row was pressed, which works because only one row has a
  // toggle. The options are made from the same steps, so the place handed back by a press can be
  // used as the step index directly.
  return (
    <>
      <DesignRows rows={rows} onOpen={() => {}} onAction={() => {}} onToggle={(_, next) => setOn(next)} />
      <Sample label="Steps, options and buttons">
        <Card>
          <StepLine flushEnd steps={stepsOf(steps, setAt)} />
        </Card>
        <DesignOptions
          optItems={steps.map((step, place) => ({ h: step.title, m: meta, on: place === at }))}
          onPressOpt={(_, place) => setAt(place)}
        />
        <View>
          <ButtonRow>
            <Button variant="secondary" title={topic} {...buttonOf(told, 'onBack')} />
            <Button title={follow} {...buttonOf(told, 'onNext')} />
          </ButtonRow>
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'DesignRows', Samples };
