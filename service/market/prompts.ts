/*
 * Keeps the prompts of each product and serves them on two routes. Buyers read the bare prompts;
 * whoever may create in the community reads them with their versions and can replace them. Each
 * replacement also brings pack.promptCount up to date, the number by which an empty pack is kept
 * out of the shop.
 */
import type { ManagedProduct } from '@/contract/market';
import type { PackPrompts } from '@/contract/productWrites';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasBought } from '../money/bought';
import { communityBy, mustCreate } from '../world/access';
import { listOf, orNone, record, text } from '../frame/checks';
import { productBy } from './shop';

/**
 * Kept beside the product rather than in its pack, so prompts survive when the pack is set to
 * null.
 */
export const promptsOf = keptFor((_product: ManagedProduct): PackPrompts => ({ prompts: [], versions: [] }));

const isGood = record({
  prompts: listOf(record({ title: orNone(text(80)), text: text(4000, 1) }), 500),
  note: orNone(text(200)),
});

// Buyers keep their prompts also after they have left. What the creator notes about versions is not for them.
on('GET /v1/communities/{communityId}/products/{productId}/prompts', ({ world, me, path }) =>
  hasBought(communityBy(world, path.communityId), path.productId, me.id)
    ? {
        prompts: promptsOf(productBy(communityBy(world, path.communityId), path.productId)).prompts,
        versions: [],
      }
    : promptsOf(productBy(mustCreate(world, me, path.communityId), path.productId)),
);

on('PUT /v1/communities/{communityId}/products/{productId}/prompts', ({ world, me, path, body }) => {
  const product = productBy(mustCreate(world, me, path.communityId), path.productId);
  if (!product.pack || !isGood(body))
    return refuse(422, 'validation.failed', 'These prompts cannot be saved');
  // An active pack may give up its last prompt only if it has a file to sell instead.
  if (body.prompts.length === 0 && product.status === 'active' && !product.file)
    refuse(409, 'market.empty_pack', 'Add its prompts or a file first');
  const kept = promptsOf(product);
  kept.prompts = body.prompts.map((prompt) => ({ title: prompt.title ?? null, text: prompt.text }));
  product.pack.promptCount = kept.prompts.length;
  // The newest version comes first. Its number is read before it is added, so after 2 versions the
  // next is 3. Only note and count are recorded, not the replaced texts.
  kept.versions.unshift({
    number: kept.versions.length + 1,
    note: body.note ?? null,
    count: kept.prompts.length,
    savedAt: new Date().toISOString(),
  });
  return kept;
});
