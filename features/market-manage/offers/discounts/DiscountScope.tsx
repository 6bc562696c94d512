/*
 * Lets the seller choose which products a discount covers, whether courses count, and who may use
 * it. Products and plans are read here, while the choices live in the parent's form and are
 * changed through set. The product switches and the plan chips appear only once the choice above
 * them asks for them, and while their list has no entries a ListState for its query stands in
 * their place.
 */
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useGiftOptions } from '@/features/market/marketReads';
import { useManageProducts } from '@/features/market/sellerReads';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

import { Art } from '../Art';
import type { DiscountFieldsProps } from './discountForm';

/** On what, and for whom. */
export function DiscountScope({
  communityId,
  form,
  set,
  errorOf,
}: DiscountFieldsProps & { communityId: string }) {
  const words = useStrings().discountForm;
  const shop = useManageProducts(communityId);
  // Archived products are not offered. A list that is still loading also gives an empty array,
  // which is why the rows below fall back on the query and not on a plain empty text.
  const products = shop.data?.products.filter(({ status }) => status !== 'archived') ?? [];
  // The chips are keyed by the plan's productId, because that is the value the form keeps as
  // planProductId and sends.
  const planList = useGiftOptions(communityId);
  const plans = planList.data?.plans ?? [];
  // A course can stand in several communities of its creator.
  const runsSeveral = useMyCommunities().all.filter(({ role }) => role === 'creator').length > 1;
  // Hands set a new array, never a changed one. With 'cap' chosen, switching on 'mug' gives
  // ['cap', 'mug'], and switching off 'cap' then leaves ['mug']. Switching on does not look for
  // the id first, so it relies on the switch already showing whether the product is in the list.
  const choose = (id: string, on: boolean) =>
    set({ productIds: on ? [...form.productIds, id] : form.productIds.filter((each) => each !== id) });
  // Built on each render but placed in the card only for the 'selected' scope.
  const productRows = products.length ? (
    products.map(({ id, name, pricePaise, imageKeys }) => (
      <SwitchRow
        key={id}
        art={<Art assetId={imageKeys[0]} seed={id} />}
        title={name}
        meta={rupees(pricePaise)}
        on={form.productIds.includes(id)}
        onChange={(on) => choose(id, on)}
      />
    ))
  ) : (
    <ListState bare tight query={shop} empty={<Text variant="m">{words.noProducts}</Text>} />
  );
  // Going back to all products keeps the chosen ids in the form, so they are still there if the
  // seller returns to 'selected'; discountBody sends an empty list meanwhile. The plan works the
  // same way: it is kept when the audience changes and sent only for 'plan'.
  return (
    <FormCard>
      <FormRow
        label={words.scope}
        hint={form.scope === 'all' && words.notForTimes}
        error={errorOf('products')}
      >
        <PickChips
          equal
          options={[
            { key: 'all', label: words.allProducts },
            { key: 'selected', label: words.selected },
          ]}
          value={form.scope}
          onChange={(scope) => set({ scope })}
        />
      </FormRow>
      {form.scope === 'selected' ? productRows : null}
      <SwitchRow
        title={words.courses}
        meta={runsSeveral ? words.coursesOfHere : undefined}
        on={form.includesCourses}
        onChange={(includesCourses) => set({ includesCourses })}
      />
      <FormRow label={words.audience}>
        <PickChips
          options={(['all', 'any_paid', 'plan'] as const).map((key) => ({
            key,
            label: words.audiences[key],
          }))}
          value={form.audience}
          onChange={(audience) => set({ audience })}
        />
      </FormRow>
      {form.audience === 'plan' ? (
        <FormRow label={words.plan} error={errorOf('plan')}>
          {plans.length ? (
            <PickChips
              options={plans.map(({ productId, name }) => ({ key: productId, label: name }))}
              value={form.planProductId}
              onChange={(planProductId) => set({ planProductId })}
            />
          ) : (
            <ListState bare tight query={planList} empty={<Text variant="m">{words.noPlans}</Text>} />
          )}
        </FormRow>
      ) : null}
    </FormCard>
  );
}
