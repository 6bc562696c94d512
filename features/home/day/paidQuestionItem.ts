import type { InboxThreadItem } from '@/contract/directMessage';
import { rupees } from '@/core/format/rupees';
import { paidPaiseOf } from '@/core/queries/inbox';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import type { DayCommunity, DayItem } from './DayItem';
import { leftPill, minutesSince, windowLeft } from './dayTimes';

export function paidQuestionItem(
  thread: InboxThreadItem,
  community: DayCommunity,
  now: number,
  strings: Strings,
  title = (text: string) => text,
  hindi = false,
): DayItem {
  const words = strings.yourDay;
  const { five } = strings.shell;
  const { member, lastMessage, openPriority } = thread;
  const deadline = openPriority?.replyWindowEndsAt ?? null;
  const left = leftPill(deadline, now, strings.homeChats);
  const at = deadline ? Date.parse(deadline) : now;
  // An answer to another question must not look as if this one were answered.
  const asked = lastMessage?.fromCreator ? undefined : lastMessage?.body?.trim();
  return {
    key: `paid:${thread.id}`,
    community,
    who: member.displayName || member.alias,
    photoUri: publicAssetUrl(member.avatarKey),
    pill: left?.urgent ? { label: left.label, tone: left.tone } : { label: five.paidQuestion, tone: 'amber' },
    title: title(localPreview(asked, strings.chatMedia) || words.paidQuestions(1)),
    meta: words.ago(minutesSince(lastMessage?.createdAt ?? now, now)),
    ...(openPriority && { amount: rupees(paidPaiseOf(openPriority)) }),
    // An urgent pill counts down already, and rounds the other way.
    ...(left && !left.urgent && { due: five.replyIn(windowLeft(at - now, hindi)) }),
    act: five.reply,
    urgent: left?.urgent ?? false,
    href: `/(app)/community/${thread.communityId}/inbox/${thread.id}`,
    at,
    today: true,
    done: false,
  };
}
