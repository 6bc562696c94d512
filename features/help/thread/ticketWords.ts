import { useDay } from '@/core/clock/useTimely';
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

const DAY = 86_400_000;

/** Says by when the answer is due. */
export function useReplyBy() {
  const { help } = useStrings().shell;
  const today = useDay();
  return (respondBy: string) => {
    const days = Math.round(
      (new Date(respondBy).setHours(0, 0, 0, 0) - new Date(today).setHours(0, 0, 0, 0)) / DAY,
    );
    if (days <= 0) return help.replyToday;
    return days === 1 ? help.replyTomorrow : help.replyBy(shortDate(respondBy));
  };
}
