const MOST = 4;
const TAPPED = 2.5;

/** How far a picture may be enlarged. */
export const heldZoom = (zoom: number) => {
  'worklet';
  return Math.min(MOST, Math.max(1, zoom));
};

/** A picture that is let go almost at rest comes to rest. */
export const isNearRest = (zoom: number) => {
  'worklet';
  return zoom < 1.05;
};

export const tappedZoom = (zoom: number) => {
  'worklet';
  return zoom > 1 ? 1 : TAPPED;
};

/** An enlarged picture is not thrown away. */
export const mayFling = (zoom: number) => {
  'worklet';
  return zoom <= 1.01;
};

/** How far an enlarged picture may be moved along one side: to its edge, which nobody would see otherwise. */
export const heldWay = (way: number, zoom: number, size: number) => {
  'worklet';
  const most = ((zoom - 1) * size) / 2;
  return Math.min(most, Math.max(-most, way));
};
