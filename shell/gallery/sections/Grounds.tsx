/*
 * Shows the splash page, the page ground with a header's floor, and a form in the shell, each in a
 * clipped box, then a card below the fold.
 */
import { View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { Text } from '@/kit/text/Text';

import { ShellFrame } from '../pieces/frame/ShellFrame';
import { Backdrop } from '../pieces/ground/Backdrop';
import { BelowFold } from '../pieces/ground/BelowFold';
import { HeaderFloor } from '../pieces/ground/HeaderFloor';
import { SplashPage } from '../pieces/SplashPage';
import { ToolPaneTitle } from '../pieces/tools/ToolPaneTitle';
import { FormSheet } from '../pieces/wide/FormSheet';

/**
 * Backdrop and FormSheet fill their parent absolutely and add no height of their own, so the box
 * has to set one. overflow: 'hidden' cuts them to its rounded corners.
 */
const frame = { height: 240, borderRadius: 18, overflow: 'hidden' } as const;

/**
 * Order matters in the ground sample: Backdrop is drawn first, then the padded View over it.
 * HeaderFloor fills that View alone, not the whole box, and comes before the title so that the
 * title stays visible on top.
 */
function Samples() {
  const { title, meta, body } = useSampleWords();
  return (
    <>
      <Sample label="The name alone">
        <View style={frame}>
          <SplashPage />
        </View>
      </Sample>
      <Sample label="A page's ground, under a header's floor">
        <View style={frame}>
          <Backdrop />
          <View style={{ padding: 16 }}>
            <HeaderFloor />
            <ToolPaneTitle title={title} path={meta} />
          </View>
        </View>
      </Sample>
      <Sample label="A form over a wide window">
        <View style={frame}>
          <ShellFrame>
            <FormSheet width={300}>
              <View style={{ padding: 20 }}>
                <Text>{body}</Text>
              </View>
            </FormSheet>
          </ShellFrame>
        </View>
      </Sample>
      <BelowFold>
        <Card>
          <Text>{body}</Text>
        </Card>
      </BelowFold>
    </>
  );
}

export const section: GallerySection = { title: 'Grounds', Samples };
