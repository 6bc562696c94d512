import { SectionHead } from '@/kit/page/SectionHead';

export const CirclesHead = ({ title }: { title: string }) => <SectionHead title={title} />;
