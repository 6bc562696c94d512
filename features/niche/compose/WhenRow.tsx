/*
 * Lets a form go out now or at a chosen time. `when` holds both the time and whether the sheet is
 * open; the switch, the button and the sheet only read it and call its setters.
 */
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { ScheduleSheet } from '@/features/chat/schedule/ScheduleSheet';
import { goesOutWords } from '@/features/chat/schedule/goesOutWords';
import { timeGone } from '@/features/chat/schedule/timeGone';
import { Toggle } from '@/kit/choices/Toggle';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';

import type { When } from './useWhen';

/** The "later" switch of a form; switching it on asks for the time. */
export function WhenRow({ when }: { when: When }) {
  const { feed, postLines, chatLines, newPost } = useStrings();
  const words = feed.sched;
  const at = when.at ? new Date(when.at) : null;
  // Opens the sheet without setting a time. The switch follows `at`, so it stays off until a time
  // is picked, and closing the sheet without one changes nothing.
  const ask = () => when.setPicking(true);
  // Judged against the `now` handed in, since a time that was fine when picked can pass while the
  // form is open. No time is never gone.
  const isGone = useTimely((now) => when.at !== null && timeGone(when.at, now));
  return (
    <>
      <FormRow
        label={words.button}
        value={at ? postLines.goesOut(goesOutWords(at, chatLines.locale)) : newPost.goesNow}
        error={isGone ? words.gone : null}
        trailing={
          <Toggle
            value={at !== null}
            onValueChange={(on) => (on ? ask() : when.pick(null))}
            accessibilityLabel={words.button}
          />
        }
      />
      {at ? (
        <Button
          variant="mini"
          miniTone="soft"
          full={false}
          kitIcon="clock"
          title={newPost.changeTime}
          onPress={ask}
        />
      ) : null}
      <ScheduleSheet
        open={when.isPicking}
        onClose={() => when.setPicking(false)}
        value={at}
        onPick={when.pick}
      />
    </>
  );
}
