/*
 * Hindi wording for a suspended community and the grievance officer, joined with three sections
 * from the papers module.
 */
import type { convMeB as en } from '../en/convMeB';
import type { HindiOf } from '../HindiOf';
import { dialogE19, manageSafe12, manageSafe14 } from './convMeB/papers';

/**
 * {0} in mFasterForMost is a promised reply time in hours, used to point ordinary matters to help
 * instead of a formal complaint. In purposeForComplaintsUnder the same slot belongs to the IT
 * rules.
 */
export const convMeB: HindiOf<typeof en> = {
  dialogE19,
  home19: {
    sub01: '{0} · {1}',
    t17SuspendedByZelmora: 'zelmora ने रोका है',
    mSince0: '{0} · {1}',
    mMembersReportedPaid: 'हम इस कम्युनिटी की एक शिकायत जाँच रहे हैं। जाँच पूरी होने तक यह रुकी रहेगी।',
    actionLeave: 'छोड़ें',
    actionContactSupport: 'सपोर्ट से पूछें',
  },
  meSet18: {
    titleGrievanceOfficer: 'शिकायत अधिकारी',
    subHelp0: 'मदद · {0}',
    purposeForComplaintsUnder: 'IT नियम {0} के तहत शिकायतों के लिए।',
    hGrievanceOfficerZelmora: 'zelmora के अधिकारी',
    actionEmail: 'ईमेल',
    actionFileAGrievance: 'शिकायत दर्ज करें',
    mFasterForMost: 'ज़्यादातर बातों के लिए “मदद” में पूछना तेज़ है: हम {0} घंटे में जवाब देते हैं।',
  },
  manageSafe12,
  manageSafe14,
};
