import type { Challenge } from '@/contract/challenge';
import { shortDateInIndia } from '@/core/format/inIndia';
import { confirmAction } from '@/core/overlays/confirmAction';
import type { Strings } from '@/strings/Strings';

import { lastDay } from './challengeRules';

/** Asks whether to end it before its time, and says what members lose. One that repeats has no last day. */
export function confirmEnd(
  challenge: Challenge,
  { growth: { challenge: words }, common }: Strings,
  onConfirm: () => void,
) {
  confirmAction({
    title: words.endAsk(challenge.title),
    message: words.endBody(
      challenge.repeatWeekly ? null : shortDateInIndia(lastDay(challenge)),
      challenge.certificate,
    ),
    confirmLabel: words.end,
    cancelLabel: common.cancel,
    onConfirm,
  });
}
