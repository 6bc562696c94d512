/*
 * Feeds marked-up strings to the two rich text renderers, RichDetails and Markdown, each in its
 * own card. The strings are built from the sample words, so the markup stays fixed while the text
 * around it varies.
 */
import { useLocale } from '@/core/locale/useLocale';

import { Card } from '../../cards/Card';
import { Markdown } from '../../richText/Markdown';
import { RichDetails } from '../../richText/RichDetails';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const { title, body, topic } = useSampleWords();
  // Only the exact locale 'hi' picks the Hindi link label; any other falls back to 'Read more'.
  const isHindi = useLocale() === 'hi';
  return (
    <>
      <Card>
        <RichDetails source={`**${title}**\n\n- ${body}\n- *${topic}*\n- <u>${topic}</u>\n\n${body}`} />
      </Card>
      <Card>
        <Markdown
          source={`# ${title}\n${body} [${isHindi ? 'और पढ़ें' : 'Read more'}](https://example.com)\n## ${topic}\n- ${topic}\n1. **${topic}** \`x = 1\`\n> ${body}`}
        />
      </Card>
    </>
  );
}

export const section: GallerySection = { title: 'Rich text', Samples };
