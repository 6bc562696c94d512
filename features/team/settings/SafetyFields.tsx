/*
 * Draws the safety settings of a group. Most controls are fields of the form and wait for its
 * save, going through `set`. The hold switch is different: it reads and writes the community's
 * rules through `useRules`, so it takes effect without the form's button.
 */
import type { Group } from '@/contract/group';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Toggle } from '@/kit/choices/Toggle';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { isHolding, withHold } from '@/features/moderation/rules/ruleSet';
import { useRules } from '@/features/moderation/rules/useRules';
import type { GroupFields } from './groupValues';
import { PickChip } from './PickChip';
import { SettingRow } from './SettingRow';
import { SettingSwitch } from './SettingSwitch';

/**
 * The steps offered for slow mode. The form's current value is added if it is not among them: 45
 * gives 0, 30, 60, 300, 45, while 60 adds no second chip because of the `Set`. Once another step
 * is picked, the chip for 45 goes.
 */
const SLOW_SECONDS = [0, 30, 60, 300];

export function SafetyFields({ group, ...fields }: GroupFields & { group: Group }) {
  const { communityId, settings } = group;
  const { values, offers, set } = fields;
  const { groupSettings: words, simpleB } = useStrings();
  // Asked for the community without a group, because the hold switch changes rules that reach
  // beyond this one.
  const may = useMay(communityId);
  // True only when names are hidden in the saved group and the form is about to show them; the row
  // then warns of that instead of giving its usual text.
  const showsNames = settings.hiddenIdentities && !values.hiddenIdentities;
  return (
    <FormCard title={simpleB.s13.safety}>
      {may('moderation.rules') ? <HoldSwitch communityId={communityId} /> : null}
      <SettingSwitch
        {...fields}
        name="hiddenIdentities"
        meta={showsNames ? words.namesFromNow : simpleB.s13.hideMeta}
      />
      <SettingSwitch {...fields} name="screenshotBlock" />
      <SettingSwitch {...fields} name="copyForwardEnabled" />
      {offers.kids ? <SettingSwitch {...fields} name="kidsGroup" /> : null}
      {offers.liveAdvice ? <SettingSwitch {...fields} name="liveAdvice" /> : null}
      <FormRow label={words.slowMode} hint={words.slowModeHint}>
        <ChipRow wrap>
          {[...new Set([...SLOW_SECONDS, values.slowModeSeconds])].map((slowModeSeconds) => (
            <PickChip
              key={slowModeSeconds}
              label={words.slow(slowModeSeconds)}
              selected={values.slowModeSeconds === slowModeSeconds}
              onPress={() => set({ slowModeSeconds })}
            />
          ))}
        </ChipRow>
      </FormRow>
    </FormCard>
  );
}

/** Not a value of the form: it changes the whole community's rules, at once. */
function HoldSwitch({ communityId }: { communityId: string }) {
  const { groupSettings: words, simpleB, common } = useStrings();
  const { query, rules, save } = useRules(communityId);
  // After a failed read a retry button replaces the toggle. Until the rules are there the toggle
  // is disabled, and the handler checks again, so no save starts from missing rules. A save
  // carries the rules as shown beside the new ones.
  return (
    <SettingRow title={words.hold} meta={`${simpleB.s13.holdMeta} · ${words.holdEverywhere}`}>
      {query.error ? (
        <Button variant="mini" title={common.retry} onPress={() => void query.refetch()} />
      ) : (
        <Toggle
          accessibilityLabel={words.hold}
          disabled={!rules}
          value={isHolding(query.data?.rules ?? [])}
          onValueChange={(on) => rules && save.mutate({ shown: rules, rules: withHold(rules, on) })}
        />
      )}
    </SettingRow>
  );
}
