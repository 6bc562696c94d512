/*
 * Lays a short label over a picture, either as a dark or light pill or as bare white words on a
 * darkened foot. Everything here is positioned absolutely, so it has to be rendered inside the
 * picture's own box.
 */
import { StyleSheet, View } from 'react-native';

import { V8Icon } from '@/kit/chat/V8Icon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { ScaledText } from '@/kit/text/ScaledText';

import { HUB_PAD } from '../../frame/pads';
import { V8 } from '../V8';

/**
 * Runs from clear to dark, downwards, over the lowest 55% of the picture.
 */
const FADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)'];

/** Lets white words be read at the foot of a photo. */
export const HubPhotoFade = () => (
  <View style={styles.shade}>
    <Grad colors={FADE} angle={180} />
  </View>
);

interface HubMediaChipProps {
  text: string;
  icon?: KitIconName;
  tone?: 'dark' | 'light' | 'fade';
  /**
   * Has no effect with the fade tone, which stays at the bottom, where the darkening is.
   */
  at?: 'top' | 'bottom';
}

/**
 * Text styles by tone. The stylesheet below has entries under the same three names, so a new tone
 * needs one in both.
 */
const looks = { dark: V8.tag, light: V8.wtag, fade: V8.overlay };

export function HubMediaChip({ text, icon, tone = 'dark', at = 'bottom' }: HubMediaChipProps) {
  const color = tone === 'light' ? '#0D111C' : '#FFFFFF';
  return (
    <>
      {tone === 'fade' ? <HubPhotoFade /> : null}
      <View style={[styles.chip, styles[tone], tone !== 'fade' && styles[at]]}>
        {icon ? <V8Icon name={icon} size={13} stroke={2} color={color} /> : null}
        <ScaledText numberOfLines={1} style={[looks[tone], styles.text, { color }]}>
          {text}
        </ScaledText>
      </View>
    </>
  );
}

/**
 * Shared by the dark and light tones; fade has no background and lines up with the card's padding
 * instead.
 */
const pill = { left: 10, paddingHorizontal: 9, paddingVertical: 4, borderRadius: 9 };
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '55%' },
  chip: { position: 'absolute', maxWidth: '88%', flexDirection: 'row', alignItems: 'center', gap: 5 },
  dark: { ...pill, backgroundColor: 'rgba(13,17,28,0.62)' },
  light: { ...pill, backgroundColor: 'rgba(255,255,255,0.94)' },
  fade: { left: HUB_PAD, bottom: 10 },
  top: { top: 10 },
  bottom: { bottom: 10 },
  text: { flexShrink: 1 },
});
