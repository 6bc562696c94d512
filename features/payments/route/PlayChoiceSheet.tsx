import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import type { PayChoiceOption } from './usePayPrompt';

interface PlayChoiceSheetProps {
  open: boolean;
  options: readonly PayChoiceOption[];
  playImage: string | null;
  onPick: (id: PayChoiceOption['id']) => void;
  onClose: () => void;
}

export function PlayChoiceSheet({ open, options, playImage, onPick, onClose }: PlayChoiceSheetProps) {
  const { playChoice: texts } = useStrings();
  return (
    <Sheet open={open} canvas title={texts.title} subtitle={texts.purpose} onClose={onClose}>
      <Card kind="list" divided>
        {options.map(({ id, title, meta, price }) => (
          <Row
            key={id}
            title={title}
            meta={meta}
            wrap
            leading={
              id === 'play' && playImage ? (
                <Img uri={playImage} contentFit="contain" style={styles.image} />
              ) : undefined
            }
            right={
              <Text aria-label={texts.priceLabel(price)} style={typeStyle('heading')}>
                {price}
              </Text>
            }
            onPress={() => onPick(id)}
          />
        ))}
      </Card>
    </Sheet>
  );
}

const styles = StyleSheet.create({ image: { width: 64, height: 16 } });
