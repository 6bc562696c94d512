import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { clockOf } from './beforeStart';

/** Nothing is sent from here: the address stays in the log of requests. */
on('PUT /v1/me/push-device', ({ me, body }) => {
  checkOneOf(body, 'platform', ['android']);
  checkText(body, 'token', { max: 4096 });
  clockOf(me).tz = body.tz && checkText(body, 'tz', { max: 64 });
  return { ok: true };
});
