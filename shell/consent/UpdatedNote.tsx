import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ConsentDocument } from '@/contract/consent';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { legalUrl, titleOf } from './consentDocuments';

/** Says over the app that legal texts have changed. */
export function UpdatedNote({ required, onOk }: { required: ConsentDocument[]; onOk: () => void }) {
  const strings = useStrings().consent;
  const locale = useLocale();
  const { c } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const only = required.length === 1 ? required[0] : undefined;
  return (
    <View role="alert" aria-live="assertive" style={[styles.layer, { bottom: bottom + 92 }]}>
      <View style={[styles.note, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
        <Text numberOfLines={2} style={[typeStyle('row'), styles.words, { color: c.ink }]}>
          {only ? strings.updatedOne(titleOf(only, locale)) : strings.updatedMany}
        </Text>
        {only ? (
          <Button
            title={strings.updatedRead}
            variant="mini"
            onPress={() => void openInBrowser(legalUrl(only.url, locale))}
          />
        ) : null}
        <Button title={strings.updatedOk} variant="mini" miniTone="p" onPress={onOk} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 12,
    right: 12,
    zIndex: 50,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '100%',
    maxWidth: 520,
    paddingVertical: 10,
    paddingLeft: 14,
    paddingRight: 10,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  words: { flex: 1 },
});
