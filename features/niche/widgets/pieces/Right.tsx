import { useEffect, useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import type { WidgetNote } from '../WidgetItem';
import { widgetStyles } from './widgetStyles';

const DAY_MS = 86_400_000;

function clockOf(ms: number) {
  const seconds = Math.floor(ms / 1000);
  return [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}

/** The note at the end of a card's head. */
export function Right({ text, tone, until }: WidgetNote) {
  const { c, isDark } = useTheme();
  const { endsIn } = useStrings().niche.widget;
  const [now, setNow] = useState(platformTime);
  const left = until ? Date.parse(until) - now : 0;
  const counts = left > 0 && left < DAY_MS;
  useEffect(() => {
    if (!counts) return;
    const timer = setInterval(() => setNow(platformTime()), 1000);
    return () => clearInterval(timer);
  }, [counts]);

  const color = { meta: c.meta, red: c.red.ink, mint: c.mint.ink, hot: isDark ? '#FB923C' : '#C2410C' }[tone];
  return (
    <Text
      numberOfLines={1}
      style={[
        widgetStyles.sub,
        { color, fontVariant: ['tabular-nums'] },
        tone !== 'meta' && { fontFamily: font.rn.bold },
      ]}
    >
      {counts ? endsIn(clockOf(left)) : text}
    </Text>
  );
}
