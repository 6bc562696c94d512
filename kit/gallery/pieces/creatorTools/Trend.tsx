import { CurveDrawing } from '../../../figures/CurveDrawing';

/** How a number went, from the left to the right. One value alone says nothing. */
export const Trend = ({ values, height = 64 }: { values: readonly number[]; height?: number }) =>
  values.length < 2 ? null : <CurveDrawing values={values} height={height} ringed />;
