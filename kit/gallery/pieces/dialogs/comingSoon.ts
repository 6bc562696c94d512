/*
 * Shows a one-button dialog for a feature that can't be used yet, with texts given directly or
 * chosen by kind.
 */
import { showDialog } from '@/core/overlays/dialogs';

export const comingSoon = ({
  title,
  message,
  okLabel,
}: {
  title: string;
  message: string;
  okLabel: string;
}) => showDialog({ title, message, buttons: [{ label: okLabel }] });

interface SoonTexts {
  liveTitle: string;
  liveBody: string;
  aiTitle: string;
  aiBody: string;
  ok: string;
}

/**
 * Only 'live' picks the live texts; any other kind, or none, gets the AI pair.
 */
export function featureSoon(texts: SoonTexts, kind?: string) {
  const [title, message] =
    kind === 'live' ? [texts.liveTitle, texts.liveBody] : [texts.aiTitle, texts.aiBody];
  comingSoon({ title, message, okLabel: texts.ok });
}
