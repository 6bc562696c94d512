/*
 * Shows the address of the page and lets the person change it in place. The card and the form take
 * turns, and closing the form unmounts it, so unfinished typing is dropped. In the form the typed
 * text is turned into a handle, tested for its shape and then looked up; saving opens up only when
 * the answer for that handle is that it is free.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyProfile } from '@/contract/profile';
import { useErrorText } from '@/core/api/useErrorText';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { HANDLE_RE, shownUrl } from '@/shell/menu/linkPage';

import { useClaimHandle, useHandleAvailability } from './useHandle';
import { YourLinksCard } from './YourLinksCard';

/** The address of the page: a suggested one to take, the one it has, or one that the person types. */
export function PageAddress({ profile }: { profile: MyProfile }) {
  const { linkPage } = useStrings();
  const [isTyping, setTyping] = useState(false);
  return (
    <View>
      <SectionLabel first text={linkPage.address} />
      {isTyping ? (
        <HandleForm saved={profile.handle} onClose={() => setTyping(false)} />
      ) : (
        <View style={styles.stack}>
          <YourLinksCard communities={[]} />
          <View style={styles.change}>
            <Button
              variant="mini"
              miniTone="w"
              title={profile.handle ? linkPage.changeAddress : linkPage.chooseAddress}
              onPress={() => setTyping(true)}
            />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * A page without a handle comes in as undefined and starts with an empty field.
 */
function HandleForm({ saved = '', onClose }: { saved?: string; onClose: () => void }) {
  const { c } = useTheme();
  const explain = useErrorText();
  const { linkPage } = useStrings();
  // The field keeps what was typed: some keyboards repeat letters when it is changed under them.
  const [typed, setTyped] = useState(saved);
  const handle = typed.toLowerCase().replace(/[\s@]/g, '');
  // A wrong shape is reported only when something is left after cleaning, so an emptied field
  // shows the hint and no error.
  const fits = HANDLE_RE.test(handle);
  // The address that the page already has is not new: it gets no verdict, and the save button
  // stays off.
  const isNew = fits && handle !== saved;
  const check = useHandleAvailability(handle, isNew);
  // Saving sends the cleaned handle, not the typed text. The form closes only on success; after a
  // failure it stays open with the text and the reason.
  const claim = useClaimHandle();
  // An answer counts only when no request is running, so one that is just being asked for again is
  // not shown as settled.
  const isKnown = isNew && check.data !== undefined && !check.isFetching;
  // Falsy both for a taken address and for one not yet looked up. The button is off in either
  // case, while the status line uses `isKnown` to tell them apart.
  const isFree = isKnown && check.data;
  const status = isKnown ? (isFree ? linkPage.addressFree : linkPage.addressTaken) : '';
  return (
    <Card>
      <TextField
        autoFocus
        label={linkPage.address}
        leading={<Text style={{ color: c.ink3 }}>{`${shownUrl(WEB_URL)}/`}</Text>}
        value={typed}
        onChangeText={setTyped}
        maxLength={30}
        autoCapitalize="none"
        autoCorrect={false}
        error={handle && !fits ? linkPage.addressHint : null}
        hint={linkPage.addressHint}
      />
      {status ? (
        <Text role="status" style={[styles.status, { color: isFree ? c.mint.ink : c.danger }]}>
          {status}
        </Text>
      ) : null}
      {claim.error ? (
        <Text role="alert" variant="caption" tone="danger">
          {explain(claim.error)}
        </Text>
      ) : null}
      <ButtonRow>
        <Button small variant="secondary" title={linkPage.keepAddress} onPress={onClose} />
        <Button
          small
          title={linkPage.saveAddress}
          disabled={!isFree}
          loading={claim.isPending}
          onPress={() => claim.mutate(handle, { onSuccess: onClose })}
        />
      </ButtonRow>
    </Card>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  change: { alignItems: 'flex-start' },
  status: { fontFamily: font.rn.bold, fontSize: 14, lineHeight: 20 },
});
