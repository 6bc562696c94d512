/*
 * Draws the head of a community from its name, hue and pictures, and reports through one callback
 * which picture somebody wants to change. It keeps no state: picking, uploading and the new
 * addresses are the business of whoever renders it.
 */
import { StyleSheet, View } from 'react-native';

import type { HueKey } from '@/contract/hue';
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { hues } from '@/kit/theme/hues';
import { useTheme } from '@/kit/theme/useTheme';

interface CommunityPicturesProps {
  name: string;
  niche: NicheKey | null;
  hue: HueKey;
  cover?: string | null;
  avatar?: string | null;
  onPick: (kind: 'avatar' | 'cover') => void;
}

/** A community's cover, logo and name as others will see them, with a way to change each picture. */
export function CommunityPictures({ name, niche, hue, cover, avatar, onPick }: CommunityPicturesProps) {
  const { c } = useTheme();
  const texts = useStrings().createCommunity;
  // The hue fills the 16:7 box, so a community without a cover still has a coloured band. The
  // picture fills the box absolutely and comes before the button, which therefore stays on top and
  // keeps its corner. The badge on the logo shows a plus while there is no avatar and a pen once
  // there is one.
  return (
    <>
      <View style={[styles.cover, { backgroundColor: hues[hue].primary }]}>
        {cover ? <Img uri={cover} h={200} fallback={null} style={StyleSheet.absoluteFill} /> : null}
        <Button
          variant="mini"
          kitIcon="image"
          title={cover ? texts.changeCover : texts.addCover}
          onPress={() => onPick('cover')}
        />
      </View>
      <View style={styles.head}>
        <Press role="button" aria-label={texts.addAvatar} onPress={() => onPick('avatar')}>
          <Logo ring size={60} name={name} uri={avatar} of={{ niche, theme: hue }} />
          <View style={[styles.plus, { backgroundColor: c.primarySolid }]}>
            <KitIcon name={avatar ? 'pen' : 'plus'} size={14} color="#FFFFFF" />
          </View>
        </Press>
        <Text numberOfLines={2} style={[typeStyle('cardTitle'), styles.name, { color: c.ink }]}>
          {name.trim()}
        </Text>
      </View>
    </>
  );
}

/**
 * The cover clips its picture to the rounded corners. The badge has negative offsets, so it hangs
 * 4 over the corner of the logo.
 */
const styles = StyleSheet.create({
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
});
