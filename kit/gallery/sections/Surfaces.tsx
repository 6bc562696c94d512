/*
 * Compares the kit's surfaces in four samples: cards, notes, step lines and a dialog. Each sample
 * repeats nearly the same words with different props, so what changes on screen is the surface and
 * not the text. The steps are built once and drawn in three cards, and the dialog is shown inline
 * inside a box of limited height, with no open or close state. The buttons are given no handlers,
 * as this section is for looking at.
 */
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { Dialog } from '../../dialogs/Dialog';
import { Note, type NoteTone } from '../../cards/Note';
import { PageGlow } from '../../page/PageGlow';
import { StepLine } from '../../rows/StepLine';
import { Text } from '../../text/Text';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * One note is drawn for each tone here, all with the same icon and text. The separate note after
 * them passes no tone, and so shows the default along with a title and an action.
 */
const tones: NoteTone[] = ['accent', 'gold', 'red', 'mint', 'meta'];

function Samples() {
  // The plain list card uses title and topic as React keys as well as text, so the two must
  // differ.
  const words = useSampleWords();
  // Covers a finished, a current and a coming step, in that order; the last has no meta, which
  // shows a step with a title alone. Without the const assertions, state would widen to string and
  // lose the exact names.
  const steps = [
    { title: words.title, meta: words.meta, state: 'done' as const },
    { title: words.topic, meta: words.hint, state: 'now' as const },
    { title: words.follow, state: 'next' as const },
  ];
  // The dialog's frame sets a height of 420 and clips at its corners, so PageGlow and the dialog
  // stay inside the sample and do not spread over the gallery.
  return (
    <>
      <Sample label="Cards">
        <Card>
          <Text variant="heading">{words.title}</Text>
          <Text tone="muted">{words.body}</Text>
          <Card tone="soft" compact>
            <Text variant="caption">{words.meta}</Text>
          </Card>
        </Card>
        <Card kind="list" divided>
          {[words.title, words.topic].map((text) => (
            <Text key={text} style={{ padding: 16 }}>
              {text}
            </Text>
          ))}
        </Card>
      </Sample>
      <Sample label="Notes">
        {tones.map((tone) => (
          <Note key={tone} tone={tone} kitIcon="info" text={words.hint} />
        ))}
        <Note
          kitIcon="bell"
          title={words.title}
          text={words.body}
          action={<Button variant="mini" miniTone="w" title={words.follow} />}
        />
      </Sample>
      <Sample label="Steps">
        <Card>
          <StepLine steps={steps} flushEnd />
        </Card>
        <Card>
          <StepLine steps={steps} look="request" accentNow flushEnd />
        </Card>
        <Card>
          <StepLine steps={steps} big flushEnd />
        </Card>
      </Sample>
      <Sample label="Dialog">
        <View style={{ height: 420, borderRadius: 24, overflow: 'hidden' }}>
          <PageGlow />
          <Dialog inline icon="trash" title={words.title} body={words.body}>
            <Button title={words.long} variant="danger" />
            <Button title={words.follow} variant="secondary" />
          </Dialog>
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Surfaces', Samples };
