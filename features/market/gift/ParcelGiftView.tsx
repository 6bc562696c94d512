/*
 * Shows the form that turns the things in the bag into a parcel for somebody else. Edits stay in a
 * local draft, seeded from the gift kept earlier, and reach the shared parcel gift when the keep
 * button is pressed; dropping clears that gift instead. Both then leave towards the checkout. The
 * bag decides which lines and which wrap are offered, and the pincode lookup can hold back the
 * keep button.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { BareInput } from '@/kit/forms/BareInput';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Blocks } from '@/kit/page/Blocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { goBack } from '@/shell/goBack';

import { checkoutHref } from '../bag/checkoutHref';
import { useBag } from '../bag/useBag';
import { type ParcelGift, parcelGiftReady, useParcelGift } from '../bag/useParcelGift';
import { shopHref } from '../marketHrefs';
import { useMarket, usePincode } from '../marketReads';
import { GiftTop } from './GiftTop';

/**
 * The starting draft when no gift was kept. The price starts hidden, and wrapping, which has a
 * fee, starts off.
 */
const NO_GIFT: ParcelGift = {
  name: '',
  phone: '',
  line1: '',
  city: '',
  state: '',
  pincode: '',
  note: '',
  hidePrice: true,
  wrap: false,
};

/**
 * The key is limited to text fields, so gift[key] is a string and can go straight into an input.
 * The note and the switches are drawn apart.
 */
type Field = [key: 'name' | 'phone' | 'line1' | 'pincode' | 'city' | 'state', input?: TextInputProps];

/**
 * Drawn in this order. The second entry is spread last onto the input, so the pincode's limit of 6
 * replaces the common 200.
 */
const FIELDS: Field[] = [
  ['name'],
  ['phone', { keyboardType: 'phone-pad', maxLength: 20 }],
  ['line1'],
  ['pincode', { keyboardType: 'number-pad', maxLength: 6 }],
  ['city'],
  ['state'],
];

/** Sends the things in the bag to somebody else. The checkout takes it from here. */
export function ParcelGiftView({ communityId }: { communityId: string }) {
  const texts = useStrings().community.gift.parcel;
  const router = useRouter();
  const { gift: kept, set, clear } = useParcelGift();
  // The kept gift is read once, at mount; a later change to it doesn't reach the draft.
  const [gift, setGift] = useState(kept ?? NO_GIFT);
  // Merges into the latest draft, so two changes before the next render don't undo each other.
  const change = (changes: Partial<ParcelGift>) => setGift((before) => ({ ...before, ...changes }));
  const hydrated = useBag((bag) => bag.hydrated);
  // Lines that aren't physical or belong to another community take no part. If none are left, the
  // form isn't shown.
  const lines = useBag((bag) => bag.lines).filter(
    (line) => line.physical && line.communityId === communityId,
  );
  // Collects the wraps of products that are in the bag, as an empty array given to flatMap adds
  // nothing. Until the market is read there are none.
  const wraps = (useMarket(communityId).data?.products ?? []).flatMap(({ id, giftWrap }) =>
    giftWrap && lines.some(({ productId }) => productId === id) ? giftWrap : [],
  );
  const pin = usePincode(communityId, gift.pincode, gift.state).data;

  const { release } = useLeaveGuard(gift, { disabled: lines.length === 0 });
  // The address is looked up piece by piece, in the friend's messages.
  useKeptForm(`parcel-gift.${communityId}`, gift, setGift);

  const top = <GiftTop communityId={communityId} title={texts.title} />;
  // Until the bag is hydrated its lines can't be trusted to be empty, so the screen stays blank
  // rather than flashing the empty message.
  if (lines.length === 0)
    return (
      <Screen bar={top} style={{ paddingTop: 16 }}>
        {hydrated ? (
          <EmptyState
            kitIcon="gift"
            title={texts.empty}
            body={texts.emptyBody}
            action={texts.toShop}
            onAction={() => router.replace(shopHref(communityId))}
          />
        ) : null}
      </Screen>
    );

  // No answer yet means no error. An unknown pincode comes before one from another state, and
  // either shows on its field and holds back the keep button.
  let pinError: string | null = null;
  if (pin && !pin.valid) pinError = texts.pinUnknown;
  else if (pin?.stateMismatch) pinError = texts.pinIn(pin.states.join(' / '));
  // With several wraps the dearest is offered: fees of 2,000 and 5,000 paise give the one of
  // 5,000. An empty list leaves wrap undefined, which hides the switch.
  const [wrap] = wraps.toSorted((a, b) => b.feePaise - a.feePaise);
  const toBag = () => goBack(router, checkoutHref(communityId));
  // The guard is released before leaving, or it would treat this way out as losing the draft.
  const keep = () => {
    release();
    // A wish to wrap from an earlier bag is dropped when nothing in the bag offers it now; its
    // switch is hidden then and couldn't be turned off.
    set({ ...gift, wrap: gift.wrap && wrap !== undefined });
    toBag();
  };
  // The button for this shows when a gift was kept. The draft isn't reset, since the page is being
  // left.
  const drop = () => {
    release();
    clear();
    toBag();
  };

  return (
    <ActionScreen
      top={top}
      bar={
        <Button
          title={texts.keep}
          whyNot={pinError ?? (!parcelGiftReady(gift) && texts.needsAddress)}
          onPress={keep}
        />
      }
    >
      <Blocks style={{ paddingTop: 10 }}>
        <PurposeLine text={texts.purpose(lines.map(({ name }) => name).join(', '))} />
        <FormCard>
          {FIELDS.map(([key, input]) => (
            <FormRow key={key} label={texts.fields[key]} error={key === 'pincode' ? pinError : null}>
              <BareInput
                accessibilityLabel={texts.fields[key]}
                autoComplete="off"
                maxLength={200}
                value={gift[key]}
                onChangeText={(text) => change({ [key]: text })}
                {...input}
              />
            </FormRow>
          ))}
        </FormCard>
        <FormCard>
          <FormRow label={texts.note} optional>
            <BareInput
              multiline
              accessibilityLabel={texts.note}
              maxLength={200}
              value={gift.note}
              onChangeText={(note) => change({ note })}
            />
          </FormRow>
          <SwitchRow
            title={texts.hidePrice}
            on={gift.hidePrice}
            onChange={(hidePrice) => change({ hidePrice })}
          />
          {wrap ? (
            <SwitchRow
              title={texts.wrap}
              meta={`${wrap.label} · ${rupees(wrap.feePaise)}`}
              on={gift.wrap}
              onChange={(on) => change({ wrap: on })}
            />
          ) : null}
        </FormCard>
        {kept ? <Button variant="quiet" title={texts.drop} onPress={drop} /> : null}
      </Blocks>
    </ActionScreen>
  );
}
