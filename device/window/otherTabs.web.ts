import { reloadAtOnce } from './askBeforeUnload.web';

const NAME = 'zelmora.account';
const isThere = typeof BroadcastChannel !== 'undefined';

/** Says who is signed in now. */
export function tellOtherTabs(account: string | null) {
  if (!isThere) return;
  const channel = new BroadcastChannel(NAME);
  // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a channel has none
  channel.postMessage(account);
  channel.close();
}

export function onOtherTabs(hear: (account: string | null) => void) {
  if (isThere)
    new BroadcastChannel(NAME).addEventListener('message', ({ data }) => hear(data as string | null));
}

export const startAnew = reloadAtOnce;
