import { ownPageOf } from '../links/ownPageOf';
import { type JoinInput, parseJoinInput } from './parseJoinInput';

const ADDRESSES = /https?:\/\/[^\s"'<>]*[^\s"'<>).,;:!?।]/gi;

/** Also reads what the app itself shares: words with a link of ours behind them, which may lead to any of our pages. */
export function readPasted(text: string): JoinInput | { page: string; address: string } | null {
  const input = parseJoinInput(text);
  if (input) return input;
  for (const [link] of text.matchAll(ADDRESSES)) {
    const page = ownPageOf(link);
    const [address = link] = link.split(/[?#]/, 1);
    if (page) return parseJoinInput(address) ?? { page, address: address.replace(/^https?:\/\//i, '') };
  }
  return null;
}
