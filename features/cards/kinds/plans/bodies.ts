/*
 * Maps each plan kind to its body. ProgramBody goes through compactPair because it takes a compact
 * prop; the others take only the hub body props.
 */
import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { ProgramBody } from './ProgramCard';
import { DietPlanChannel, RoutineChannel } from './RoutineCards';
import { TrainingPlanChannel } from './TrainingPlanCard';

export const bodies = {
  dietPlan: hubPair(DietPlanChannel),
  program: compactPair(ProgramBody),
  routine: hubPair(RoutineChannel),
  trainingPlan: hubPair(TrainingPlanChannel),
};
