import { CurveDrawing } from './CurveDrawing';

interface SparklineProps {
  /** The oldest first. */
  points: readonly number[];
  height?: number;
  plain?: boolean;
}

/** A small line of how a number went. */
export const Sparkline = ({ points, height = 64, plain }: SparklineProps) => (
  <CurveDrawing values={points} height={height} side={6} plain={plain} />
);
