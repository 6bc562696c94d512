import type { ProductVariant } from '@/contract/market';

interface Pictured {
  imageKeys: string[];
  variants: Pick<ProductVariant, 'label' | 'imageKey'>[];
}

/** The photo of what was chosen: whoever takes or packs a brown cup sees no blue one. */
export const photoOf = ({ imageKeys, variants }: Pictured, variantLabel: string | null) =>
  variants.find(({ label }) => label === variantLabel)?.imageKey ?? imageKeys[0];
