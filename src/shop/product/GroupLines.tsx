import type { PersonalFit } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';

type Group = PersonalFit['groups'][number];

/** The shopper's buying groups for this product: how many people have joined, and until when they can. */
export function GroupLines({ groups }: { groups: readonly Group[] }) {
  if (!groups.length) return null;
  return (
    <Section title="مجموعاتك على هذا المنتج">
      {groups.map((group) => (
        <Text key={group.id}>{groupText(group)}</Text>
      ))}
    </Section>
  );
}

function groupText({ unlocked, used, expires, joined, needed }: Group): string {
  if (!unlocked) return `انضم ${joined} من ${needed} — حتى ${momentText(expires)}`;
  return used ? 'استخدمت سعر المجموعة' : `السعر مفتوح لك حتى ${momentText(expires)}`;
}
