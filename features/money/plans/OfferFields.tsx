/*
 * Lets a creator choose what is offered on cancelling, nothing, a pause or a discount, and shows
 * the inputs that belong to the choice. It holds no state: each press or keystroke hands a whole
 * new draft to `onChange`, and the owner passes it back in.
 */
import { useStrings } from '@/core/locale/useStrings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';

import type { OfferDraft } from './saveOffer';

interface OfferFieldsProps {
  draft: OfferDraft;
  onChange: (draft: OfferDraft) => void;
}

/**
 * The options appear in this order.
 */
const KINDS = ['none', 'pause', 'discount'] as const;
/**
 * The inputs for each kind, by their names in the draft: a pause asks for months, a discount for
 * percent and cycles. With an empty list the card of inputs is left out.
 */
const FIELDS = { none: [], pause: ['months'], discount: ['percent', 'cycles'] } as const;
const HINTS = { months: 'monthsHint', percent: 'percentHint', cycles: 'cyclesHint' } as const;

/** What a plan offers those who cancel it. */
export function OfferFields({ draft, onChange }: OfferFieldsProps) {
  const words = useStrings().plans.offer;
  const fields = FIELDS[draft.kind];
  // Choosing another kind changes nothing else in the draft, so months typed for a pause are still
  // there after a look at the discount. Inputs keep their text as typed, at most two characters,
  // and may be empty.
  return (
    <Stack>
      <ChooseOne>
        {KINDS.map((kind) => (
          <Option
            key={kind}
            title={words.kinds[kind]}
            meta={words.kindHints[kind]}
            on={draft.kind === kind}
            onPress={() => onChange({ ...draft, kind })}
          />
        ))}
      </ChooseOne>
      {fields.length > 0 ? (
        <FormCard>
          {fields.map((name) => (
            <FormRow key={name} label={words[name]} hint={words[HINTS[name]]}>
              <FieldInput
                aria-label={words[name]}
                value={draft[name]}
                // Digits alone: "20%" would be read as no number.
                keyboardType="number-pad"
                maxLength={2}
                onChangeText={(text) => onChange({ ...draft, [name]: text })}
              />
            </FormRow>
          ))}
        </FormCard>
      ) : null}
    </Stack>
  );
}
