/*
 * Stands in for the audio, file and film views until their shared module is loaded, with
 * placeholders that hold their room in the list.
 */
import { type DimensionValue, View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';

import { filmRatio } from './filmRatio';

/**
 * The three parts below load through this one import, so the first of them to be drawn fetches the
 * module for all.
 */
export const loadRareFiles = () => import('./rareFiles');

/** The room that a file takes, before it can be drawn. */
const room = (width: DimensionValue, height: number) => () => (
  <View style={{ width, height, maxWidth: '100%' }} />
);

export const AssetAudio = lazyPart(async () => (await loadRareFiles()).AssetAudio, room(240, 40));
export const AssetFile = lazyPart(async () => (await loadRareFiles()).AssetFile, room(200, 44));
/**
 * A missing or zero side gives no ratio, and filmRatio then falls back to 16:9.
 */
export const AssetVideo = lazyPart(
  async () => (await loadRareFiles()).AssetVideo,
  ({ width, height, bleed }) => (
    <View
      style={{
        aspectRatio: filmRatio(width && height ? width / height : undefined, bleed),
        borderRadius: bleed ? 0 : 14,
        backgroundColor: '#11151F',
      }}
    />
  ),
);
