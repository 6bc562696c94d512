/*
 * Draws one row of the integrations page, choosing by the row's type between a plain status, a
 * sharing switch, the courier and an app that can be connected. The rows change nothing by
 * themselves: they call the mutations handed in as `acts`, and signing in to the courier is passed
 * up to the parent. Turning a share on and disconnecting go through a confirm dialog, while
 * turning a share off and connecting start at once.
 */
import { StyleSheet, View } from 'react-native';

import type { BuyerDataShare, IntegrationApp } from '@/contract/administration';
import type { ShiprocketConnection } from '@/contract/marketOrders';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { openOutside } from '@/device/links/openOutside';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { appMeta, type IntegrationRow, markOf } from './integrationRows';
import type { useConnections } from './useConnections';

export function GreyMark({ icon }: { icon: KitIconName }) {
  const { c } = useTheme();
  return (
    <View style={[styles.mark, { backgroundColor: c.inset }]}>
      <KitIcon name={icon} size={20} color={c.ink2} />
    </View>
  );
}

interface ConnectionRowProps {
  row: IntegrationRow;
  apps: readonly IntegrationApp[];
  /**
   * Undefined until the courier's state is known; its connect button is disabled for that time.
   */
  courier?: ShiprocketConnection;
  /**
   * One set of mutations for all rows, so their pending state is shared as well.
   */
  acts: ReturnType<typeof useConnections>;
  /** Asks for the courier's account. */
  onCourier: () => void;
}

/** One app, with what can be done about it. */
export function ConnectionRow({ row, apps, courier, acts, onCourier }: ConnectionRowProps) {
  const { polishL } = useStrings();
  switch (row.type) {
    // These two types have nothing to press and differ only in their tag.
    case 'always':
    case 'soon':
      return (
        <Row
          wrap
          leading={<GreyMark icon={markOf(row.key)} />}
          title={row.name}
          meta={row.line}
          right={
            row.type === 'always' ? (
              <Tag tone="mint" label={polishL.on} />
            ) : (
              <Tag tone="track" label={polishL.comingSoon} />
            )
          }
        />
      );
    case 'share':
      return <ShareRow share={row.share} onChange={acts.share.mutate} />;
    case 'shiprocket':
      return <CourierRow courier={courier} acts={acts} onSignIn={onCourier} />;
    // Only rows that carry an `app` are left here, so a new row type without one fails to compile
    // until it gets a case of its own.
    default:
      return <AppRow app={row.app} apps={apps} acts={acts} />;
  }
}

function ShareRow({
  share: { app, on },
  onChange,
}: {
  share: BuyerDataShare;
  onChange: (change: Pick<BuyerDataShare, 'app' | 'on'>) => void;
}) {
  const { integrations: words, common } = useStrings();
  // A share that has no words yet still gets a row: its id stands in for the name, the line below
  // is empty, and the dialog's text is built from the name.
  const { name = app, shares = '', body } = words.buyerApps[app] ?? {};
  const turn = (next: boolean) => {
    // Turning off takes effect without a question. Only turning on asks first, since it lets the
    // app have buyers' data.
    if (!next) return onChange({ app, on: false });
    // The switch is given `on` from the share, not a state of this row, so after a cancel there is
    // nothing to set back.
    confirmAction({
      title: words.buyerOnTitle(name),
      message: body ?? words.buyerOnBody(name),
      confirmLabel: words.buyerOnConfirm,
      cancelLabel: common.cancel,
      onConfirm: () => onChange({ app, on: true }),
    });
  };
  return (
    <Row
      wrap
      leading={<GreyMark icon={markOf(app)} />}
      title={app === 'google_sheets_names' ? words.sheetNames : name}
      meta={shares}
      right={<Toggle value={on} accessibilityLabel={shares || app} onValueChange={turn} />}
    />
  );
}

interface DisconnectProps {
  name: string;
  body: string;
  loading: boolean;
  onDisconnect: () => void;
}

/**
 * The press only opens the dialog; `onDisconnect` runs when that is confirmed. The spoken label
 * includes the name, because several rows may show the same button title.
 */
function Disconnect({ name, body, loading, onDisconnect }: DisconnectProps) {
  const { integrations: words, common } = useStrings();
  return (
    <Button
      variant="mini"
      miniTone="d"
      title={words.disconnect}
      accessibilityLabel={`${words.disconnect}, ${name}`}
      loading={loading}
      onPress={() =>
        confirmAction({
          title: words.disconnectApp(name),
          message: body,
          confirmLabel: words.disconnect,
          cancelLabel: common.cancel,
          onConfirm: onDisconnect,
        })
      }
    />
  );
}

