import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { sendKeptCheckins } from './waitingCheckins';

/** The phone may have ended the app before there was a network again. */
export function KeptCheckins() {
  const client = useQueryClient();
  useEffect(() => void sendKeptCheckins(client).catch(() => undefined), [client]);
  return null;
}
