import type { JobAlert } from '@/contract/alertPosts';

import { checkText } from '../frame/checkField';
import { refuseFields } from '../frame/Refusal';

/** Members follow these links: nothing but pages of the web. */
export function checkLink(record: object | undefined, field: string) {
  const link = checkText(record, field, { max: 2000 });
  return URL.canParse(link) && /^https?:$/.test(new URL(link).protocol)
    ? link
    : refuseFields({ path: [field], code: 'invalid_format' });
}

export function checkJob(job: JobAlert | undefined): JobAlert {
  const [role, company] = [checkText(job, 'role', { max: 120 }), checkText(job, 'company')];
  const [location, experience] = [checkText(job, 'location'), checkText(job, 'experience')];
  return { ...job!, role, company, location, experience, applyUrl: checkLink(job, 'applyUrl') };
}
