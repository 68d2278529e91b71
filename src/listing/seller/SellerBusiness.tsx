/*
 * Turns a business record into titled sections on the seller's page. The business type and subtype
 * are looked up once, and the result decides whether brands, projects, the minimum order and the
 * licence may appear. Even then a value is shown only if the record has one, so a sparse record
 * gives fewer sections instead of empty ones.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Briefcase from 'lucide-react-native/icons/briefcase';
import Clock3 from 'lucide-react-native/icons/clock-3';
import Package from 'lucide-react-native/icons/package';

import { businessExtras, kindText } from '@/classifieds/businessKinds';
import { useSession } from '@/core/SessionProvider';
import type { SellerBusinessInfo } from '@/core/wire/business';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { num } from '@/kit/look/format';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

import { Facts, Lines, Tags, type Fact } from './facts';
import type { SellerPageState } from './useSeller';

/** Details of a business. Its kind decides which ones are shown. */
export function SellerBusiness({ page }: { page: SellerPageState }) {
  const { business } = page.profile;
  // Both checks are needed: the flag says how the page is presented, while the record itself can
  // be absent.
  return page.isBusiness && business ? <Business of={business} /> : null;
}

function Business({ of: business }: { of: SellerBusinessInfo }) {
  const categories = useSession((session) => session.meta.cats);
  const extras = businessExtras(business.type, business.subtype);
  // Slugs without a matching category vanish, because flatMap flattens the empty array to nothing.
  // With slugs a, b and c where only a and c are known, two names remain.
  const categoryNames = business.sellCategories.flatMap(
    (slug) => categories.find((category) => category.slug === slug)?.name ?? [],
  );
  return (
    <>
      <Section title="النشاط التجاري">
        <Facts items={factsOf(business, extras)} />
      </Section>
      {categoryNames.length ? (
        <Section title="يبيع في">
          <Tags items={categoryNames} />
        </Section>
      ) : null}
      {extras.brands && business.brands.length ? (
        <Section title="العلامات التي يمثلها">
          <Tags items={business.brands} />
        </Section>
      ) : null}
      {extras.projects ? <Places title="المشروعات" items={business.projects} /> : null}
      <Places title="الفروع" items={business.branches} />
    </>
  );
}

/**
 * Hides its own section when the list is empty, so callers can pass branches or projects without
 * checking the length.
 */
function Places({ title, items }: { title: string; items: readonly string[] }) {
  if (!items.length) return null;
  return (
    <Section title={title} hint={<Pill label={num(items.length)} />}>
      <Lines items={items.map((line) => ({ title: line }))} />
    </Section>
  );
}

function factsOf(business: SellerBusinessInfo, extras: ReturnType<typeof businessExtras>): Fact[] {
  const { typeLabel, label, hours, moq, licenseNumber } = business;
  // The set merges the two labels when they are equal, and the filter drops empty ones. Labels "X"
  // and "X" give "X", while "X" and "Y" give both joined by a dot. The activity fact is always
  // present, and the later ones are appended in display order.
  const facts: Fact[] = [
    {
      icon: Briefcase,
      label: 'نوع النشاط',
      value: [...new Set([typeLabel, label])].filter(Boolean).map(kindText).join(' · '),
    },
  ];
  if (hours) facts.push({ icon: Clock3, label: 'ساعات العمل', value: hours });
  if (extras.moq && moq) facts.push({ icon: Package, label: 'الحد الأدنى للطلب', value: moq });
  // The licence entry also carries the caption in two languages, since the name of the number
  // depends on the kind of business.
  if (extras.license && licenseNumber) {
    const { ar, en } = extras.license;
    facts.push({ icon: BadgeCheck, label: say(ar, en), value: ltr(licenseNumber) });
  }
  return facts;
}
