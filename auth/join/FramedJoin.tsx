import { JoinFlow } from './JoinFlow';

interface FramedJoinProps {
  content: { code: string; group?: string };
  onClose: () => void;
}

/** An invite in a window over the page below. */
export const FramedJoin = ({ content: { code, group }, onClose }: FramedJoinProps) => (
  <JoinFlow framed code={code} group={group} onClose={onClose} />
);
