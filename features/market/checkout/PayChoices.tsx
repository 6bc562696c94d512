import { cleanGstin, gstinLooksRight } from '@/core/format/gstin';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { BareInput } from '@/kit/forms/BareInput';
import { PickChips } from '@/kit/forms/PickChips';

const METHODS = ['upi', 'card', 'netbanking'] as const;

export interface PayChoice {
  method: (typeof METHODS)[number];
  wantsInvoice: boolean;
  gstin: string;
  company: string;
}

export const FIRST_CHOICE: PayChoice = { method: 'upi', wantsInvoice: false, gstin: '', company: '' };

/** Null unless a tax invoice is wanted and can be written. */
export const invoiceBuyerOf = ({ wantsInvoice, gstin, company }: PayChoice) =>
  wantsInvoice && gstinLooksRight(gstin) && company.trim()
    ? { gstin: cleanGstin(gstin), company: company.trim() }
    : null;

const GSTIN_LENGTH = 15;

interface PayChoicesProps {
  value: PayChoice;
  onChange: (choice: PayChoice) => void;
  sellerHasGstin: boolean;
}

export function PayChoices({ value, onChange, sellerHasGstin }: PayChoicesProps) {
  const {
    checkout,
    community: { orders },
  } = useStrings();
  const texts = checkout.order;
  const set = (change: Partial<PayChoice>) => onChange({ ...value, ...change });
  const isGstinWrong = cleanGstin(value.gstin).length >= GSTIN_LENGTH && !gstinLooksRight(value.gstin);
  return (
    <FormCard>
      <FormRow label={texts.payWith}>
        <PickChips
          options={METHODS.map((key) => ({ key, label: orders.methods[key] }))}
          value={value.method}
          onChange={(method) => set({ method })}
        />
      </FormRow>
      <SwitchFormRow
        label={texts.invoice}
        value={sellerHasGstin ? texts.invoiceLine : texts.invoiceNoGst}
        on={value.wantsInvoice}
        onToggle={(wantsInvoice) => set({ wantsInvoice })}
      />
      {value.wantsInvoice ? (
        <FormRow label={texts.gstin} error={isGstinWrong && texts.gstinWrong}>
          <BareInput
            accessibilityLabel={texts.gstin}
            value={value.gstin}
            onChangeText={(gstin) => set({ gstin })}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={20}
          />
        </FormRow>
      ) : null}
      {value.wantsInvoice ? (
        <FormRow label={texts.company}>
          <BareInput
            accessibilityLabel={texts.company}
            value={value.company}
            onChangeText={(company) => set({ company })}
            maxLength={100}
          />
        </FormRow>
      ) : null}
    </FormCard>
  );
}
