import { purposeBlock } from './purposeBlocks';
import { PurposeLine } from './PurposeLine';

interface PurposeProps {
  text?: string | null;
  parentGap?: number;
}

/** A purpose line that is there only when it has something to say. */
export const Purpose = purposeBlock(function Purpose({ text, parentGap = 14 }: PurposeProps) {
  return text ? <PurposeLine text={text} parentGap={parentGap} /> : null;
});
