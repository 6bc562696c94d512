import type { tournamentLines as en } from '../../en/lightKinds/tournamentLines';

export const tournamentLines: typeof en = {
  freeNote: 'खेलना मुफ़्त है। जगह के लिए किसी को पैसे न दें।',
  lastBracket: 'मैच',
  liveOn: (day) => `${day} को`,
  results: 'नतीजे',
};
