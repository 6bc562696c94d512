import { useStrings } from '@/core/locale/useStrings';
import { useWelcomeBack } from '@/core/session/sessionNotices';
import { Note } from '@/kit/cards/Note';
import { TopButton } from '@/kit/buttons/TopButton';

/** Greets those whose sign-in has stopped the deletion of their account. */
export function WelcomeBackNote() {
  const { shell, uiKit } = useStrings();
  const { on, set } = useWelcomeBack();
  if (!on) return null;
  return (
    <Note
      kitIcon="check"
      tone="mint"
      title={shell.tabPages.welcomeBack}
      text={shell.tabPages.welcomeBackBody}
      action={<TopButton icon="x" size={32} label={uiKit.close} onPress={() => set(false)} />}
      style={{ marginBottom: 16 }}
    />
  );
}
