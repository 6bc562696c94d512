/*
 * Closes a job, a market note or a deal on behalf of the team. The handler finds the stored post
 * by its id, writes a market note's result first, then sets the end and the closed state, and
 * sends the changed post to its group.
 */
import { checkOneOf } from './frame/checkField';
import { on } from './frame/on';
import { refuse, refuseFields } from './frame/Refusal';
import { messageView } from './messageView';
import { mayManage } from './world/access';

const ALERTS = ['job_alert', 'market_note', 'deal'];

on('POST /v1/communities/{communityId}/alerts/{messageId}/close', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'posts.manage');
  const group = community.groups.find(({ messages }) => messages.some(({ id }) => id === path.messageId));
  const message = group?.messages.find(({ id }) => id === path.messageId);
  if (!group || !message || !ALERTS.includes(message.kind))
    return refuse(404, 'alert.not_found', 'This alert is no longer there');

  const now = new Date().toISOString();
  if (message.kind === 'market_note') {
    if (message.payload?.outcome) refuse(409, 'alert.has_outcome', 'This note has its result already');
    const result = checkOneOf(body, 'result', ['target_hit', 'stop_hit', 'exited']);
    const { exitPrice } = body;
    // A missing price becomes NaN, which is not above 0 either, so it is refused just like 0.
    if (result === 'exited' && !(Number(exitPrice) > 0))
      refuseFields({ path: ['exitPrice'], code: 'too_small', origin: 'number', minimum: 0 });
    message.payload = { ...message.payload, outcome: { result, ...(result === 'exited' && { exitPrice }) } };
  }
  // An end that has passed already stays; a later one, or none, becomes now.
  if (!message.expiresAt || message.expiresAt > now) message.expiresAt = now;
  message.payload = { ...message.payload, state: 'closed' };
  const place = { world, community, group };
  // The group gets a view made for nobody in particular, the caller one of their own.
  world.publish(`group:${group.id}`, {
    type: 'message.updated',
    message: messageView(place, message, null),
  });
  return messageView(place, message, me);
});
