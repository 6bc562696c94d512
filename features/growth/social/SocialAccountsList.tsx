import type { SocialAccount } from '@/contract/creator';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';

import { NetworkMark } from './NetworkMark';
import { accountLine, NETWORKS } from './networks';
import { useLinking } from './useLinking';

interface SocialAccountsListProps {
  communityId: string;
  accounts: readonly SocialAccount[];
}

/** Each network, and the account that is linked there. */
export function SocialAccountsList({ communityId, accounts }: SocialAccountsListProps) {
  const { socialPosts: words, links, common } = useStrings();
  const { connect, disconnect } = useLinking(communityId);
  const names = new Map(Object.entries(links.channelNames));
  return (
    <Card kind="list" divided>
      {NETWORKS.map(({ provider }) => {
        const account = accounts.find((each) => each.provider === provider);
        const name = names.get(provider) ?? provider;
        const isConnected = account?.status === 'connected';
        const act = isConnected
          ? words.disconnect
          : account?.status === 'pending'
            ? words.finish
            : words.connect;
        const press = () => {
          if (!account || !isConnected) return connect.mutate(provider);
          showDialog({
            title: name,
            message: words.disconnectBody,
            buttons: [
              { label: words.disconnect, kind: 'danger', onPress: () => disconnect.mutate(account.id) },
              { label: common.cancel, kind: 'quiet' },
            ],
          });
        };
        return (
          <Row
            key={provider}
            wrap
            leading={<NetworkMark provider={provider} />}
            title={name}
            meta={accountLine(account, words)}
            right={
              <Button
                variant="mini"
                miniTone={isConnected ? 'd' : undefined}
                title={act}
                aria-label={`${act}: ${name}`}
                loading={connect.isPending && connect.variables === provider}
                onPress={press}
              />
            }
          />
        );
      })}
    </Card>
  );
}
