import type { convMeB as en } from '../en/convMeB';
import type { HindiOf } from '../HindiOf';

export const convMeB: HindiOf<typeof en> = {
  home19: {
    sub01: '{0} · {1}',
    t17SuspendedByZelmora: 'zelmora ने रोका है',
    mSince0: '{0} · {1}',
    mMembersReportedPaid: 'हम इस कम्युनिटी की एक शिकायत जाँच रहे हैं। जाँच पूरी होने तक यह रुकी रहेगी।',
    actionLeave: 'छोड़ें',
    actionContactSupport: 'सपोर्ट से पूछें',
  },
};
