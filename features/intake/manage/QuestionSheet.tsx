/*
 * Edits one question in a sheet and hands back a finished field only when it passes the checks.
 * Each input has its own local state, filled once from the given question or from defaults for a
 * new one. Whether the label and options are in order is worked out on each render, but errors
 * stay hidden until the first try at saving. Save then builds the field from that state, leaving
 * out what doesn't fit the chosen type, while closing goes through the leave guard, which watches
 * the same values.
 */
import { useState } from 'react';

import type { IntakeField, IntakeFieldType } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import { isFileType, keyFor, needsOptions } from '../questions';

/**
 * The limit is inclusive: 20 options pass and 21 are refused.
 */
const MOST_OPTIONS = 20;

interface QuestionSheetProps {
  /** The question that is changed; none for a new one. */
  field?: IntakeField;
  /**
   * Handed to keyFor when a new question needs a key; an edited question keeps the one it has.
   */
  takenKeys: readonly string[];
  /**
   * Gets the whole field, not just what changed. Save doesn't call onClose itself, so closing the
   * sheet afterwards is up to this callback.
   */
  onSave: (field: IntakeField) => void;
  onClose: () => void;
  /** Absent where it cannot be moved that way. */
  onUp?: () => void;
  onDown?: () => void;
  /**
   * Without it the remove button isn't drawn.
   */
  onRemove?: () => void;
}

/** Adds one question to a form, or changes it. */
export function QuestionSheet(props: QuestionSheetProps) {
  const { field, takenKeys, onSave, onClose, onUp, onDown, onRemove } = props;
  const words = useStrings().intake.builder;
  // The starting values are read on the first render only. To show another question, the sheet has
  // to be mounted anew, for example with a different key, or it goes on showing the earlier one.
  const [label, setLabel] = useState(field?.label ?? '');
  const [type, setType] = useState<IntakeFieldType>(field?.type ?? 'text');
  const [hint, setHint] = useState(field?.hint ?? '');
  // Options are edited as plain text with one on each line, so Yes and No become two lines here
  // and are split again below.
  const [lines, setLines] = useState(field?.options?.join('\n') ?? '');
  const [required, setRequired] = useState(field?.required ?? true);
  const [sensitive, setSensitive] = useState(field?.sensitive ?? false);
  // A switch stands in for the profile key here. The key itself stays on the field and is taken up
  // again on saving.
  const [remembered, setRemembered] = useState(Boolean(field?.profileKey));
  const [wasTried, setTried] = useState(false);
  // Each value that can be edited has to be in this list, or a change to it alone goes unnoticed
  // by the guard. The flag for a tried save is left out because it isn't part of the question.
  const guard = useLeaveGuard([label, type, hint, lines, required, sensitive, remembered]);
  const options = lines.split('\n');
  const noLabel = !label.trim();
  const count = options.filter((option) => option.trim()).length;
  // Holds the message to show, or false when all is well. Blank lines don't count, so Yes, an
  // empty line and No make 2 and pass, while Yes alone makes 1 and gets the message about options.
  // For a type without options this stays false, whatever text is left in the box.
  const wrongOptions =
    needsOptions(type) &&
    (count < 2 ? words.problems.options : count > MOST_OPTIONS && words.mostOptions(MOST_OPTIONS));

  function save() {
    // Set before the checks, so a refused save is what makes the messages appear.
    setTried(true);
    if (noLabel || wrongOptions) return;
    // An existing key survives a new label or type, so whatever refers to the question by key
    // still finds it. Only a new question gets one made from its label, its type and the keys in
    // use.
    const key = field?.key ?? keyFor(label, type, takenKeys);
    // Released only after the checks have passed, so a refused save leaves the guard in force, and
    // before the field is handed over.
    guard.release();
    // Optional parts are left out rather than sent empty. Photos are marked sensitive even when
    // the switch was never touched, and file types lose their profile key. An earlier profile key
    // is kept, while a newly remembered question uses its own key. The section has no input here
    // and is carried over, so editing doesn't drop it.
    onSave({
      key,
      type,
      label: label.trim(),
      required,
      ...(hint.trim() && { hint: hint.trim() }),
      ...(needsOptions(type) && { options }),
      ...((sensitive || type === 'photos') && { sensitive: true }),
      ...(remembered && !isFileType(type) && { profileKey: field?.profileKey ?? key }),
      ...(field?.section && { section: field.section }),
    });
  }

  // Switching the type only hides inputs and keeps their state. Someone who picks photos and then
  // goes back to text finds the options and the earlier choice for privacy as they were; the
  // forced, disabled toggle for photos never writes to that state.
  return (
    <Sheet
      open
      tall
      title={field ? words.editQuestion : words.newQuestion}
      onClose={() => guard.leave(onClose)}
      footer={<Button title={words.done} onPress={save} />}
    >
      <Stack>
        <FormCard>
          <FormRow label={words.label} error={wasTried && noLabel ? words.problems.label : null}>
            <RowInput
              multiline
              autoFocus={!field}
              aria-label={words.label}
              placeholder={words.labelHint}
              value={label}
              onChangeText={setLabel}
              maxLength={200}
              style={{ minHeight: 48 }}
            />
          </FormRow>
          <FormRow label={words.type}>
            <ToolChips
              variant="radio"
              options={(Object.keys(words.types) as IntakeFieldType[]).map((key) => ({
                key,
                label: words.types[key],
              }))}
              isOn={(key) => key === type}
              onPick={setType}
            />
          </FormRow>
          {needsOptions(type) ? (
            <FormRow label={words.options} error={(wasTried && wrongOptions) || null}>
              <RowInput
                multiline
                aria-label={words.options}
                value={lines}
                onChangeText={setLines}
                maxLength={2000}
              />
            </FormRow>
          ) : null}
          <FormRow optional label={words.hint}>
            <RowInput aria-label={words.hint} value={hint} onChangeText={setHint} maxLength={200} />
          </FormRow>
        </FormCard>
        <FormCard>
          <SwitchFormRow label={words.must} on={required} onToggle={setRequired} />
          <FormRow
            label={words.private}
            value={words.privateMeta}
            trailing={
              <Toggle
                value={sensitive || type === 'photos'}
                disabled={type === 'photos'}
                onValueChange={setSensitive}
                accessibilityLabel={words.private}
              />
            }
          />
          {isFileType(type) ? null : (
            <SwitchFormRow
              label={words.profile}
              value={words.profileMeta}
              on={remembered}
              onToggle={setRemembered}
            />
          )}
        </FormCard>
        {onUp ? <Button variant="quiet" icon="arrow-up" title={words.up} onPress={onUp} /> : null}
        {onDown ? <Button variant="quiet" icon="arrow-down" title={words.down} onPress={onDown} /> : null}
        {onRemove ? <Button variant="danger" title={words.remove} onPress={onRemove} /> : null}
      </Stack>
    </Sheet>
  );
}
