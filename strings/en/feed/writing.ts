export const sending = {
  attach: 'Attach',
  post: 'Send',
  waitsForUpload: 'Goes out when the upload is done',
  messageLost: 'Your message didn’t go out',
  schedule: 'Send later',
  tiles: {
    media: 'Gallery',
    camera: 'Camera',
    video: 'Video',
    voice: 'Voice note',
    file: 'File',
    poll: 'Poll',
    topic: 'Topic',
  },
};

export const direct = { attachLabel: 'Attach', sendLabel: 'Send message' };

export const planned = {
  clear: 'Send now instead',
  badge: 'Has a send time',
  holdTip: 'Press and hold to send later',
};

export const below = {
  toNewest: 'Go to the newest message',
  newBelow: (count: number) => (count === 1 ? '1 new message' : `${count} new messages`),
};

export const field = 'Message';
export const openAgain = 'Open it';
