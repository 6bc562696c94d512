import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';

/** How far the check of a creator's papers has come. */
export const ManageSafe15Section1 = ({ steps }: Pick<StepsRecord, 'steps'>) => <DesignSteps steps={steps} />;
