/*
 * Edits one option of a product: its name, and its values as one text with commas. What is typed
 * is parsed and checked on each render, but a problem shows only after the first try to finish. An
 * accepted option goes to `onDone`, and then the sheet closes.
 */
import { useState } from 'react';

import type { ProductOption } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';

import { EditSheet, type SheetState } from './EditSheet';

const MOST_VARIANTS = 100;
const LONGEST = 40;

interface OptionSheetProps extends SheetState {
  /** Absent for a new one. */
  option?: ProductOption;
  /**
   * Without the edited option itself, or its own name would count as taken.
   */
  others: ProductOption[];
  onDone: (option: ProductOption) => void;
  onRemove?: () => void;
}

function problemOf({ name, values }: ProductOption, others: ProductOption[]) {
  if (!name) return 'name';
  if (others.some((other) => other.name.toLowerCase() === name.toLowerCase())) return 'taken';
  if (values.length === 0 || values.some(({ length }) => length > LONGEST)) return 'values';
  // Each value is combined with each value of the others: 5 typed beside options of 4 and 5 values
  // make 100 rows, which passes, and 6 make 120, which is too many.
  const count = others.reduce((product, other) => product * other.values.length, values.length);
  return count > MOST_VARIANTS ? 'tooMany' : null;
}

export function OptionSheet({ option, others, onDone, ...sheet }: OptionSheetProps) {
  const words = useStrings().variants;
  const [name, setName] = useState(option?.name ?? '');
  const [list, setList] = useState(option?.values.join(', ') ?? '');
  const [tried, setTried] = useState(false);
  // Blanks and repeats fall out: "S, M,, S" becomes S and M.
  const typed = {
    name: name.trim(),
    values: [...new Set(list.split(',').flatMap((value) => value.trim() || []))],
  };
  const problem = problemOf(typed, others);
  const error = tried && problem ? words.problems[problem] : null;
  // Tells which of the two fields shows the error.
  const isOfName = problem === 'name' || problem === 'taken';
  const done = () => {
    if (problem) return setTried(true);
    onDone(typed);
    sheet.onClose();
  };
  return (
    <EditSheet {...sheet} title={option ? words.editOption : words.addOption} onDone={done}>
      <FormRow label={words.optionName} error={isOfName ? error : null}>
        <FieldInput
          value={name}
          onChangeText={setName}
          maxLength={LONGEST}
          placeholder={words.optionNamePh}
        />
      </FormRow>
      <FormRow label={words.values} hint={words.valuesHint} error={isOfName ? null : error}>
        <FieldInput value={list} onChangeText={setList} placeholder="S, M, L" onSubmitEditing={done} />
      </FormRow>
    </EditSheet>
  );
}
