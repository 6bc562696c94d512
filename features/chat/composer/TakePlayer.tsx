import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';
import { useVoice } from '@/media/show/useVoice';

/** Plays a recording before it is sent. */
export function TakePlayer({ uri }: { uri: string }) {
  const { c } = useTheme();
  const { play, pause } = useStrings().chatMedia;
  const { isPlaying, toggle } = useVoice(uri, uri);
  return (
    <Press
      role="button"
      aria-label={isPlaying ? pause : play}
      hitSlop={6}
      onPress={toggle}
      style={{
        width: 34,
        height: 34,
        borderRadius: 17,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: c.primary,
      }}
    >
      <KitIcon name={isPlaying ? 'pause' : 'playfill'} size="s" color="#FFFFFF" />
    </Press>
  );
}
