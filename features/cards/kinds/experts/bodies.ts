/*
 * Maps each kind of expert card to the body that draws it. `hubPair` wraps bodies that read no
 * size flag, `compactPair` those that draw both sizes themselves.
 */
import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { CallCardBody, ConsultingCall } from './CoachingCards';
import { ConsultChannel } from './ConsultCard';
import { ExpertQaChannel } from './ExpertQaCard';
import { MockInterviewChannel } from './MockInterviewCard';
import { ProfileChannel } from './ProfileCard';
import { Report } from './ReportCard';

/**
 * The keys are the names of the kinds, so renaming one changes which card finds its body.
 */
export const bodies = {
  coaching: compactPair(CallCardBody),
  consult: hubPair(ConsultChannel),
  consultingCall: compactPair(ConsultingCall),
  expertQa: hubPair(ExpertQaChannel),
  mockInterview: hubPair(MockInterviewChannel),
  profile: hubPair(ProfileChannel),
  report: hubPair(Report),
};
