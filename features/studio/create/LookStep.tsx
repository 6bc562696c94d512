/*
 * Lets somebody dress the new community: pictures, theme, description, languages and the offers to
 * show. Every change goes straight into the wizard through set, and what is displayed is derived
 * from the wizard again, with the preset of the niche for the offers. Picking pictures is left to
 * the hook of the parent, so an upload can outlive this step.
 */
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ThemePicker } from '@/kit/choices/ThemePicker';
import { TextField } from '@/kit/fields/TextField';
import { LanguageChips } from '@/kit/forms/LanguageChips';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { hues } from '@/kit/theme/hues';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { NichePreset } from '@/shell/niche/NichePreset';

import { CommunityPictures } from './CommunityPictures';
import { MakeItYours } from './MakeItYours';
import type { usePicturePick } from './usePicturePick';
import { hueOf, shownOf, type Wizard } from './wizard';

interface LookStepProps {
  wizard: Wizard;
  set: (change: Partial<Wizard>) => void;
  /**
   * May be undefined, so the offers must cope without it.
   */
  preset: NichePreset | undefined;
  pictures: ReturnType<typeof usePicturePick>;
}

/** How the community looks and what it offers. All of it can stay as it is. */
export function LookStep({ wizard, set, preset, pictures }: LookStepProps) {
  const { c } = useTheme();
  const texts = useStrings().createCommunity;
  const { previews, problem, pick } = pictures;
  // The hue is derived and not read from the wizard's theme directly, so the cover, the picker and
  // the offers share one value.
  const hue = hueOf(wizard);
  const color = hues[hue].primary;
  // A local preview goes before the address of the uploaded asset, so a new picture shows at once.
  // A toggle stores only the touched tile on top of the earlier choices in wizard.shown, while the
  // offers display what shownOf makes of them and the preset.
  return (
    <>
      <Card style={styles.card}>
        <CommunityPictures
          name={wizard.name}
          niche={wizard.niche}
          hue={hue}
          cover={previews.cover ?? publicAssetUrl(wizard.coverKey)}
          avatar={previews.avatar ?? publicAssetUrl(wizard.avatarKey)}
          onPick={(kind) => void pick(kind)}
        />
        <ThemePicker dots value={hue} onChange={(theme) => set({ theme })} />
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
  offersLine: { marginTop: 2, marginBottom: 10 },
});
