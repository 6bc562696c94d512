/*
 * Builds the whole editor page as one string from the content, labels, colours and sizes. The
 * labels are escaped here, but html goes in as it stands, so its text must already be escaped, as
 * markdownToHtml does. READING comes before EDITING, which uses its docOf and safeHtml, and both
 * follow the field's element because EDITING looks it up as soon as it runs.
 */
import { escapeHtml } from './editorDoc';
import { EDITING, READING } from './editorScripts';

/**
 * Also the floor for the height that DetailsInput gives the page, so the field's CSS and the app
 * agree on an empty editor.
 */
export const EDITOR_MIN_HEIGHT = 108;

interface EditorPageOptions {
  html: string;
  label: string;
  placeholder: string;
  ink: string;
  placeholderInk: string;
  accent: string;
  fontSize: number;
  lineHeight: number;
}

/** The page in which details are written. It can load nothing and reach nobody but the app. */
export const editorPage = ({
  html,
  label,
  placeholder,
  ink,
  placeholderInk,
  accent,
  fontSize,
  lineHeight,
}: EditorPageOptions) =>
  `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'">
<style>
  html, body { margin: 0; background: transparent; overflow: hidden; }
  #field {
    min-height: ${EDITOR_MIN_HEIGHT}px; outline: 0; overflow-wrap: anywhere; color: ${ink}; caret-color: ${accent};
    font: ${fontSize}px/${lineHeight}px system-ui, sans-serif; -webkit-tap-highlight-color: transparent;
  }
  #field.empty::before { content: attr(data-placeholder); position: absolute; color: ${placeholderInk}; pointer-events: none; }
  p, ul { margin: 0 0 4px; }
  ul { padding-left: 22px; }
  li::marker { color: ${accent}; }
</style>
<div id="field" contenteditable="true" role="textbox" aria-multiline="true" aria-label="${escapeHtml(label)}" data-placeholder="${escapeHtml(placeholder)}">${html}</div>
<script>${READING}${EDITING}</script>`;
