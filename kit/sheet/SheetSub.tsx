import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface SheetSubProps {
  text: string;
  tight?: boolean;
  canvas?: boolean;
}

/** The line under a sheet's title. */
export function SheetSub({ text, tight = false, canvas = false }: SheetSubProps) {
  const { c } = useTheme();
  return (
    <Text
      style={[
        typeStyle(tight ? 'meta' : 'sheetSub'),
        { color: c.meta, marginTop: tight ? 2 : 4, marginBottom: tight ? 8 : 16 },
        canvas && { paddingHorizontal: 8 },
      ]}
    >
      {text}
    </Text>
  );
}
