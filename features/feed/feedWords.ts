import type { GroupMessage } from '@/contract/groupMessage';
import { dotted } from '@/core/format/dotted';
import { endText } from '@/core/posts/alertFigures';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { postLine } from '@/core/posts/postLine';
import type { Strings } from '@/strings/Strings';

/** The words about a job, a share or a deal say little without its name, and how it ended. */
export function feedWords(post: GroupMessage, { alertPosts }: Strings) {
  const line = postLine(post);
  const alert = alertViewOf(post);
  if (!alert) return line;
  const name = postLine({ ...post, body: null });
  const title = dotted(name, endText(alertPosts, alert));
  return name === line ? title : `${title}\n${line}`.trim();
}
