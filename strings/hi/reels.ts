import type { reels as en } from '../en/reels';
import type { HindiOf } from '../HindiOf';

export const reels: HindiOf<typeof en> = {
  tryWhy: (count) =>
    count
      ? `${count} सदस्यों ने यह पूछा। रील उन लोगों तक पहुँचती है जो अभी जुड़े नहीं हैं।`
      : 'रील उन लोगों तक पहुँचती है जो अभी जुड़े नहीं हैं।',
};
