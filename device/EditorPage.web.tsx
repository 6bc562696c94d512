import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { EditorPageProps } from './EditorPageProps';

const BRIDGE = `<script>
window.tellApp = (text) => parent.postMessage(text, '*');
addEventListener('message', ({ source, data }) => {
  if (source !== parent) return;
  const script = document.createElement('script');
  script.textContent = data;
  document.head.appendChild(script).remove();
});
</script>`;

/** A page of our own inside a form. It may run scripts, but has no origin: the session is out of its reach. */
export function EditorPage({ html, height, label, onReady, onMessage, ref }: EditorPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    run: (script) => frame.current?.contentWindow?.postMessage(script, '*'),
    focus: () => frame.current?.contentWindow?.focus(),
  }));
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      title={label}
      sandbox="allow-scripts"
      srcDoc={html.replace('<script>', `${BRIDGE}<script>`)}
      onLoad={onReady}
      // A frame whose colour scheme differs from that of its page is not transparent.
      style={{ width: '100%', height, border: 0, colorScheme: 'light' }}
    />
  );
}
