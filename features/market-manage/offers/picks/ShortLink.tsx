/*
 * Shows a pick's short link with a button to share it and one to copy it. The address is displayed
 * without its scheme, while both buttons pass on the full one. A failure of either ends in the
 * same toast.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { copyShareLink } from '@/media/sharing/copyShare';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/**
 * How long the copy button shows its check mark, in milliseconds.
 */
const COPIED_MS = 1600;

export function ShortLink({ url, title }: { url: string; title: string }) {
  const { market: words, myPicks } = useStrings();
  const [copied, setCopied] = useState(false);
  // Puts the button back after the pause, and clears the timer if the card goes away first. A
  // second copy within that time does not extend it: copied is already true, so the effect does
  // not run again.
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);
  const failed = () => showToast(myPicks.linkFailed, { icon: 'alert', tone: 'failed' });
  return (
    <Card style={{ gap: 8 }}>
      <Text variant="overline" tone="muted">
        {words.shortLink}
      </Text>
      <Text selectable numberOfLines={1}>
        {url.replace(/^https?:\/\//, '')}
      </Text>
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <Button
          small
          full={false}
          icon="share-2"
          title={words.shareLink}
          onPress={() => void shareOrCopy({ message: `${title} ${url}`, url, title }).catch(failed)}
        />
        <Button
          small
          full={false}
          variant="secondary"
          icon={copied ? 'check' : 'copy'}
          title={copied ? words.copied : words.copyLink}
          onPress={() => void copyShareLink(url).then(() => setCopied(true), failed)}
        />
      </View>
    </Card>
  );
}
