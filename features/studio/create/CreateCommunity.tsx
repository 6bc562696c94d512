import { useState } from 'react';
import { View } from 'react-native';

import { AuthPage } from '@/auth/page/AuthPage';
import { useRequirePhone } from '@/auth/phone/usePhoneGate';
import type { NicheKey } from '@/contract/niche';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { WEB_URL } from '@/core/api/webUrl';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { TextField } from '@/kit/fields/TextField';
import { nicheInfo } from '@/kit/theme/niches';
import { TopicTiles } from '@/kit/choices/TopicTiles';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { handleFrom, isHandle } from './handleFrom';
import { useCreateCommunity } from './useCreateCommunity';

const host = new URL(WEB_URL).host;

/** A name, an address and a topic: everything else about a community can follow. */
export function CreateCommunity() {
  const texts = useStrings().createCommunity;
  const language = useLocale();
  const explain = useErrorText();
  const mayCreate = useRequirePhone('creator', '/(app)/create-community');
  const [name, setName] = useState('');
  const [typed, setTyped] = useState<string | null>(null);
  const [niche, setNiche] = useState<NicheKey | null>(null);
  const { mutate, reset, isPending, error } = useCreateCommunity();
  if (!mayCreate) return null;

  const handle = typed ?? handleFrom(name);
  const isTaken = error instanceof ApiError && error.code === 'community.handle_taken';
  const isReady = name.trim().length > 1 && isHandle(handle) && niche !== null;
  const create = () => {
    if (!niche) return;
    const starterKit = { language, skipGroups: [], groupPrices: [] as [] };
    mutate({ name: name.trim(), handle, niche, theme: nicheInfo(niche).hue, starterKit });
  };
  return (
    <AuthPage
      language={false}
      sticky
      plainTop
      panel={null}
      title={texts.title}
      titleAccent={texts.accent}
      subtitle={texts.purpose}
      actions={
        <>
          {error && !isTaken ? <Note kitIcon="info" tone="red" text={explain(error)} /> : null}
          <Button
            tall
            title={texts.create}
            disabled={!isReady}
            hint={texts.needs}
            loading={isPending}
            onPress={create}
          />
          <Button variant="quiet" title={texts.later} onPress={() => goToTab(PLACE_HREF.index)} />
        </>
      }
    >
      <TextField
        label={texts.name}
        placeholder={texts.namePlaceholder}
        value={name}
        maxLength={60}
        onChangeText={setName}
      />
      <TextField
        label={texts.handle}
        leading={<Text tone="meta">{`${host}/`}</Text>}
        value={handle}
        maxLength={30}
        autoCapitalize="none"
        autoCorrect={false}
        error={isTaken ? texts.handleTaken : null}
        hint={texts.handleHint}
        onChangeText={(text) => {
          setTyped(handleFrom(text));
          if (isTaken) reset();
        }}
      />
      <View>
        <SectionLabel first text={texts.topic} />
        <TopicTiles single picked={niche ? [niche] : []} onToggle={setNiche} />
      </View>
    </AuthPage>
  );
}
