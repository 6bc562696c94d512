import { useQuery } from '@tanstack/react-query';
import { useIsFocused, usePathname, useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { useOverlay } from '@/core/overlays/useOverlay';
import { useAuth } from '@/core/session/useAuth';
import { useWideKind } from '@/kit/layout/windowKind';
import { goBack } from '@/shell/goBack';

import { useLanding } from '../landing/useLanding';
import { comeBackTo } from '../links/entryRoute';
import { inviteQuery } from './inviteQuery';
import { JoinFlow } from './JoinFlow';
import { hasJoined, onOwnPage } from './joinMemory';

interface JoinProps {
  code: string;
  group?: string;
}

/** Where every invite arrives. In a wide browser it goes on in a window over the page the person was on. */
export function Join({ code, group }: JoinProps) {
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  const comesFromSignIn = useAuth((auth) => auth.pendingJoinCode === code);
  const isFocused = useIsFocused();
  const isHere = usePathname().startsWith('/join/');
  // A phone that is turned keeps the page that it opened.
  const [hasRoom] = useState(useWideKind() === 'web');
  const landing = useLanding((state) => state.landing);
  const active = isFocused && isHere && !landing;
  const signedOut = useAuth((auth) => auth.status === 'signedOut');
  const isDead = useQuery({ ...inviteQuery(code, undefined), enabled: false }).data?.preview === null;
  const [before] = useState(() => useAuth.getState().pendingJoinCode);
  useEffect(() => {
    if (!signedOut || !active) return;
    const { pendingJoinCode, setPendingJoinCode } = useAuth.getState();
    if (isDead) {
      // An invite from before counts again.
      if (pendingJoinCode === code) setPendingJoinCode(before === code ? null : before);
      return;
    }
    // Whichever way they sign in from here, it ends in this community.
    setPendingJoinCode(code);
    if (group) comeBackTo(`/join/${code}?group=${encodeURIComponent(group)}`);
  }, [signedOut, active, isDead, before, code, group]);
  const [staysHere] = useState(() => hasJoined(code) || onOwnPage.has(code));
  const [movesOn, setMovesOn] = useState(false);
  if (movesOn) return <MoveToWindow code={code} group={group} />;
  if (signedIn && hasRoom && active && !comesFromSignIn && !staysHere && !onOwnPage.has(code))
    setMovesOn(true);
  return <JoinFlow code={code} group={group} active={active} />;
}

function MoveToWindow({ code, group }: JoinProps) {
  const router = useRouter();
  const moved = useRef(false);
  useEffect(() => {
    if (moved.current) return;
    moved.current = true;
    useOverlay.getState().open({ kind: 'join', code, group });
    goBack(router);
  }, [code, group, router]);
  return null;
}
