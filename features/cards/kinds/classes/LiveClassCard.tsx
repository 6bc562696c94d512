/*
 * Lays out a live class card: a cover with the time on it, a head with the host and what is
 * needed, the extra facts, and the price with its button. All texts arrive ready in the data, and
 * the body holds no state. The head's children are the host row and the chips, so both sit with
 * the title and not in sections of their own.
 */
import { StyleSheet, View } from 'react-native';

import { PersonPhoto } from '@/kit/people/PersonPhoto';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubCardAction } from '../../frame/hubBody';
import type { Discounted } from '../../kit/actions/footData';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { HubChips } from '../../kit/text/HubChips';
import { HubMeta } from '../../kit/text/HubHead';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V8Action } from '../../kit/v8/V8Action';
import { V8Extras } from '../../kit/v8/V8Extras';
import type { V8Facts } from '../../kit/v8/V8Facts';

/**
 * The head's own line is left out of the type because hostLine takes its place, in a row that can
 * also hold a face.
 */
export interface LiveClassData extends Omit<HubHeadData, 'line'>, Discounted {
  coverUri?: string | null;
  when: string;
  hostLine?: string | null;
  /**
   * Depends on hostLine: a host without that line shows nothing, while a line without a host shows
   * as text with no photo.
   */
  host?: { name: string; photo: string | null } | null;
  needs: readonly string[];
  v8: Omit<V8Facts, 'owned'>;
  action: HubCardAction;
}

export const LiveClass = ({ data, compact }: CompactBodyProps<LiveClassData>) => (
  <>
    <HubMedia uri={data.coverUri} height={[150, 104]} icon="video">
      <HubMediaChip text={data.when} icon="clock" tone="light" at="top" />
    </HubMedia>
    <HubTop head={data} gap={8}>
      {data.hostLine ? (
        <View style={styles.host}>
          {data.host ? <PersonPhoto name={data.host.name} uri={data.host.photo} size={26} /> : null}
          <HubMeta text={data.hostLine} lines={1} />
        </View>
      ) : null}
      <HubChips items={data.needs} />
    </HubTop>
    <V8Extras {...data.v8} />
    <V8Action compact={compact} price={data.price} was={data.was} note={data.note} action={data.action} />
  </>
);

/**
 * Keeps the 26-point photo and its line of text centred on each other.
 */
const styles = StyleSheet.create({ host: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
