import { useDay } from '@/core/clock/useTimely';
import { dayCount } from '@/core/format/dayCount';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { TagTone } from '@/kit/marks/Tag';
import { useTheme } from '@/kit/theme/useTheme';

interface StatusWord {
  word: string;
  ink: string;
  tone: TagTone;
}

/** Says where a request stands, as its writer sees it. */
export function useTicketStatus() {
  const { c } = useTheme();
  const { help } = useStrings().shell;
  const words: Partial<Record<string, StatusWord>> = {
    waiting_on_user: { word: help.waiting, ink: c.gold.ink, tone: 'gold' },
    quoted: { word: help.quote, ink: c.primaryStrong, tone: 'accent' },
    resolved: { word: help.resolved, ink: c.mint.ink, tone: 'mint' },
    closed: { word: help.resolved, ink: c.mint.ink, tone: 'mint' },
  };
  return (status: string): StatusWord =>
    words[status] ?? { word: help.looking, ink: c.gold.ink, tone: 'gold' };
}

/** Says by when the answer is due. */
export function useReplyBy() {
  const { help } = useStrings().shell;
  const today = useDay();
  return (respondBy: string) => {
    const days = dayCount(respondBy, today);
    if (days <= 0) return help.replyToday;
    return days === 1 ? help.replyTomorrow : help.replyBy(shortDate(respondBy));
  };
}
