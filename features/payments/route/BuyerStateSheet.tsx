import { byName } from '@/core/format/byName';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

import { INDIA_STATES, stateName } from './indiaStates';

interface BuyerStateSheetProps {
  open: boolean;
  selected: string | null;
  onPick: (code: string) => void;
  onClose: () => void;
}

export function BuyerStateSheet({ open, selected, onPick, onClose }: BuyerStateSheetProps) {
  const { c } = useTheme();
  const { buyerState: texts } = useStrings();
  const locale = useLocale();
  const states = INDIA_STATES.map(({ code }) => ({ code, name: stateName(code, locale) ?? code }));
  states.sort((a, b) => byName(a.name, b.name, locale));
  return (
    <Sheet open={open} canvas title={texts.title} subtitle={texts.why} onClose={onClose}>
      <Card kind="list" divided>
        {states.map(({ code, name }) => (
          <Row
            key={code}
            title={name}
            wrap
            sel={code === selected}
            right={code === selected ? <KitIcon name="check" size={18} color={c.primary} /> : undefined}
            onPress={() => onPick(code)}
          />
        ))}
      </Card>
    </Sheet>
  );
}
