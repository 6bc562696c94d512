import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

export function DismissButton({ name, onPress }: { name: string; onPress: () => void }) {
  const { remove, removeFailed } = useStrings().chatMedia;
  return (
    <Button
      variant="mini"
      full={false}
      kitIcon="x"
      title={remove}
      accessibilityLabel={removeFailed(name)}
      onPress={onPress}
    />
  );
}
