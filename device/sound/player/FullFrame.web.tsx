import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { FullFrameProps } from './FullFrame';

const FILL = {
  position: 'absolute',
  inset: 0,
  width: 'auto',
  height: 'auto',
  margin: 0,
  padding: 0,
  border: 0,
} as const;

export function FullFrame({ isFull, onLeave, style, children }: FullFrameProps) {
  const frame = useRef<HTMLDivElement>(null);
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    const element = frame.current;
    if (!isFull || !element) return undefined;
    if (!document.fullscreenEnabled) return overPage(element);
    const onChange = () => document.fullscreenElement === element || leave();
    document.addEventListener('fullscreenchange', onChange);
    element.requestFullscreen().catch(() => leave());
    return () => {
      document.removeEventListener('fullscreenchange', onChange);
      if (document.fullscreenElement === element) void document.exitFullscreen();
    };
  }, [isFull]);
  return (
    <View style={style}>
      <div
        ref={frame}
        style={{
          ...FILL,
          position: isFull ? 'fixed' : 'absolute',
          background: '#000000',
          overflow: 'hidden',
        }}
      >
        {children}
      </div>
    </View>
  );
}

/** Some phones' browsers give the whole screen only to a bare film: there the frame lies over the page. */
function overPage(element: HTMLElement) {
  element.setAttribute('popover', 'manual');
  element.showPopover?.();
  return () => element.removeAttribute('popover');
}
