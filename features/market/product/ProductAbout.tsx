import type { MarketProduct } from '@/contract/market';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { RichDetails } from '@/kit/richText/RichDetails';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';

import { deliveryLine, digitalPromise } from '../kit/productWords';
import { factsOf } from './factLine';

/** What the seller says of a product. */
export function ProductAbout({ product: { description, details, facts } }: { product: MarketProduct }) {
  const texts = useStrings().modMarket.product;
  const lines = [factsOf(facts).join(' · '), facts.care && texts.care(facts.care)].filter(Boolean);
  if (!description && !details && lines.length === 0) return null;
  return (
    <Card style={{ gap: 8 }}>
      {description ? <Text>{description}</Text> : null}
      {details ? <RichDetails source={details} /> : null}
      {lines.length > 0 ? <Text variant="m">{lines.join('\n')}</Text> : null}
    </Card>
  );
}

interface HowYouGetProps {
  product: MarketProduct;
  creatorName?: string;
  /** It opens something in the app, which the page tells by itself. */
  unlocks: boolean;
}

export function HowYouGet({ product, creatorName, unlocks }: HowYouGetProps) {
  const strings = useStrings();
  const { howYouGet, product: texts } = strings.modMarket;
  const { kind, file, shipping, pricePaise } = product;
  if (kind === 'digital' && !file && unlocks) return null;
  const first =
    pricePaise > 0 ? { title: texts.steps.pay, meta: texts.steps.payLine } : { title: texts.steps.order };
  const steps =
    kind === 'physical'
      ? [
          first,
          { title: texts.steps.packs(firstName(creatorName)), meta: deliveryLine(strings, shipping) },
          { title: texts.steps.arrives, meta: texts.steps.arrivesLine },
        ]
      : [
          first,
          { title: texts.steps.yours, meta: digitalPromise(strings, file, creatorName, pricePaise === 0) },
        ];
  return (
    <>
      <SectionLabel parentGap={gap.block} text={howYouGet} />
      <Card>
        <StepLine steps={steps} flushEnd />
      </Card>
    </>
  );
}
