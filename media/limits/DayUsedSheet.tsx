import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { type DayUsedOptions, useLimitStore } from './limitStore';

const close = () => useLimitStore.setState({ day: null });
const thenDo = (act: () => void) => () => {
  close();
  act();
};

/** What is left of today's uploads, and what still fits into it. */
export function DayUsedSheet({ limit, used, left, share, kind, size, onTrim, onPhoto }: DayUsedOptions) {
  const { c } = useTheme();
  const { states, feed } = useStrings();
  const texts = states.upload;
  const usedText = texts.dayUsed(used, limit);
  return (
    <Sheet
      open
      onClose={close}
      title={texts.dayTitle}
      subtitle={texts.dayFile(kind, size)}
      footer={
        <ButtonRow>
          <Button
            title={texts.photoInstead}
            variant={onTrim ? 'secondary' : 'primary'}
            onPress={thenDo(onPhoto)}
          />
          {onTrim ? <Button title={texts.trim} onPress={thenDo(onTrim)} /> : null}
        </ButtonRow>
      }
    >
      <Card>
        <Text style={[typeStyle('heading'), { color: c.ink }]}>{texts.dayLeft(left)}</Text>
        <View style={styles.used}>
          <ProgressBar value={share} tone="scarce" height={8} accessibilityLabel={usedText} />
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{`${usedText}. ${feed.uploadLimitHint}`}</Text>
        </View>
      </Card>
    </Sheet>
  );
}

const styles = StyleSheet.create({ used: { gap: 8 } });
