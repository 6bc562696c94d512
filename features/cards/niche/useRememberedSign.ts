import { useEffect } from 'react';
import { create } from 'zustand';

import type { Sign } from '@/contract/nichePosts';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

import { signOf } from './signs';

/** By community; missing until it has been looked up. Shared, so that one pick reaches every card on screen. */
const useSigns = create<Partial<Record<string, Sign | null>>>(() => ({}));

dropSteps.signs = () => useSigns.setState({}, true);

async function lookUp(communityId: string) {
  const isSame = sameAccount();
  const stored = await storage.get(PERSONAL_MARKS.sign + communityId).catch(() => null);
  // A sign that was picked meanwhile is the newer one.
  if (isSame()) useSigns.setState((signs) => ({ [communityId]: signs[communityId] ?? signOf(stored) }));
}

/** The sign that this person has picked in a community, on this phone. */
export function useRememberedSign(communityId: string) {
  const sign = useSigns((signs) => signs[communityId]);
  const ready = sign !== undefined;
  useEffect(() => {
    if (!ready) void lookUp(communityId);
  }, [communityId, ready]);
  const setSign = (picked: Sign) => {
    useSigns.setState({ [communityId]: picked });
    storage.set(PERSONAL_MARKS.sign + communityId, picked).catch(() => undefined);
  };
  return { sign: sign ?? null, setSign, ready };
}
