import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Address } from '@/contract/address';
import { stageOf } from '@/contract/agreed/work';
import type { WorkRequest } from '@/contract/workRequests';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { saveAddress, useSavedAddress } from '@/features/market/checkout/savedAddress';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { addressReady, cleanAddress, EMPTY_ADDRESS } from '@/kit/forms/address';
import { AddressForm } from '@/kit/forms/AddressForm';
import { AddressLines } from '@/kit/forms/AddressLines';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { BillLine } from '../pieces/BillLine';
import { ymd } from '../thread/workTimes';
import { acceptPaise, firstPaise, memberMay } from './requestRules';
import { SheetFoot } from './SheetFoot';

interface PaySheetProps {
  open: boolean;
  onClose: () => void;
  r: WorkRequest;
  first: string;
  busy: boolean;
  /** In place of the button's words while an earlier payment may still arrive. */
  payLabel: string | null;
  error: Error | null;
  onPay: (shippingAddress?: Address) => void;
  onChangeAddress: () => void;
}

/** The price of a quote, or its rest: what is paid now, what later, and where a parcel goes. */
export function PaySheet(props: PaySheetProps) {
  const { open, onClose, r, first, busy, payLabel, error, onPay, onChangeAddress } = props;
  const strings = useStrings();
  const { addressForm } = strings;
  const { memberPage: words, mto, orderForm } = strings.work;
  const saved = useSavedAddress();
  const [typed, setTyped] = useState<Address | null>(null);
  const address = typed ?? saved ?? EMPTY_ADDRESS;
  const isRest = !r.can.approve;
  const price = r.quote?.pricePaise ?? 0;
  const now = isRest ? r.balanceDuePaise : firstPaise(r.quote);
  const later = isRest ? 0 : price - now;
  const readyBy = r.quote?.deliverBy ?? '';
  // Its days count from the payment: what would have been ready on the day may not be any more.
  const isTooLate = !isRest && r.neededBy !== null && readyBy > r.neededBy;
  const needsAddress = !isRest && r.delivery === 'parcel' && !r.shippingAddress;
  // The last payment for work that is there accepts it, and nothing is held any more, unless a problem is reported.
  const meaning =
    isRest && r.status === 'delivered'
      ? words.payAccepts(first, rupees(acceptPaise(r)))
      : isRest && stageOf(r) === 'accepted'
        ? words.payReaches(first, rupees(now))
        : isTooLate
          ? orderForm.daySooner(ymd(readyBy))
          : words.paySafe;
  const pay = () => {
    if (!needsAddress) return onPay();
    const clean = cleanAddress(address);
    void saveAddress(clean);
    return onPay(clean);
  };
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.quoteTitle}
      subtitle={meaning}
      footer={
        <SheetFoot
          error={error}
          icon="shield"
          title={payLabel ?? mto.pay(rupees(now))}
          loading={busy}
          whyNot={needsAddress && !addressReady(address) && addressForm.fillIn}
          onPress={pay}
        />
      }
    >
      <Card kind="list" divided style={styles.bill}>
        <BillLine label={words.price} value={rupees(price)} />
        {isRest ? (
          <BillLine
            label={words.earlier}
            value={dotted(rupees(price - now), refundedWords(r.refundedPaise, strings))}
          />
        ) : null}
        <BillLine label={words.now} value={rupees(now)} />
        {later > 0 ? <BillLine label={words.later} value={rupees(later)} /> : null}
      </Card>
      {needsAddress ? <AddressForm title={words.whereTo} value={address} onChange={setTyped} /> : null}
      {r.shippingAddress ? (
        <Card>
          <View style={styles.goesTo}>
            <Text variant="m">{words.goesTo}</Text>
            {memberMay(r).changeAddress ? (
              <Button
                variant="mini"
                title={words.change}
                aria-label={addressForm.change}
                onPress={onChangeAddress}
              />
            ) : null}
          </View>
          <AddressLines a={r.shippingAddress} />
        </Card>
      ) : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  bill: { marginBottom: 14 },
  goesTo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
