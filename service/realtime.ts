import { refuse } from './frame/Refusal';
import { checkText } from './frame/checkField';
import { on } from './frame/on';
import { makeToken } from './frame/tokens';
import { SOCKET_PATH } from './realtimeSocket/Hub';
import { mayListen } from './realtimeSocket/mayListen';

const SECONDS = 3600;

on('GET /v1/realtime/token', ({ session, me, origin }) => ({
  url: `${origin.replace(/^http/, 'ws')}${SOCKET_PATH}`,
  token: makeToken({ use: 'socket', sub: me.id, sid: session.id }, SECONDS),
}));

on('POST /v1/realtime/subscribe', ({ world, me, body }) => {
  const channel = checkText(body, 'channel');
  if (!mayListen(world, me.id, channel))
    refuse(403, 'realtime.not_allowed', 'This channel is not open to you');
  return { token: makeToken({ use: 'channel', sub: me.id, channel }, SECONDS) };
});
