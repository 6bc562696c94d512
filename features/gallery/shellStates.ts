/*
 * Sets shared stores directly so that a screen which depends on them can be seen without going
 * through the steps before it. A name picks the setter, and the other parameters supply a
 * community or an invite code where one is needed.
 */
import { useLinkJoined } from '@/auth/join/useLinkJoined';
import { useStartIntent } from '@/auth/landing/useStartIntent';
import { api } from '@/core/api/api';
import { useSessionEnded, useWelcomeBack } from '@/core/session/sessionNotices';
import { useJustJoined } from '@/shell/useJustJoined';

import { useVerificationDraft } from '../verification/useVerificationDraft';

interface ShellStateParams {
  show?: string;
  /** A community. */
  id?: string;
  /** An invite code. */
  link?: string;
}

/**
 * Asks the server for the invite and shows its item. An invite without an item changes nothing,
 * and the community's name is used when the creator's display name is empty.
 */
async function showLinked(code: string) {
  const { data } = await api.GET('/v1/join/{code}', { params: { path: { code } } });
  if (!data?.item) return;
  const { creator, community, item } = data;
  useLinkJoined.getState().showItem(creator.displayName || community.name, item, community.id);
}

const states: Record<string, (params: ShellStateParams) => void> = {
  draft: () =>
    useVerificationDraft.getState().patch({
      legalName: 'Asha Rao',
      pan: 'ABCDE1234F',
      dob: '1991-04-12',
      selfie: { uri: 'sample:selfie', assetId: 'sample-selfie' },
    }),
  // The two parts are independent, so either parameter may be left out. The request is not
  // awaited, and a failure is dropped because this is only a preview.
  joined: ({ id, link }) => {
    if (id) useJustJoined.getState().set(id);
    if (link) showLinked(link).catch(() => undefined);
  },
  welcomeback: () => useWelcomeBack.getState().set(true),
  newcreator: () => useStartIntent.getState().setCreator(true),
  ended: () => useSessionEnded.getState().set({ phone: '+919810000002', at: new Date().toISOString() }),
};

/** Puts the app into a state that is hard to reach by hand. */
export const showShellState = (params: ShellStateParams) => {
  // The own-key check keeps inherited names such as toString from being called as states. An
  // absent or unknown name does nothing.
  if (Object.hasOwn(states, params.show ?? '')) states[params.show ?? '']?.(params);
};
