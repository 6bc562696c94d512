/*
 * Lays out one piece in a row: thumb, name with an optional line below, price, and whatever the
 * caller puts at the end. The same content goes into a pressable row or a plain one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LookTag } from '@/contract/structuredPosts';
import { rupees } from '@/core/format/rupees';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

import { pieceWords } from './lookOf';
import { LookPieceThumb } from './LookPieceThumb';

/**
 * Stands in until the photo is ready, chosen by index and starting over after eight: index 8 gets
 * the first again. Keep six digits, since LookPieceThumb appends two more for transparency.
 */
const COLOURS = ['#DB2777', '#2563EB', '#D97706', '#0D9488', '#6D28D9', '#EA580C', '#16A34A', '#DC2626'];

interface PieceRowProps {
  assetId: string;
  tag: LookTag;
  index: number;
  /** Where it is sold, or how it stands. */
  meta: string | null;
  end?: ReactNode;
  role?: 'link' | 'button' | 'checkbox';
  /**
   * Passed on as accessibility state, so it matters for a row in the checkbox role; nothing
   * visible changes with it.
   */
  checked?: boolean;
  onPress?: () => void;
}

/** One piece of a look, with its cut of the photo. */
export function PieceRow({ assetId, tag, index, meta, end, role, checked, onPress }: PieceRowProps) {
  const content = (
    <>
      <LookPieceThumb assetId={assetId} x={tag.x} y={tag.y} colour={COLOURS[index % COLOURS.length]} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={typeStyle('item')}>
          {tag.product}
        </Text>
        {meta ? (
          <Text variant="m" numberOfLines={1}>
            {meta}
          </Text>
        ) : null}
      </View>
      {tag.pricePaise ? <Text style={typeStyle('itemStrong')}>{rupees(tag.pricePaise)}</Text> : null}
      {end}
    </>
  );
  // Without onPress the row is a plain view, and role and checked have no effect. A missing price,
  // or one of 0, is not shown in either form.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Press
      feel="row"
      role={role}
      accessibilityLabel={[pieceWords(tag), meta].filter(Boolean).join(', ')}
      accessibilityState={{ checked }}
      onPress={onPress}
      style={styles.row}
    >
      {content}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 9, paddingVertical: 8 },
  words: { flex: 1, minWidth: 0 },
});
