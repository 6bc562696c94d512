import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { PackPrompts } from '@/contract/productWrites';
import { useStrings } from '@/core/locale/useStrings';
import { marketKey, packPromptsQuery } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { useOpened } from '@/core/writes/useOpened';
import { productHref } from '@/features/market/marketHrefs';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ListRow } from '@/kit/rows/ListRow';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { type PromptLine, savePrompts } from './packPrompts';

interface PackProps {
  communityId: string;
  productId: string;
}

export function ProductPrompts({ communityId, productId }: PackProps) {
  const title = useStrings().market.promptsAndVersions;
  const { data, error, refetch } = useOpened(packPromptsQuery(communityId, productId));
  return data ? (
    <PromptsForm communityId={communityId} productId={productId} read={data} />
  ) : (
    <ManagePageLoading title={title} communityId={communityId} error={error} onRetry={() => void refetch()} />
  );
}

const emptyLine = (key: number): PromptLine => ({ key, title: '', text: '' });

function PromptsForm({
  communityId,
  productId,
  read: { prompts, versions },
}: PackProps & { read: PackPrompts }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { packPrompts: words, market, forms } = useStrings();
  const [opened, setOpened] = useState(prompts);
  const [lines, setLines] = useState(() =>
    prompts.length > 0
      ? prompts.map(({ title, text }, key) => ({ key, title: title ?? '', text }))
      : [emptyLine(0)],
  );
  const [note, setNote] = useState('');
  const guard = useLeaveGuard([lines, note]);
  useKeptForm(`prompts.${productId}`, { lines, note, opened }, (kept) => {
    setLines(kept.lines);
    setNote(kept.note);
    setOpened(kept.opened);
  });
  const leave = () => goBack(router, productHref(communityId, productId));
  const change = (key: number, typed: Partial<PromptLine>) =>
    setLines((all) => all.map((line) => (line.key === key ? { ...line, ...typed } : line)));
  const save = useMutation({
    networkMode: 'always',
    mutationFn: () => savePrompts(communityId, productId, { opened, lines, note }),
    onSuccess: (saved) => {
      void client.invalidateQueries({ queryKey: marketKey(communityId) });
      showToast(words.saved(saved.versions.length), { icon: 'check', tone: 'done' });
      guard.release();
      leave();
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  return (
    <ManagePage
      title={market.promptsAndVersions}
      communityId={communityId}
      purpose={words.purpose}
      onBack={leave}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            disabled={!guard.dirty}
            loading={save.isPending}
            onPress={() => save.mutate()}
          />
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        {lines.map(({ key, title, text }, at) => (
          <FormCard key={key}>
            <FormRow
              label={words.prompt(at + 1)}
              labelAction={
                <FieldAction
                  icon={null}
                  title={words.remove}
                  onPress={() => setLines(lines.filter((line) => line.key !== key))}
                />
              }
            >
              <FieldInput
                multiline
                grow
                maxLength={4000}
                value={text}
                onChangeText={(typed) => change(key, { text: typed })}
              />
            </FormRow>
            <FormRow label={words.name} optional>
              <FieldInput
                maxLength={80}
                value={title}
                onChangeText={(typed) => change(key, { title: typed })}
              />
            </FormRow>
          </FormCard>
        ))}
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.add}
          onPress={() => setLines([...lines, emptyLine((lines.at(-1)?.key ?? 0) + 1)])}
        />
        <FormCard>
          <FormRow label={words.note} optional>
            <FieldInput maxLength={200} value={note} onChangeText={setNote} />
          </FormRow>
        </FormCard>
        {versions.length > 0 ? (
          <Card kind="list">
            {versions.map((version) => (
              <ListRow
                key={version.number}
                icon="clock"
                last={version.number === 1}
                title={words.version(version.number, version.count)}
                subtitle={version.note}
              />
            ))}
          </Card>
        ) : null}
      </View>
    </ManagePage>
  );
}
