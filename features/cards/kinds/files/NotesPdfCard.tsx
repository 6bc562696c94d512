/*
 * Draws the card for notes sold as a PDF: a small tilted sheet with grey lines on a coloured band,
 * the file line beside it, then the head and the footer with the price.
 */
import { StyleSheet, View } from 'react-native';

import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubBand } from '../../kit/pictures/HubBand';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

export interface NotesPdfData extends HubHeadData, Priced {
  /**
   * When null or empty, the sheet stands alone in the band.
   */
  fileLine?: string | null;
}

/**
 * Widths of the grey lines on the sheet. 90% occurs twice, so the rows are keyed by index and not
 * by width.
 */
const LINES = ['90%', '75%', '90%', '60%'] as const;

export const NotesPdfChannel = ({ data }: HubBodyProps<NotesPdfData>) => (
  <>
    <HubBand height={100}>
      <View aria-hidden style={styles.sheet}>
        <ScaledText style={styles.pdf}>PDF</ScaledText>
        {LINES.map((width, at) => (
          <View key={at} style={[styles.line, { width }]} />
        ))}
      </View>
      {data.fileLine ? (
        <ScaledText numberOfLines={2} style={styles.fileLine}>
          {data.fileLine}
        </ScaledText>
      ) : null}
    </HubBand>
    <HubTop head={data} />
    <HubFooter price={data.price} action={data.action} />
  </>
);

/**
 * The sheet is 64 wide with 8 of padding on each side, so a 90% line is about 43 wide.
 * `flexShrink` lets a long file line wrap beside the sheet instead of running out of the band.
 */
const styles = StyleSheet.create({
  sheet: {
    width: 64,
    height: 80,
    marginRight: 12,
    padding: 8,
    gap: 6,
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
    transform: [{ rotate: '-4deg' }],
  },
  pdf: { ...typeStyle('micro'), fontFamily: font.rn.bold, color: '#6D28D9' },
  line: { height: 4, borderRadius: 2, backgroundColor: '#D9DCE6' },
  fileLine: { ...typeStyle('row'), flexShrink: 1, color: '#FFFFFF' },
});
