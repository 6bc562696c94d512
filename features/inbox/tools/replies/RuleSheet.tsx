import { useState } from 'react';

import type { AutoReplyRule } from '@/contract/autoReplies';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import { commaList } from '../commaList';
import { isComplete, lacksWords } from './rules';

interface RuleSheetProps {
  rule: AutoReplyRule;
  title: string;
  busy: boolean;
  error: Error | null;
  /** Null deletes the rule. */
  onSave: (rule: AutoReplyRule | null) => void;
  onClose: () => void;
}

/** The words and the reply of one rule. After a failure it stays open with what was typed. */
export function RuleSheet({ rule, title, busy, error, onSave, onClose }: RuleSheetProps) {
  const { chatMedia, common, convStudioB, inboxSettings, leaveForm } = useStrings();
  const words = inboxSettings.replies;
  const say = useErrorText();
  const [triggers, setTriggers] = useState(rule.triggers.join(', '));
  const [reply, setReply] = useState(rule.reply);
  const edited = { ...rule, triggers: commaList(triggers), reply };

  function close() {
    if (busy) return;
    if (reply === rule.reply && triggers === rule.triggers.join(', ')) return onClose();
    confirmAction({
      title: leaveForm.title,
      message: leaveForm.body,
      confirmLabel: leaveForm.leave,
      cancelLabel: leaveForm.keep,
      onConfirm: onClose,
    });
  }
  const remove = () =>
    confirmAction({
      title: words.removeTitle,
      message: rule.reply,
      confirmLabel: chatMedia.delete,
      cancelLabel: common.cancel,
      onConfirm: () => onSave(null),
    });
  const footer = (
    <Button
      title={convStudioB.chats14.actionSave}
      loading={busy}
      whyNot={lacksWords(edited) ? words.needWords : isComplete(edited) ? null : words.needReply}
      onPress={() => onSave(edited)}
    />
  );
  return (
    <Sheet open wide="short" title={title} onClose={close} footer={footer}>
      <Stack>
        {rule.kind === 'keyword' ? (
          <FormRow label={words.when} hint={words.whenHint}>
            <RowInput
              label={words.when}
              placeholder={words.whenExample}
              autoCapitalize="none"
              maxLength={300}
              value={triggers}
              onChangeText={setTriggers}
            />
          </FormRow>
        ) : null}
        <RowInput multiline label={words.reply} maxLength={1000} value={reply} onChangeText={setReply} />
        {error ? <Note tone="red" kitIcon="alert" text={say(error)} /> : null}
        {isComplete(rule) ? (
          <Button
            variant="mini"
            miniTone="soft"
            full={false}
            kitIcon="trash"
            title={words.remove}
            disabled={busy}
            onPress={remove}
          />
        ) : null}
      </Stack>
    </Sheet>
  );
}
