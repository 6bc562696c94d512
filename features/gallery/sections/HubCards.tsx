/*
 * Draws the sample cards found in a folder, each one twice: in chat width and in channel width
 * side by side, wrapping when there is no room. Files are picked by the route's family parameter,
 * their sample functions get the current language, and pressing a card shows its label as a toast.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { HubLinkCardView } from '@/features/cards/frame/HubCard';
import { CHANNEL_PAD } from '@/features/cards/frame/pads';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubSamples } from '../HubSample';

/**
 * The bundler resolves this at build time, so the arguments must stay literals. The false keeps
 * subfolders out, and each match must export a samples function.
 */
const files = require.context('../hubSamples', false, /\.tsx?$/);

/** Every kind in a chat and in a channel; `&family=dated,polls` shows the samples of those files alone. */
function Samples() {
  const { family } = useLocalSearchParams<{ family?: string }>();
  const { c } = useTheme();
  const strings = useStrings();
  const inHindi = useLocale() === 'hi';
  const say = (english: string, hindi: string) => (inHindi ? hindi : english);
  // Keys look like "./dated.tsx". The dot after the name makes the match exact, so "poll" does not
  // pick "./polls.tsx". An empty or absent family keeps each file.
  return files
    .keys()
    .filter((file) => !family || family.split(',').some((name) => file.startsWith(`./${name}.`)))
    .flatMap((file) => files<{ samples: HubSamples }>(file).samples(say, strings))
    .map((sample, at) => {
      // Empty parts are dropped first, so a sample without a note shows its kind with no trailing
      // dot.
      const label = [sample.kind, sample.note].filter(Boolean).join(' · ');
      const card = { ...sample, label, onOpen: () => showToast(label) };
      return (
        <Sample key={at} label={label}>
          <View style={styles.pair}>
            <View style={styles.chat}>
              <HubLinkCardView card={card} variant="chat" />
            </View>
            <View style={[styles.channel, { backgroundColor: c.sheet }]}>
              <HubLinkCardView card={card} variant="channel" />
            </View>
          </View>
        </Sample>
      );
    });
}

export const section: GallerySection = { title: 'HubCards', Samples };

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 16 },
  chat: { width: CHAT.size.offerWidth },
  channel: { width: 390, maxWidth: '100%', paddingHorizontal: CHANNEL_PAD },
});
