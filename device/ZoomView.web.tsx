import { type PointerEvent, useEffect, useEffectEvent, useRef } from 'react';

import type { ZoomViewProps } from './ZoomView';
import { heldZoom, isNearRest, mayFling, tappedZoom } from './zoomRules';

const SETTLE = 'transform 200ms ease-out';
const FLING = { way: 60, speed: 0.4 };

interface Finger {
  x: number;
  y: number;
  from: { y: number; at: number };
}

/** The distance between two fingers. */
function spread(fingers: Map<number, Finger>) {
  const [one, two] = [...fingers.values()];
  return one && two ? Math.hypot(one.x - two.x, one.y - two.y) : 0;
}

/** Two fingers, a double tap or the wheel with Ctrl enlarge what it shows. */
export function ZoomView({ width, height, onFlingDown, children }: ZoomViewProps) {
  const frame = useRef<HTMLDivElement>(null);
  const zoom = useRef(1);
  const fingers = useRef(new Map<number, Finger>());
  const pinch = useRef({ spread: 0, zoom: 1 });

  const show = (next: number, transition = 'none') => {
    zoom.current = next;
    Object.assign(frame.current!.style, { transform: `scale(${next})`, transition });
  };
  const settle = () => {
    if (isNearRest(zoom.current)) show(1, SETTLE);
  };
  const hold = () => {
    pinch.current = { spread: spread(fingers.current), zoom: zoom.current };
  };

  const turn = useEffectEvent((event: WheelEvent) => {
    if (!event.ctrlKey) return;
    event.preventDefault();
    show(heldZoom(zoom.current * Math.exp(-event.deltaY / 100)));
  });
  // The page itself would be enlarged: only a listener that is not passive can keep that from happening.
  useEffect(() => {
    const view = frame.current!.parentElement!;
    const wheel = (event: WheelEvent) => turn(event);
    view.addEventListener('wheel', wheel, { passive: false });
    return () => view.removeEventListener('wheel', wheel);
  }, []);

  const down = ({ pointerId, clientX: x, clientY: y, timeStamp: at }: PointerEvent) => {
    fingers.current.set(pointerId, { x, y, from: { y, at } });
    hold();
  };
  const move = ({ pointerId, clientX, clientY }: PointerEvent) => {
    const finger = fingers.current.get(pointerId);
    if (!finger) return;
    Object.assign(finger, { x: clientX, y: clientY });
    const now = spread(fingers.current);
    if (now && pinch.current.spread) show(heldZoom(pinch.current.zoom * (now / pinch.current.spread)));
  };
  const up = ({ pointerId, clientY, timeStamp, type }: PointerEvent) => {
    const finger = fingers.current.get(pointerId);
    const alone = fingers.current.size === 1;
    fingers.current.delete(pointerId);
    hold();
    settle();
    if (!finger || !alone || type !== 'pointerup' || !mayFling(zoom.current)) return;
    const way = clientY - finger.from.y;
    if (way > FLING.way && way / (timeStamp - finger.from.at) > FLING.speed) onFlingDown?.();
  };

  return (
    <div
      style={{ width, height, overflow: 'hidden', touchAction: 'pan-x' }}
      onPointerDown={down}
      onPointerMove={move}
      onPointerUp={up}
      onPointerCancel={up}
      onDoubleClick={() => show(tappedZoom(zoom.current), SETTLE)}
    >
      <div ref={frame} style={{ width, height, display: 'flex' }}>
        {children}
      </div>
    </div>
  );
}
