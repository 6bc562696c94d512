import { type Href, useRouter } from 'expo-router';
import { useRef, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { SubPage } from '@/shell/SubPage';

import { readPasted } from '../paste/readPasted';
import { isLiveCode, resolveHandle } from '../paste/resolveHandle';
import { QrScanner } from './QrScanner';

/** Where a scanned text leads; null when that is nowhere. */
async function scannedRoute(text: string): Promise<Href | null> {
  const input = readPasted(text);
  if (!input) return null;
  if ('page' in input) return input.page as Href;
  const joined = (code: string): Href => ({ pathname: '/join/[code]', params: { code } });
  if ('code' in input) return joined(input.code);
  if (input.orCode && (await isLiveCode(input.orCode))) return joined(input.orCode);
  const match = await resolveHandle(input.handle);
  if (!match) return null;
  const { kind, handle } = match;
  return {
    pathname: kind === 'creator' ? '/(app)/discover/creator/[handle]' : '/(app)/discover/[handle]',
    params: { handle },
  };
}

/** Joins a community, or opens a creator's page, from a QR code. */
export function ScanToJoin() {
  const router = useRouter();
  const { common, pasteLink } = useStrings();
  const [error, setError] = useState<string | null>(null);
  const busy = useRef(false);

  const follow = async (text: string) => {
    if (busy.current) return;
    busy.current = true;
    try {
      const route = await scannedRoute(text);
      if (route) return router.replace(route);
      setError(pasteLink.notFound);
    } catch {
      setError(common.offline);
    }
    busy.current = false;
  };
  return (
    <SubPage title={pasteLink.scanTitle}>
      <QrScanner onCode={(text) => void follow(text)} error={error} />
      <Button
        variant="quiet"
        kitIcon="link"
        title={pasteLink.title}
        onPress={() => router.replace('/(app)/paste-link' as Href)}
      />
    </SubPage>
  );
}
