import { useRouter } from 'expo-router';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { toHref } from '@/shell/toHref';

import { DownloadAllButton } from './DownloadAllButton';
import { openTracking } from './openTracking';
import type { RequestPageProps } from './RequestPageProps';
import { againPath, type DoneKind, downloadsAtOnce, memberMay } from './requestRules';
import type { useMemberSheets } from './useMemberSheets';

interface DoneBarProps extends RequestPageProps {
  kind: DoneKind;
  sheets: Pick<ReturnType<typeof useMemberSheets>, 'first' | 'open'>;
}

/** The buttons of finished work. */
export function DoneBar({ communityId, request: r, step, kind, sheets }: DoneBarProps) {
  const router = useRouter();
  const { done, page, memberPage } = useStrings().work;
  const { can, shipment } = r;
  const { first, open } = sheets;
  const isMember = useMine(communityId) !== undefined;

  if (kind === 'files')
    return (
      <ButtonRow>
        <Button
          variant="secondary"
          title={done.askChangeBar}
          whyNot={!memberMay(r).hasChangesLeft && memberPage.noChangesLeft}
          onPress={() => open('changes')}
        />
        {can.accept || can.payBalance ? (
          <Button
            title={done.acceptUnlockBar}
            loading={step.busy}
            onPress={() => open(can.accept ? 'accept' : 'pay')}
          />
        ) : null}
      </ButtonRow>
    );

  if (kind === 'shipped') {
    const link = shipment?.trackingUrl;
    return (
      <ButtonRow>
        {link ? (
          <Button
            variant="secondary"
            kitIcon="link"
            title={shipment.courier}
            onPress={() => void openTracking(link)}
          />
        ) : null}
        {can.accept ? (
          <Button title={done.itArrived} loading={step.busy} onPress={() => open('accept')} />
        ) : null}
      </ButtonRow>
    );
  }

  const again = () => router.push(toHref(againPath(communityId, r)));
  return (
    <ButtonRow>
      {r.acceptedBy === 'auto' && downloadsAtOnce(r) ? (
        <DownloadAllButton r={r} />
      ) : isMember ? (
        <Button variant="secondary" title={done.orderAgain} onPress={again} />
      ) : null}
      {can.rate ? <Button title={page.rate(first)} onPress={() => open('rate')} /> : null}
    </ButtonRow>
  );
}
