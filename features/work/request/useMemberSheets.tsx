import { useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { AddressSheet } from '@/features/market/checkout/AddressSheet';

import { AcceptDialog } from './AcceptDialog';
import { ChangesSheet } from './ChangesSheet';
import { CorrectSheet } from './CorrectSheet';
import { usePageToast } from './PageToastHost';
import { PaySheet } from './PaySheet';
import { RateSheet } from './RateSheet';
import { ReportSheet } from './ReportSheet';
import type { RequestPageProps } from './RequestPageProps';

type SheetName = 'pay' | 'changes' | 'rate' | 'report' | 'accept' | 'address' | 'correct';

/** The windows of a member's request, of which one is open at a time. They keep what was typed. */
export function useMemberSheets({ request: r, step }: Pick<RequestPageProps, 'request' | 'step'>) {
  const { work, addressForm } = useStrings();
  const words = work.memberPage;
  const showToast = usePageToast();
  const [sheet, setSheet] = useState<SheetName | null>(null);
  const [stars, setStars] = useState(0);
  const [wasPaying, setWasPaying] = useState(false);
  const [failed, setFailed] = useState(false);
  const first = firstName(r.creator.displayName);
  const { act, busy } = step;
  const error = failed ? step.error : null;

  // Paid back, called off or priced anew meanwhile: there is nothing to pay any more.
  if (sheet === 'pay' && !r.can.approve && !r.can.payBalance) setSheet(null);

  const open = (name: SheetName | null, picked = 0) => {
    setFailed(false);
    setStars(picked);
    setSheet(name);
    // The price may have changed since the page was opened.
    if (name === 'pay') void step.read.refetch();
  };
  const run = async (taken: Promise<boolean>, said?: string) => {
    setFailed(false);
    const isDone = await taken;
    if (isDone) {
      setSheet(null);
      if (said) showToast(said);
    } else {
      setFailed(true);
      // A dialog has no room for the reason: it stands on the page.
      setSheet((now) => (now === 'accept' ? null : now));
    }
    return isDone;
  };

  /** Back to the payment in which the wrong address was seen. */
  const leaveAddress = () => {
    open(wasPaying ? 'pay' : null);
    setWasPaying(false);
  };

  const shared = { r, first, busy, error, onClose: () => open(null) };
  const quoteId = r.quote?.id ?? '';
  const sheets = (
    <>
      <PaySheet
        {...shared}
        open={sheet === 'pay'}
        payLabel={step.payLabel}
        onChangeAddress={() => {
          setWasPaying(true);
          open('address');
        }}
        onPay={(shippingAddress) =>
          void run(
            r.can.approve
              ? act('approve', { quoteId, ...(shippingAddress && { shippingAddress }) })
              : act('pay-balance'),
          )
        }
      />
      <ChangesSheet
        key={r.status}
        {...shared}
        open={sheet === 'changes'}
        onSend={(text, pricePaise) =>
          run(
            r.status === 'quoted'
              ? act('changes', { text, ...(pricePaise && { pricePaise }) })
              : act('revision', { text }),
            words.sentToast,
          )
        }
      />
      <RateSheet
        {...shared}
        open={sheet === 'rate'}
        initial={stars}
        onPost={(rating, note) => void run(act('rate', { rating, ...(note && { note }) }), words.thanks)}
      />
      <ReportSheet
        {...shared}
        open={sheet === 'report'}
        onSend={(text, fileIds) => run(act('dispute', { text, fileIds }), words.sentToast)}
      />
      {sheet === 'address' ? (
        <AddressSheet
          {...shared}
          address={r.shippingAddress}
          onClose={leaveAddress}
          onSave={async (shippingAddress) => {
            const isSaved = await run(act('address', { shippingAddress }), addressForm.saved);
            if (isSaved) leaveAddress();
            return isSaved;
          }}
        />
      ) : null}
      <CorrectSheet
        {...shared}
        open={sheet === 'correct'}
        onSend={(text) => run(act('correct', { text }), words.sentToast)}
      />
      {sheet === 'accept' ? <AcceptDialog {...shared} onAccept={() => void run(act('accept'))} /> : null}
    </>
  );
  /** Of what was pressed on the page itself, or in a dialog. */
  const pageError = sheet === null ? error : null;
  return { first, open, run, sheets, pageError };
}
