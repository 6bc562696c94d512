import { useState } from 'react';

import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';

import { AcceptDialog } from './AcceptDialog';
import { ChangesSheet } from './ChangesSheet';
import { usePageToast } from './PageToastHost';
import { PaySheet } from './PaySheet';
import { RateSheet } from './RateSheet';
import { ReportSheet } from './ReportSheet';
import type { RequestPageProps } from './RequestPageProps';

type SheetName = 'pay' | 'changes' | 'rate' | 'report' | 'accept';

/** The windows of a member's request, of which one is open at a time. They keep what was typed. */
export function useMemberSheets({ request: r, step }: Pick<RequestPageProps, 'request' | 'step'>) {
  const words = useStrings().work.memberPage;
  const showToast = usePageToast();
  const [sheet, setSheet] = useState<SheetName | null>(null);
  const [stars, setStars] = useState(0);
  const [failed, setFailed] = useState(false);
  const first = firstName(r.creator.displayName);
  const { act, busy } = step;
  const error = failed ? step.error : null;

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
    } else setFailed(true);
    return isDone;
  };

  const shared = { r, first, busy, error, onClose: () => open(null) };
  const quoteId = r.quote?.id ?? '';
  const sheets = (
    <>
      <PaySheet
        {...shared}
        open={sheet === 'pay'}
        payLabel={step.payLabel}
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
      {sheet === 'accept' ? <AcceptDialog {...shared} onAccept={() => void run(act('accept'))} /> : null}
    </>
  );
  /** Of what was pressed on the page itself, or in a dialog, which has no room for it. */
  const pageError = sheet === null || sheet === 'accept' ? error : null;
  return { first, open, run, sheets, pageError };
}
