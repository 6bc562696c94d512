/*
 * Edits a group's name, description, perks and colour. It holds no state: values come from the
 * parent, and each field hands set a patch with just its own key, leaving the merging and saving
 * to the parent.
 */
import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { AccentPicker } from '@/features/community/groups/form/AccentPicker';
import { PerksField } from '@/features/community/groups/form/PerksField';
import { Field } from './Field';
import type { GroupFields } from './groupValues';

export function AboutFields({ values, set, group }: GroupFields & { group: Group }) {
  const { groupSettings: words, simpleB } = useStrings();
  // The name is trimmed only for the check, so three spaces show the missing error while the typed
  // text is passed on as it is. Perks appear only for a premium group.
  return (
    <FormCard>
      <Field
        label={words.name}
        error={!values.name.trim() && words.nameMissing}
        maxLength={60}
        value={values.name}
        onChangeText={(name) => set({ name })}
      />
      <Field
        optional
        multiline
        label={words.about}
        placeholder={simpleB.s13.aboutPlaceholder}
        maxLength={500}
        value={values.description}
        onChangeText={(description) => set({ description })}
      />
      {group.type === 'premium' ? (
        <PerksField value={values.perks} onChange={(perks) => set({ perks })} />
      ) : null}
      <FormRow label={words.colour}>
        <AccentPicker compact value={values.theme} onChange={(theme) => set({ theme })} />
      </FormRow>
    </FormCard>
  );
}
