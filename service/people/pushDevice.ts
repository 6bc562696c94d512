import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';

/** Nothing is sent from here: the address stays in the log of requests. */
on('PUT /v1/me/push-device', ({ body }) => {
  checkOneOf(body, 'platform', ['android']);
  checkText(body, 'token', { max: 4096 });
  return { ok: true };
});
