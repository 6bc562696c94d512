/*
 * Lays out a recorded class: a cover with a play mark and the video's length, the head with its
 * chips, and a footer with the price and any reduction. The play mark is a plain picture with no
 * press handler of its own; the card's action goes to the footer. Both the media and the mark
 * depend on whether there is a cover.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Reduced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { HubChips } from '../../kit/text/HubChips';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface MasterclassData extends HubHeadData, Reduced {
  coverUri?: string | null;
  /**
   * Handed to the media as it is, unlike in the kit card, since there is a single picture and no
   * position to add.
   */
  recyclingKey: string;
  /** Of the video. */
  length?: string | null;
  chips: readonly string[];
}

/**
 * A null, missing or empty coverUri adds the opaque style. It comes later in the style array, so
 * its solid white replaces the nearly white background of play.
 */
export function Masterclass({ data }: HubBodyProps<MasterclassData>) {
  const { solid } = useChatColours();
  return (
    <>
      <HubMedia uri={data.coverUri} height={[190, 130]} icon="video" recyclingKey={data.recyclingKey}>
        <View style={[styles.play, !data.coverUri && styles.opaque]}>
          <KitIcon name="playfill" size={22} color={solid} />
        </View>
        {data.length ? <HubMediaChip text={data.length} /> : null}
      </HubMedia>
      <HubTop head={data}>
        <HubChips items={data.chips} />
      </HubTop>
      <HubFooter price={data.price} was={data.was} action={data.action} />
    </>
  );
}

/**
 * The radius of 27 is half of 54, which makes the mark a circle. No offsets are set, so the
 * parent's alignment places it, and with pointerEvents off a touch goes through to what lies
 * below.
 */
const styles = StyleSheet.create({
  play: {
    position: 'absolute',
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27,
    backgroundColor: 'rgba(255,255,255,0.92)',
    pointerEvents: 'none',
  },
  // Without a cover the placeholder's icon would shine through.
  opaque: { backgroundColor: '#FFFFFF' },
});
