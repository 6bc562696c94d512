import { within } from '@/kit/layout/within';

export interface Point {
  x: number;
  y: number;
}

export interface PhotoSize {
  width?: number | null;
  height?: number | null;
}

/**
 * A very tall or very wide photo is cut to fill its frame. Tags are fractions of the whole photo, so they are
 * turned on their way in and out.
 */
export function photoFrame({ width, height }: PhotoSize) {
  const photo = width && height ? width / height : 0.8;
  const aspect = within(photo, 0.6, 1.5);
  const seen = { x: Math.min(1, aspect / photo), y: Math.min(1, photo / aspect) };
  const each = (turn: (axis: keyof Point) => number) => ({ x: turn('x'), y: turn('y') });
  return {
    aspect,
    toPhoto: (inFrame: Point) =>
      each((axis) => (1 - seen[axis]) / 2 + within(inFrame[axis], 0, 1) * seen[axis]),
    toFrame: (inPhoto: Point) =>
      each((axis) => within((inPhoto[axis] - (1 - seen[axis]) / 2) / seen[axis], 0, 1)),
  };
}
