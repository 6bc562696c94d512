import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { useDataPrefs } from '@/core/background/dataPrefs';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { cacheBytes, emptyCache } from '@/device/files/cacheFiles';
import { BuyerStateSheet } from '@/features/payments/route/BuyerStateSheet';
import { stateName } from '@/features/payments/route/indiaStates';
import { useBuyerState } from '@/features/payments/route/useBuyerState';
import { ManagePage } from '@/features/studio/ManagePage';
import { CreatorMenuSheet } from '@/features/studio/menu/CreatorMenuSheet';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { useFeedbackPref } from '@/kit/feedback';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { forgetCards } from '@/media/sharing/cards/fetchCard';
import { heldFiles } from '@/media/storage/holdFile';
import { formatBytes } from '@/media/uploads/formatBytes';

import { exportData } from '../account/exportData';
import { LanguageOptions } from '../profile/LanguageOptions';

const CACHE_KEY = ['growth', 'cacheSize'] as const;

/** A folder that cannot be measured counts as empty. */
const cacheSize = async () => cacheBytes() ?? 0;

const timeOf = (now: Date) => now.toLocaleTimeString('en-IN', { hour: '2-digit', minute: '2-digit' });

interface SwitchProps {
  title: string;
  meta: string;
  on: boolean;
  onChange: (on: boolean) => void;
}

const Switch = ({ title, meta, on, onChange }: SwitchProps) => (
  <Row
    title={title}
    meta={meta}
    wrap
    right={<Toggle value={on} accessibilityLabel={title} onValueChange={onChange} />}
  />
);

/** What the app keeps and loads on this device, among a creator's tools. */
export function AppSettings() {
  const { manageTab, shell, storage: words } = useStrings();
  const { run } = useRunCommunities();
  const [menuOpen, setMenuOpen] = useState(false);
  const locale = useLocale();
  const { prefs, set } = useDataPrefs();
  const feedback = useFeedbackPref();
  const buyer = useBuyerState();
  const { load } = buyer;
  useEffect(() => void load(), [load]);
  const [picking, setPicking] = useState(false);
  const size = useQuery({
    queryKey: CACHE_KEY,
    queryFn: cacheSize,
    staleTime: 0,
    meta: { persist: false },
  }).data;
  const clear = useOptimisticMutation({
    keys: [CACHE_KEY],
    apply: (client) => client.setQueryData(CACHE_KEY, 0),
    mutationFn: async () => {
      emptyCache(new Set(heldFiles()));
      forgetCards();
      return cacheSize();
    },
    reconcile: (client, left) => client.setQueryData(CACHE_KEY, left),
  });
  const copy = useMutation({
    mutationFn: () => exportData(timeOf),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <ManagePage
      purpose={words.appPurpose}
      right={
        run.length > 0 ? (
          <TopButton kitIcon="manage" label={manageTab.title} onPress={() => setMenuOpen(true)} />
        ) : null
      }
    >
      <CreatorMenuSheet open={menuOpen} onClose={() => setMenuOpen(false)} />
      <Card kind="list" divided>
        <Switch
          title={shell.language.saver}
          meta={shell.language.saverHelp}
          on={prefs.saver}
          onChange={(saver) => set({ ...prefs, saver })}
        />
        <Switch
          title={words.wifiOnly}
          meta={words.wifiOnlyMeta}
          on={prefs.wifiOnly}
          onChange={(wifiOnly) => set({ ...prefs, wifiOnly })}
        />
        <Switch title={words.feedback} meta={words.feedbackMeta} on={feedback.on} onChange={feedback.set} />
      </Card>
      <SectionLabel text={words.onDevice} />
      <Card kind="list" divided>
        <Row
          title={words.cache}
          meta={size === undefined ? words.cacheMeta : formatBytes(size)}
          right={
            <Button variant="mini" title={words.clear} disabled={!size} onPress={() => clear.mutate()} />
          }
        />
        <Row
          wrap
          title={words.copy}
          meta={copy.data ? words.copyDone(copy.data.size, copy.data.at) : words.copyMeta}
          right={
            <Button
              variant="mini"
              title={words.copyGet}
              loading={copy.isPending}
              onPress={() => copy.mutate()}
            />
          }
        />
        <Row
          title={words.state}
          meta={(buyer.state && stateName(buyer.state, locale)) || words.stateNone}
          chevron
          onPress={() => setPicking(true)}
        />
      </Card>
      <SectionLabel text={shell.language.title} />
      <LanguageOptions />
      <BuyerStateSheet
        open={picking}
        selected={buyer.state}
        onPick={(code) => {
          buyer.set(code);
          setPicking(false);
        }}
        onClose={() => setPicking(false)}
      />
    </ManagePage>
  );
}
