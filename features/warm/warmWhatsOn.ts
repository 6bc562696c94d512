import { featureReads } from '@/core/prefetch/featureReads';
import { warmFirstWhatsOnItem, warmItem, warmWhatsOn } from '@/features/whatsOn/data/warmWhatsOn';
import { warmReads } from '@/shell/warm/warmReads';

featureReads.whatsOnItem = (client, key) => void warmItem(client, key);
warmReads.whatsOn = warmWhatsOn;
warmReads.whatsOnFirst = warmFirstWhatsOnItem;
