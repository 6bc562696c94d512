import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { OffstageCard, ScaledCard } from './DrawnCard';
import type { useShareCard } from './useShareCard';

interface CardStageProps {
  card: Pick<ReturnType<typeof useShareCard>, 'face' | 'design' | 'k' | 'shot' | 'note' | 'done'>;
  /** The preview grows no higher, and no larger than `most` times its design. */
  high: number;
  most: number;
}

/** The card as large as there is room, and under it how the last share ended. */
export function CardStage({ card, high, most }: CardStageProps) {
  const { c } = useTheme();
  const { face, design, k, shot, note, done } = card;
  const [width, setWidth] = useState(0);
  const scale = Math.min(width / design.width, high / design.height, most);
  return (
    <>
      <OffstageCard face={face} k={k} shot={shot} />
      <View style={styles.stage} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {scale > 0 ? <ScaledCard face={face} scale={scale} /> : null}
      </View>
      {note ? (
        <Text style={[typeStyle('meta'), styles.note, { color: done === 'failed' ? c.danger : c.meta }]}>
          {note}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center' },
  note: { textAlign: 'center' },
});