function CourierRow({
  courier,
  acts,
  onSignIn,
}: {
  courier?: ShiprocketConnection;
  acts: ConnectionRowProps['acts'];
  onSignIn: () => void;
}) {
  const words = useStrings().integrations;
  const { shiprocket } = words;
  const name = words.buyerApps.shiprocket?.name ?? 'Shiprocket';
  // The empty object covers a courier that is not loaded: `status` is then undefined, which leads
  // to the general line and a disabled button.
  const { status, accountLabel = '', pickupLocation = '', connectedAt } = courier ?? {};
  // Three cases: a connected courier shows account, pickup place and date, one with an error says
  // that it is signed out, and everything else, loading included, gets the general line.
  const line =
    status === 'connected'
      ? shiprocket.connectedLine(accountLabel, pickupLocation, connectedAt ? shortDate(connectedAt) : '')
      : status === 'error'
        ? words.signedOut
        : shiprocket.line;
  // There is one courier, so `isPending` alone tells that this row is busy, unlike in `AppRow`.
  const { isPending, mutate } = acts.leaveCourier;
  // After an error only the title of the button differs; it still calls `onSignIn`.
  const signIn = status === 'error' ? shiprocket.submit : words.connect;
  return (
    <Row
      wrap
      leading={<GreyMark icon={markOf('shiprocket')} />}
      title={name}
      meta={line}
      right={
        status === 'connected' ? (
          <Disconnect
            name="Shiprocket"
            body={shiprocket.disconnectBody}
            loading={isPending}
            onDisconnect={mutate}
          />
        ) : (
          <Button
            variant="mini"
            miniTone="p"
            title={signIn}
            accessibilityLabel={`${signIn}, ${name}`}
            disabled={!courier}
            onPress={onSignIn}
          />
        )
      }
    />
  );
}

function AppRow({ app, apps, acts }: Pick<ConnectionRowProps, 'apps' | 'acts'> & { app: IntegrationApp }) {
  const words = useStrings().integrations;
  const { kind, status, sheetUrl } = app;
  // An app kind without words shows its raw kind as the name.
  const name = words.apps[kind]?.name ?? kind;
  // Each of these mutations serves every app row, so `isPending` alone would set all their buttons
  // loading. `variables` holds the kind it was last called with: while `google_sheets` is syncing,
  // only the row of that kind matches. If a second app is started before the first is done, the
  // loading mark moves to the second.
  const { connect, disconnect, sync } = acts;
  // Only a connected sheet has buttons below its line, which makes the row taller; that is why it
  // is aligned to the top.
  const isSheet = kind === 'google_sheets' && status === 'connected';
  const line = appMeta(app, apps, words);
  return (
    <Row
      wrap
      topAligned={isSheet}
      leading={<GreyMark icon={markOf(kind)} />}
      title={name}
      meta={
        isSheet ? (
          <View style={{ gap: 8 }}>
            <Text variant="rowSub" tone="meta">
              {line}
            </Text>
            <View style={styles.buttons}>
              {sheetUrl ? (
                <Button
                  variant="mini"
                  miniTone="p"
                  icon="external-link"
                  title={words.openSheet}
                  onPress={() => void openOutside(sheetUrl)}
                />
              ) : null}
              <Button
                variant="mini"
                miniTone="soft"
                icon="refresh-cw"
                title={words.syncNow}
                loading={sync.isPending && sync.variables === kind}
                onPress={() => sync.mutate(kind)}
              />
            </View>
          </View>
        ) : (
          line
        )
      }
      right={
        status === 'connected' ? (
          <Disconnect
            name={name}
            body={words.disconnectAppBody}
            loading={disconnect.isPending && disconnect.variables === kind}
            onDisconnect={() => disconnect.mutate(kind)}
          />
        ) : (
          <Button
            variant="mini"
            miniTone="p"
            title={words.connect}
            accessibilityLabel={`${words.connect}, ${name}`}
            loading={connect.isPending && connect.variables === kind}
            onPress={() => connect.mutate(kind)}
          />
        )
      }
    />
  );
}

/**
 * The radius of the mark is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  mark: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
