import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { LanguageChips } from '@/kit/forms/LanguageChips';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { HUE_KEYS, hues } from '@/kit/theme/hues';
import { useTheme } from '@/kit/theme/useTheme';
import type { NichePreset } from '@/shell/niche/NichePreset';

import { MakeItYours } from './MakeItYours';
import type { usePicturePick } from './usePicturePick';
import { hueOf, shownOf, type Wizard } from './wizard';

interface LookStepProps {
  wizard: Wizard;
  set: (change: Partial<Wizard>) => void;
  preset: NichePreset | undefined;
  pictures: ReturnType<typeof usePicturePick>;
}

/** How the community looks and what it offers. All of it can stay as it is. */
export function LookStep({ wizard, set, preset, pictures }: LookStepProps) {
  const { c } = useTheme();
  const texts = useStrings().createCommunity;
  const { previews, problem, pick } = pictures;
  const hue = hueOf(wizard);
  const color = hues[hue].primary;
  return (
    <>
      <Card style={styles.card}>
        <View style={[styles.cover, { backgroundColor: color }]}>
          {previews.cover ? (
            <Img uri={previews.cover} h={200} fallback={null} style={StyleSheet.absoluteFill} />
          ) : null}
          <Button
            variant="mini"
            kitIcon="image"
            title={previews.cover ? texts.changeCover : texts.addCover}
            onPress={() => void pick('cover')}
          />
        </View>
        <View style={styles.head}>
          <Press role="button" aria-label={texts.addAvatar} onPress={() => void pick('avatar')}>
            <Logo
              ring
              size={60}
              name={wizard.name}
              uri={previews.avatar}
              of={{ niche: wizard.niche, theme: hue }}
            />
            <View style={[styles.plus, { backgroundColor: c.primarySolid }]}>
              <KitIcon name={previews.avatar ? 'pen' : 'plus'} size={14} color="#FFFFFF" />
            </View>
          </Press>
          <Text numberOfLines={2} style={[typeStyle('cardTitle'), styles.name, { color: c.ink }]}>
            {wizard.name.trim()}
          </Text>
        </View>
        <View role="radiogroup" aria-label={texts.colour} style={styles.hues}>
          {HUE_KEYS.map((key) => (
            <Press
              key={key}
              role="radio"
              aria-label={texts.colours[key]}
              accessibilityState={{ checked: key === hue }}
              hitSlop={4}
              onPress={() => set({ theme: key })}
              style={[styles.hue, { backgroundColor: hues[key].primary }]}
            >
              {key === hue ? <KitIcon name="check" size={16} stroke={2.4} color="#FFFFFF" /> : null}
            </Press>
          ))}
        </View>
        {problem ? (
          <Text role="alert" tone="danger">
            {problem}
          </Text>
        ) : null}
      </Card>
      <TextField
        multiline
        label={texts.about}
        placeholder={texts.aboutPlaceholder}
        value={wizard.about}
        maxLength={500}
        onChangeText={(about) => set({ about })}
      />
      <Card>
        <LanguageChips value={wizard.languages} onChange={(languages) => set({ languages })} />
      </Card>
      <Card>
        <Text role="heading" style={[typeStyle('cardTitle'), { color: c.ink }]}>
          {texts.offersTitle}
        </Text>
        <Text style={[typeStyle('meta'), styles.offersLine, { color: c.meta }]}>{texts.offersLine}</Text>
        <MakeItYours
          preset={preset}
          color={color}
          shown={shownOf(wizard, preset)}
          onToggle={(tile, on) => set({ shown: { ...wizard.shown, [tile]: on } })}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  cover: {
    aspectRatio: 16 / 7,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    padding: 10,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  name: { flex: 1, minWidth: 0 },
  plus: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hues: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  hue: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  offersLine: { marginTop: 2, marginBottom: 10 },
});
