/*
 * Draws the form for a pick's draft and fills it from the linked page. It keeps no state of its
 * own: inputs, chips and switches read the draft and report a partial change. A changed link also
 * goes to usePickPreview, and what that finds comes back through fillFromPreview as one more
 * partial change. Groups and products for the chips come from the market's reads and count as
 * empty until those have loaded.
 */
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, View } from 'react-native';

import type { PickPreview } from '@/contract/picks';
import { useStrings } from '@/core/locale/useStrings';
import { useGroups } from '@/features/market/marketReads';
import { useManageProducts } from '@/features/market/sellerReads';
import { ClearAction } from '@/kit/fields/ClearAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { DateBox } from '@/kit/forms/DateBox';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Text } from '@/kit/text/Text';

import { fillFromPreview, guessMerchant, type PickDraft } from './pickDraft';
import { usePickPreview } from './usePickPreview';

/**
 * Chips need a string key while the draft holds null for no choice, so WHOLE and NONE stand in for
 * null. They are swapped on the way in and back on the way out, and must never equal a real id.
 */
const WHOLE = '__whole';
const NONE = '__none';
const chipOf = ({ id, name }: { id: string; name: string }) => ({ key: id, label: name });

/**
 * Reading wins over found: a link being fetched shows the spinner, a finished one the read line,
 * and with neither the note takes no room.
 */
function PreviewNote({ reading, found }: { reading: boolean; found: boolean }) {
  const words = useStrings().market;
  if (!reading && !found) return null;
  return (
    <View aria-live="polite" style={{ flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 }}>
      {reading ? <ActivityIndicator size={14} /> : null}
      <Text variant="caption" tone="muted">
        {reading ? words.readingLink : words.readLink}
      </Text>
    </View>
  );
}

interface PickFieldsProps {
  communityId: string;
  draft: PickDraft;
  onChange: (change: Partial<PickDraft>) => void;
  /** Not read again: that would refill what the creator emptied. */
  savedUrl?: string;
}

export function PickFields({ communityId, draft, onChange, savedUrl }: PickFieldsProps) {
  const { myPicks: words, market } = useStrings();
  // An archived group is dropped unless the draft already points to it. Without that exception the
  // chosen chip would be absent from the row while its id was still saved.
  const groups = (useGroups(communityId).data ?? []).filter(
    ({ id, archivedAt }) => !archivedAt || id === draft.groupId,
  );
  // The same exception as for groups: a product that is no longer active stays listed while the
  // draft holds it.
  const products =
    useManageProducts(communityId).data?.products.filter(
      ({ id, status }) => status === 'active' || id === draft.productId,
    ) ?? [];
  // An empty text fails the address test in usePickPreview, so no request goes out while the link
  // is the saved one. For a new pick savedUrl is undefined, and so each typed link is passed on.
  const { data: preview, isFetching } = usePickPreview(communityId, draft.url === savedUrl ? '' : draft.url);
  // An effect event sees the draft of the latest render, so text typed while the page was being
  // read counts as filled and is kept.
  const fill = useEffectEvent((found: PickPreview) => onChange(fillFromPreview(draft, found)));
  // Runs when the preview changes, not when the draft does. With the draft as a dependency, a
  // field that the creator empties would be filled again at once.
  useEffect(() => {
    if (preview) fill(preview);
  }, [preview]);
  // Builds the value and handler that a text input needs for one field; text('price') reads
  // draft.price and reports { price: typed }. The image is not in the list, because no input here
  // edits it: it changes only through the preview.
  const text = (field: 'url' | 'title' | 'merchant' | 'price' | 'mrp' | 'collection' | 'commission') => ({
    value: draft[field],
    onChangeText: (typed: string) => onChange({ [field]: typed }),
  });
  return (
    <>
      <FormCard>
        <FormRow label={words.link}>
          <LinkInput {...text('url')} placeholder="https://" />
          <PreviewNote reading={isFetching} found={preview !== undefined} />
        </FormRow>
        <FormRow label={words.name}>
          <FieldInput {...text('title')} maxLength={200} />
        </FormRow>
        <FormRow label={words.store}>
          <FieldInput {...text('merchant')} placeholder={guessMerchant(draft.url)} maxLength={80} />
        </FormRow>
        <FormPair>
          <FormRow label={words.price}>
            <MoneyInput {...text('price')} />
          </FormRow>
          <FormRow label={words.mrp}>
            <MoneyInput {...text('mrp')} />
          </FormRow>
        </FormPair>
        <SwitchRow title={words.isDeal} on={draft.deal} onChange={(deal) => onChange({ deal })} />
        {draft.deal ? (
          <FormRow
            optional
            label={words.dealEnds}
            labelAction={<ClearAction value={draft.dealEnds} onClear={() => onChange({ dealEnds: '' })} />}
          >
            <DateBox
              mode="datetime"
              value={draft.dealEnds}
              onChange={(dealEnds) => onChange({ dealEnds })}
              placeholder={market.endsTonight}
            />
          </FormRow>
        ) : null}
      </FormCard>
      <FormCard>
        <FormRow label={words.commission}>
          <FieldInput {...text('commission')} keyboardType="decimal-pad" />
        </FormRow>
        <FormRow optional label={words.collection}>
          <FieldInput {...text('collection')} maxLength={60} />
        </FormRow>
        <FormRow label={words.group}>
          <PickChips
            options={[{ key: WHOLE, label: words.wholeCommunity }, ...groups.map(chipOf)]}
            value={draft.groupId ?? WHOLE}
            onChange={(key) => onChange({ groupId: key === WHOLE ? null : key })}
          />
        </FormRow>
        {products.length > 0 ? (
          <FormRow label={words.product}>
            <PickChips
              options={[{ key: NONE, label: words.noProduct }, ...products.map(chipOf)]}
              value={draft.productId ?? NONE}
              onChange={(key) => onChange({ productId: key === NONE ? null : key })}
            />
          </FormRow>
        ) : null}
      </FormCard>
    </>
  );
}
