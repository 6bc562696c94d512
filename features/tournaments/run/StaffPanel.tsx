/*
 * Draws the fields for a tournament's state, stream and room without keeping any of them itself.
 * Saved values come from `t` and typed ones from `text`; each edit goes up to the owner through
 * `set` as a partial change. The What's On switch stands outside this flow, as it gets neither the
 * text nor the setter.
 */
import type { Tournament, TournamentStatus } from '@/contract/tournaments';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ToolChips } from '@/kit/choices/ToolChips';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';

import { roomOpensAt } from '../tournamentRules';
import type { RunText } from './runChange';

/**
 * The order of the chips. All are offered whatever the saved status is, so going back from
 * 'completed' to 'open' is possible and gets its own hint.
 */
const STATUSES: readonly TournamentStatus[] = ['open', 'closed', 'live', 'completed', 'cancelled'];

interface StaffPanelProps {
  communityId: string;
  t: Tournament;
  /**
   * What is being typed, which may be ahead of `t` until it is saved.
   */
  text: RunText;
  set: (change: Partial<RunText>) => void;
}

/** The state of a tournament, where it is shown, and its room inside the game. */
export function StaffPanel({ communityId, t, text, set }: StaffPanelProps) {
  const words = useStrings().tournaments;
  const run = words.run;
  // Worked out from the saved times, so typing a new reveal time does not move the hint before it
  // is saved. With neither a reveal nor a join time saved, the general hint stands in; once the
  // room is ready the footer shows neither.
  const roomHint = t.revealAt || t.joinBy ? run.roomFrom(shortDateTime(roomOpensAt(t))) : run.roomHint;
  // Capitals are not added automatically, because a room id or password has to stay exactly as
  // typed.
  const input = (label: string, name: 'reason' | 'roomId' | 'password') => (
    <FormRow optional label={label}>
      <RowInput
        aria-label={label}
        value={text[name]}
        onChangeText={(typed) => set({ [name]: typed })}
        autoCapitalize="none"
        maxLength={500}
      />
    </FormRow>
  );
  // The reason is asked for only on the way to 'cancelled': it appears when that chip is picked
  // and goes away again for a tournament already saved as cancelled.
  return (
    <Stack>
      <FormCard>
        <FormRow
          label={run.state}
          hint={t.status === 'completed' && text.status === 'open' ? run.openAgain : null}
        >
          <ToolChips
            variant="radio"
            options={STATUSES.map((key) => ({ key, label: words.status[key] }))}
            isOn={(key) => key === text.status}
            onPick={(status) => set({ status })}
          />
        </FormRow>
        {text.status === 'cancelled' && t.status !== 'cancelled' ? input(run.reason, 'reason') : null}
        <FormRow optional label={run.stream}>
          <LinkInput
            aria-label={run.stream}
            value={text.streamUrl}
            onChangeText={(streamUrl) => set({ streamUrl })}
            maxLength={500}
          />
        </FormRow>
      </FormCard>
      <FormCard title={words.room} footer={t.roomReady ? run.roomIsSet : roomHint}>
        {input(words.roomId, 'roomId')}
        {input(words.password, 'password')}
        <FormRow optional label={run.reveal}>
          <DateTimeField
            bare
            label={run.reveal}
            value={text.revealAt}
            onChange={(revealAt) => set({ revealAt })}
          />
        </FormRow>
      </FormCard>
      <WhatsOnSwitch communityId={communityId} kind="tournament" id={t.id} />
    </Stack>
  );
}
