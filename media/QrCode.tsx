import newCode from 'qrcode-generator';
import { View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';

interface QrCodeProps {
  value: string;
  size?: number;
  dark?: string;
  light?: string;
}

/** The encoder takes one byte for each letter. */
const bytesOf = (text: string) =>
  encodeURIComponent(text).replaceAll(/%(..)/g, (_, hex: string) => String.fromCharCode(parseInt(hex, 16)));

/** The dark modules as one path, a bar for each run of them; null for a text that no code can hold. */
function encode(value: string) {
  const code = newCode(0, 'M');
  code.addData(bytesOf(value));
  try {
    code.make();
  } catch {
    return null;
  }
  const side = code.getModuleCount();
  let path = '';
  for (let row = 0; row < side; row++) {
    for (let from = 0; from < side; from++) {
      if (!code.isDark(row, from)) continue;
      let to = from;
      while (to < side && code.isDark(row, to)) to++;
      path += `M${from + 1} ${row + 1}h${to - from}v1h${from - to}z`;
      from = to;
    }
  }
  return { path, side };
}

/** A text as a code that another phone's camera can read. */
export function QrCode({ value, size = 96, dark = '#0f172a', light = '#FFFFFF' }: QrCodeProps) {
  const code = encode(value);
  const box = { width: size, height: size, borderRadius: 8, backgroundColor: light } as const;
  return (
    <View role="img" aria-label={value} style={[box, { overflow: 'hidden' }]}>
      {code ? (
        <SvgDrawing
          document={
            `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${code.side + 2} ${code.side + 2}" ` +
            `shape-rendering="crispEdges"><path fill="${dark}" d="${code.path}"/></svg>`
          }
          width={size}
          height={size}
        />
      ) : null}
    </View>
  );
}
