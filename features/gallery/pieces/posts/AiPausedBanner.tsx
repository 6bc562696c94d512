import { useStrings } from '@/core/locale/useStrings';
import { Banner } from '@/kit/cards/Banner';
import { useTheme } from '@/kit/theme/useTheme';

export function AiPausedBanner({ text }: { text?: string }) {
  const { c } = useTheme();
  const { pausedDrafts } = useStrings().aiA0.states;
  return <Banner icon="alert" iconColor={c.red.ink} text={text ?? pausedDrafts} />;
}
