/*
 * Lists the given group types as options of which one is on, and reports the pressed type to the
 * parent.
 */
import type { GroupType } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';

interface GroupTypeChoiceProps<Type extends GroupType> {
  /**
   * Options appear in this order. `value` may be a type outside the list, in which case no option
   * is on.
   */
  types: readonly Type[];
  value: GroupType;
  onChange: (type: Type) => void;
  /** The group is not there yet: nothing changes for anyone. */
  isNew?: boolean;
}

export function GroupTypeChoice<Type extends GroupType>({
  types,
  value,
  onChange,
  isNew,
}: GroupTypeChoiceProps<Type>) {
  const { p17Groups, createGroup } = useStrings();
  // `premium` comes after the spread, so the words for paid groups win over an entry of that name
  // in the settings.
  const words = { ...p17Groups.settings.types, premium: createGroup.paid };
  return (
    <ChooseOne>
      {types.map((type) => (
        <Option
          key={type}
          title={words[type].title}
          meta={isNew && type === 'private' ? createGroup.askMeta : words[type].meta}
          on={type === value}
          onPress={() => onChange(type)}
        />
      ))}
    </ChooseOne>
  );
}
