/*
 * A sheet in which a deal gets a new price or is ended. The field shows the current price until
 * something is typed, and the typed text is parsed on each render to decide whether the update
 * button works. Both ways out, saving and ending, go through the same step that forgets the typed
 * text and closes the sheet.
 */
import { useState } from 'react';

import type { AlertPost } from '@/contract/alertPosts';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

import { parsePricePaise } from '../alertFields';
import type { AlertActionSet } from '../useAlertActions';

interface DealMenuProps {
  alert: AlertPost;
  act: AlertActionSet;
  open: boolean;
  onClose: () => void;
}

/** The creator gives a deal a new price, or ends it. */
export function DealMenu({ alert, act, open, onClose }: DealMenuProps) {
  const { c } = useTheme();
  const { alertPosts, nicheA } = useStrings();
  const words = nicheA.alertForm;
  const { deal, publishedAt, groupName = '', priceAlerts } = alert;
  // Until another one is typed, the price is that of the newest answer.
  const [typed, setTyped] = useState<string | null>(null);
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!deal) return null;
  // Only null falls back to the deal's price. A field that was cleared holds an empty string and
  // stays empty, instead of filling itself again while the user types.
  const text = typed ?? rupees(deal.pricePaise);
  // Undefined means the text is no usable price. The button is disabled then, and also when the
  // price equals the current one, so an unchanged price is not sent.
  const price = parsePricePaise(text);
  // Forgetting the text makes the next opening start from the deal's price at that time. After an
  // update this runs on success only, so a failed one leaves the sheet open with the typed price.
  const leave = () => {
    setTyped(null);
    onClose();
  };
  // The sheet is dismissed before the confirmation is asked for. Nothing has ended at this point:
  // the deal is closed only if the user confirms.
  const close = () => {
    leave();
    act.confirmClose();
  };
  return (
    <Sheet
      open={open}
      closeButton={false}
      title={words.yourDeal}
      subtitle={words.postedIn(shortDate(publishedAt), groupName)}
      onClose={leave}
    >
      <Stack style={{ paddingBottom: 16 }}>
        <FormCard>
          <FormRow focus label={words.newPrice} hint={words.priceDropHelp(priceAlerts)}>
            <RowInput
              aria-label={words.newPrice}
              keyboardType="decimal-pad"
              value={text}
              onChangeText={setTyped}
              maxLength={14}
            />
          </FormRow>
        </FormCard>
        <Button
          title={alertPosts.updatePrice}
          disabled={price === undefined || price === deal.pricePaise}
          loading={act.price.isPending}
          onPress={() => price !== undefined && act.price.mutate(price, { onSuccess: leave })}
        />
        <Card kind="list">
          <Row
            danger
            leading={<KitIcon name="x" size={18} color={c.danger} />}
            title={alertPosts.closeNow}
            meta={words.closeShows}
            onPress={close}
          />
        </Card>
      </Stack>
    </Sheet>
  );
}
