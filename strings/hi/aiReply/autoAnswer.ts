import type { autoAnswer as en } from '../../en/aiReply/autoAnswer';

export const autoAnswer: typeof en = {
  answeredAuto: 'अपने आप जवाब दिया गया',
  alsoRead: (name) => `यह ${name} तक भी पहुँचेगा · आम तौर पर एक दिन में`,
  autoNote: (name) =>
    `दाम, एक्सेस और रिफ़ंड के आसान सवालों का जवाब ${name} की ओर से उन्हीं के शब्दों में दिया जा सकता है। ${name} से ही बात करनी हो तो फिर पूछें।`,
};
