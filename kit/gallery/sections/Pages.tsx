/*
 * Previews whole pages inside the gallery by placing each one in a clipped box of fixed height.
 * One block of content, about, is built first and then shown in the ActionScreen and, on windows
 * that are not phones, also as the main column of a WideDetail with a buying box beside it. Two
 * MembersOnly states close the section, outside any frame.
 */
import { View } from 'react-native';

import { ActionScreen } from '../../page/ActionScreen';
import { Button } from '../../buttons/Button';
import { AsideStack, BuyBox, BuySum } from '../pieces/buttons/BuyBox';
import { Card } from '../../cards/Card';
import { useWideKind } from '../../layout/windowKind';
import { MembersOnly } from '../../states/MembersOnly';
import { MicRow } from '../../rows/MicRow';
import { RichDetails } from '../../richText/RichDetails';
import { Row } from '../../rows/Row';
import { Stack } from '../../page/Stack';
import { SubTop } from '../../top/SubTop';
import { WideDetail } from '../pieces/page/WidePage';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

/**
 * Keeps the back, join, row and retry controls pressable without leaving the gallery.
 */
const nothing = () => undefined;
/**
 * The fixed height bounds a page that would otherwise have no screen to fill, and the hidden
 * overflow cuts its content at the rounded corners. The const assertion keeps 'hidden' a literal
 * type, which the style type asks for.
 */
const frame = { height: 620, borderRadius: 24, overflow: 'hidden' } as const;

function Samples() {
  // Any window kind other than 'phone' counts as wide. The hook runs on every render, ahead of the
  // branch that uses its result.
  const isWide = useWideKind() !== 'phone';
  const { title, meta, body, topic, join, amount } = useSampleWords();
  // Shared by both page samples, so a change here alters the two together. Each place still mounts
  // its own copy, with separate state inside.
  const about = (
    <Stack>
      <MicRow text={topic} />
      <Card>
        <RichDetails source={body} />
      </Card>
      <Card kind="list" divided>
        <Row title={title} meta={meta} onPress={nothing} />
        <Row title={topic} onPress={nothing} />
      </Card>
    </Stack>
  );
  return (
    <>
      <View style={frame}>
        <ActionScreen
          top={<SubTop title={title} subtitle={meta} onBack={nothing} />}
          bar={<Button title={join} onPress={nothing} />}
          sum={topic}
          amount={amount}
        >
          {about}
        </ActionScreen>
      </View>
      {isWide ? (
        <View style={frame}>
          <WideDetail
            title={title}
            subtitle={meta}
            onBack={nothing}
            main={about}
            aside={
              <AsideStack>
                <BuyBox>
                  <BuySum label={topic} amount={amount} />
                  <Button title={join} onPress={nothing} />
                </BuyBox>
              </AsideStack>
            }
          />
        </View>
      ) : null}
      <MembersOnly state="members-only" communityId="c1" communityName={title} />
      <MembersOnly state="failed" communityId="c1" onRetry={nothing} />
    </>
  );
}

export const section: GallerySection = { title: 'Pages', Samples };
