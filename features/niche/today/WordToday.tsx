import { useStrings } from '@/core/locale/useStrings';

import { useWidgetItem } from '../widgets/useWidgetItem';
import { CommLang01Card2 as WordCard } from './CommLang01';

interface WordTodayProps {
  communityId: string;
  logoUri?: string | null;
}

export function WordToday({ communityId, logoUri }: WordTodayProps) {
  const { nicheB } = useStrings();
  const { item } = useWidgetItem(communityId, 'word_of_day');
  if (!item) return null;

  const off = { disabled: !item.go };
  const go = () => item.go?.();
  return (
    <WordCard
      imageLangLogo2={logoUri}
      span={nicheB.today.wordKick}
      wordText={item.title}
      meaningText={item.sub ?? ''}
      onHearIt={go}
      onUseItInASentence={go}
      buttons={{ onHearIt: off, onUseItInASentence: off }}
    />
  );
}
