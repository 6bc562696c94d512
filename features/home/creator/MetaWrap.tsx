import { Text } from '@/kit/text/Text';

export const MetaWrap = ({ text }: { text: string }) => <Text variant="m">{text}</Text>;
