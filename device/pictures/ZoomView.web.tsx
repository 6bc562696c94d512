import { type PointerEvent, useEffect, useEffectEvent, useRef } from 'react';

import type { ZoomViewProps } from './ZoomView';
import { heldWay, heldZoom, isNearRest, mayFling, tappedZoom } from './zoomRules';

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

/** Two fingers, a double tap or the wheel with Ctrl enlarge what it shows; then one finger moves it. */
export function ZoomView({ width, height, onFlingDown, onZoom, children }: ZoomViewProps) {
  const frame = useRef<HTMLDivElement>(null);
  const zoom = useRef(1);
  const fingers = useRef(new Map<number, Finger>());
  const pinch = useRef({ spread: 0, zoom: 1 });

  const place = useRef({ x: 0, y: 0 });

  const show = (next: number, transition = 'none') => {
    const wasEnlarged = zoom.current > 1;
    zoom.current = next;
    const x = heldWay(place.current.x, next, width);
    const y = heldWay(place.current.y, next, height);
    place.current = { x, y };
    Object.assign(frame.current!.style, {
      transform: `translate(${x}px, ${y}px) scale(${next})`,
      transition,
    });
    if (next > 1 === wasEnlarged) return;
    // Around an enlarged picture no page turns.
    frame.current!.parentElement!.style.touchAction = next > 1 ? 'none' : 'pan-x';
    onZoom?.(next > 1);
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
    if (fingers.current.size === 1 && zoom.current > 1) {
      const { x, y } = place.current;
      place.current = { x: x + clientX - finger.x, y: y + clientY - finger.y };
      show(zoom.current);
    }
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
