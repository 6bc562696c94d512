/*
 * Turns a style's price mode, delivery and revisions into tags, returned as a fragment so that the
 * caller's own container sets their gaps and wrapping.
 */
import type { WorkStyle } from '@/contract/work';
import { useStrings } from '@/core/locale/useStrings';

import { Pill } from '../pieces/Pill';

interface StylePillsProps {
  s: Pick<WorkStyle, 'priceMode' | 'delivery' | 'readyDays' | 'revisions'>;
  /** Who names the price. */
  first: string;
  /**
   * Asks for the tag about free changes, which a style with 0 revisions still does not get.
   */
  changes?: boolean;
}

/** What a style's order comes with, as tags. */
export function StylePills({ s, first, changes = false }: StylePillsProps) {
  const {
    work,
    community: { mto },
  } = useStrings();
  const { fixedTag, fromTag, fileTag, parcelTag } = work.mto;
  return (
    <>
      {s.priceMode === 'fixed' ? (
        <Pill tone="mint" label={fixedTag} />
      ) : (
        <Pill tone="gold" label={fromTag(first)} />
      )}
      <Pill label={(s.delivery === 'file' ? fileTag : parcelTag)(s.readyDays)} />
      {changes && s.revisions > 0 ? <Pill label={mto.changesFree(s.revisions)} /> : null}
    </>
  );
}
