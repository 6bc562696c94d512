/*
 * Shows an editor page under a row of tools and keeps it in step with the markdown text that the
 * form holds. Edits arrive from the page as JSON messages, become markdown and go to onChange; a
 * value that did not come from the page is put into it by a script. The refs known and onTheirWay
 * tell the echo of an edit from a change made outside. Tool presses run commands in the page,
 * which answers with the marks that hold at the cursor.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isRecord } from '@/core/cache/cachedLists';
import { useStrings } from '@/core/locale/useStrings';
import { EditorPage } from '@/device/EditorPage';
import type { EditorPageHandle } from '@/device/EditorPageProps';
import { showToast } from '@/kit/dialogs/showToast';
import { fieldBoxFill } from '@/kit/fields/fieldLook';
import { placeholderInk } from '@/kit/text/ScaledTextInput';
import { useTextScale } from '@/kit/text/textSize';
import { typeScale } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { DetailsTools, type DetailsToolsProps, type ToolKey } from './DetailsTools';
import { DETAILS_MAX, docJsonToMarkdown, markdownToHtml } from './editorDoc';
import { EDITOR_MIN_HEIGHT, editorPage } from './editorPage';

interface DetailsInputProps extends Pick<DetailsToolsProps, 'labels' | 'count'> {
  value: string;
  onChange: (text: string) => void;
  label: string;
  placeholder: string;
}

const COMMANDS: Record<ToolKey, string> = {
  bold: 'bold',
  italic: 'italic',
  underline: 'underline',
  bullet: 'insertUnorderedList',
};

/**
 * Broken JSON and values that are not records become {}, whose k is undefined, so hear passes over
 * them without throwing.
 */
function messageOf(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    return isRecord(message) ? message : {};
  } catch {
    return {};
  }
}

/**
 * JSON.stringify turns the HTML into a quoted literal, so quotes or line breaks in it cannot end
 * the string early.
 */
const showing = (text: string) => `window.zmSet(${JSON.stringify(markdownToHtml(text))});true;`;

/** A field for a text with bold, italic and underlined words, and bullets. */
export function DetailsInput(props: DetailsInputProps) {
  const { mode } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: fieldBoxFill(mode) }]}>
      {/* The page is made once, with its colours in it. */}
      <Editor key={mode} {...props} />
    </View>
  );
}

function Editor({ value, onChange, label, placeholder, labels, count }: DetailsInputProps) {
  const { c, mode } = useTheme();
  const { tooLong } = useStrings().details;
  const scale = useTextScale();
  // Built once and never set again: a source made from each value would differ after every letter.
  // Later texts reach the page through zmSet instead.
  const [source] = useState(() =>
    editorPage({
      html: markdownToHtml(value),
      label,
      placeholder,
      ink: c.ink,
      placeholderInk: placeholderInk(mode),
      accent: c.primary,
      fontSize: typeScale.field.size * scale,
      lineHeight: typeScale.field.line * scale,
    }),
  );
  const [height, setHeight] = useState(EDITOR_MIN_HEIGHT);
  const [active, setActive] = useState<DetailsToolsProps['active']>({});
  const [isReady, setReady] = useState(false);
  const page = useRef<EditorPageHandle>(null);
  // What the page shows: sending that back would take the cursor from whoever types.
  const known = useRef(value);
  // On a slow phone a text comes back from the form when the page is already some letters further.
  const onTheirWay = useRef<string[]>([]);
  useEffect(() => {
    // If the page sent "a", "ab" and "abc" and the form now returns "ab", at is 1, "abc" stays on
    // the list and nothing is sent. A value not on the list empties it.
    const at = onTheirWay.current.indexOf(value);
    onTheirWay.current = at < 0 ? [] : onTheirWay.current.slice(at + 1);
    if (!isReady || at >= 0 || value === known.current) return;
    known.current = value;
    page.current?.run(showing(value));
  }, [isReady, value]);
  const begin = () => {
    // A second ready means that the page began again from source, which holds only the first text.
    // On the first one isReady is still false, and the effect sends the value only if it changed
    // meanwhile.
    if (isReady) page.current?.run(showing(known.current));
    setReady(true);
  };

  const hear = (text: string) => {
    const { k, h, b, i, u, l, doc } = messageOf(text);
    // A height that is missing or not a number counts as 0 and so gives the minimum.
    if (k === 'h') setHeight(Math.max(EDITOR_MIN_HEIGHT, Number(h) || 0));
    if (k === 'active')
      setActive({ bold: Boolean(b), italic: Boolean(i), underline: Boolean(u), bullet: Boolean(l) });
    // An emptied field gives '', which must reach the form; only null stops here.
    const written = k === 'doc' && typeof doc === 'string' ? docJsonToMarkdown(doc) : null;
    if (written === null) return;
    // The page goes on showing what is beyond.
    if (written.length > DETAILS_MAX) showToast(tooLong(DETAILS_MAX));
    // Of 3010 characters the form gets 3000. The cut text is also what is noted, so its echo is
    // recognised and does not shorten what the page shows.
    known.current = written.slice(0, DETAILS_MAX);
    onTheirWay.current.push(known.current);
    onChange(known.current);
  };
  const apply = (key: ToolKey) => {
    page.current?.focus();
    page.current?.run(`window.zmCmd('${COMMANDS[key]}');true;`);
  };
  return (
    <>
      <DetailsTools labels={labels} count={count} active={active} onTool={apply} />
      <EditorPage
        ref={page}
        html={source}
        height={height}
        label={placeholder}
        onReady={begin}
        onMessage={hear}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 150, padding: 14, paddingTop: 12, borderRadius: 14, borderCurve: 'continuous' },
});
