/*
 * Explains in a sheet what AI is given to read, one row per use, with a privacy note below. The
 * rows for drafts, summary and check are fixed, while the one for clips follows the account's
 * feature switch. The caller holds the open state.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useAiFlags } from './useMyAi';

interface WhatAiReadsSheetProps {
  open: boolean;
  onClose: () => void;
}

export function WhatAiReadsSheet({ open, onClose }: WhatAiReadsSheetProps) {
  const { c } = useTheme();
  const words = useStrings().aiA0.reads;
  // False until the account's switches have arrived, so the clips row can appear a moment after
  // the others.
  const hasClips = useAiFlags().on('clips');
  // Built anew on every render, which is why the push below cannot pile up duplicate rows.
  const items: SheetListItem[] = [
    { key: 'drafts', icon: 'chat', tone: 'violet', label: words.drafts, meta: words.draftsMeta },
    { key: 'summary', icon: 'chart', tone: 'blue', label: words.summary, meta: words.summaryMeta },
    { key: 'check', icon: 'shield', tone: 'pink', label: words.check, meta: words.checkMeta },
  ];
  if (hasClips)
    items.push({ key: 'clips', icon: 'video', tone: 'green', label: words.clips, meta: words.clipsMeta });
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.title}
      subtitle={words.sub}
      footer={<Button title={words.gotIt} onPress={onClose} />}
    >
      <SheetList iconSize={22} items={items} />
      <Text style={[typeStyle('meta'), { color: c.meta, marginTop: 16 }]}>{words.privacy}</Text>
    </Sheet>
  );
}
