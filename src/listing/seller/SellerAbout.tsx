/*
 * Lays out the "about" part of a seller's page from the profile that the page state holds. Each
 * section appears only if it has something to show, and the small section components decide that
 * for themselves. Presses go to the page's actions, so nothing here loads or changes data.
 * Visitors, signed-in members and the owner see different hints around the same content.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock3 from 'lucide-react-native/icons/clock-3';
import Globe from 'lucide-react-native/icons/globe';
import LogIn from 'lucide-react-native/icons/log-in';
import MapPin from 'lucide-react-native/icons/map-pin';
import Pencil from 'lucide-react-native/icons/pencil';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import Scale from 'lucide-react-native/icons/scale';
import Store from 'lucide-react-native/icons/store';
import UserRound from 'lucide-react-native/icons/user-round';

import type { SellerCompany } from '@/core/wire/seller';
import { Pill } from '@/kit/content/Pill';
import { Section, SectionRows } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { IconTile, MenuRow } from '@/kit/controls/menu';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { LongText } from '../frame/LongText';
import { Facts, Lines, Tags, type Fact } from './facts';
import { SellerBusiness } from './SellerBusiness';
import type { SellerPageState } from './useSeller';

export function SellerAbout({ page }: { page: SellerPageState }) {
  const { details, company, store } = page.profile;
  // The first text that isn't empty wins: the member's own bio, then the company's description,
  // then the store's. With || an empty bio is passed over too, which ?? would keep.
  const description = details?.bio || company?.description || store.description;
  const facts = factsOf(page);
  // Decides only about the note for an empty profile. A company counts even without a description,
  // but the facts don't: a member with just a place and a join date still gets the note.
  const hasContent =
    description ||
    company ||
    details?.experience ||
    details?.portfolio ||
    details?.skills.length ||
    details?.languages.length;
  // Missing details lead to the sign-in hint only for a signed-out visitor. The empty note needs
  // details that did load, so a signed-in viewer without them gets neither. The website row shows
  // the address without its scheme, while the press is left to the page's action.
  return (
    <Box style={styles.column}>
      {!details && !page.user ? <SignInHint onPress={page.actions.signIn} /> : null}
      {description ? (
        <Section title="عنّي / عن النشاط" icon={page.isBusiness ? Store : UserRound}>
          <LongText>{description}</LongText>
        </Section>
      ) : null}
      {facts.length ? (
        <Section title={page.isBusiness ? 'معلومات المتجر' : 'معلومات المعلن'}>
          <Facts items={facts} />
        </Section>
      ) : null}
      <SellerBusiness page={page} />
      <TextSection title="الخبرة والمؤهلات" text={details?.experience} />
      <TextSection title="أعمال وإنجازات" text={details?.portfolio} />
      <TagSection title="التخصصات" items={details?.skills} />
      <TagSection title="اللغات" items={details?.languages} />
      {company ? <Company company={company} /> : null}
      {details?.website ? (
        <Section>
          <SectionRows>
            <MenuRow
              last
              item={{
                title: 'الموقع الإلكتروني',
                subtitle: details.website.replace(/^https?:\/\//, ''),
                Icon: Globe,
                onPress: page.actions.website,
              }}
            />
          </SectionRows>
        </Section>
      ) : null}
      {details && !hasContent ? (
        <Section>
          <Text color={colors.ink2}>
            {page.isOwn
              ? 'لم تُضف نبذة بعد. أضف نبذتك وتخصصاتك ليتعرّف عليك المشترون.'
              : 'لم يُضف المعلن نبذة بعد.'}
          </Text>
        </Section>
      ) : null}
      {page.isOwn ? (
        <Section>
          <Text size={13} color={colors.ink2}>
            هذه صفحة العرض. بيانات الاتصال والسيرة الخاصة والطلبات لا تظهر هنا تلقائيًا.
          </Text>
          <SectionRows>
            <MenuRow
              last
              item={{
                title: 'أكمل نبذتك وتخصصاتك',
                Icon: Pencil,
                onPress: page.actions.editProfile,
              }}
            />
          </SectionRows>
        </Section>
      ) : null}
    </Box>
  );
}

/**
 * Returns the facts in display order, with empty ones removed, so the caller can hide the section
 * by the list's length. For a private seller without opening hours or a return policy, at most the
 * place and the join date remain.
 */
function factsOf({ profile, place, sinceText }: SellerPageState): Fact[] {
  const { company, details } = profile;
  // A service area takes the place of the general location, so the two never appear together. Only
  // the location is translated; the area is shown as written.
  const area = details?.serviceArea;
  // Missing values become empty strings here, which keeps the list free of conditions and leaves
  // the removal to the filter below.
  const facts: Fact[] = [
    { icon: Clock3, label: 'مواعيد العمل', value: company?.hours ?? '' },
    { icon: RotateCcw, label: 'سياسة الإرجاع', value: company?.returns ?? '' },
    area
      ? { icon: MapPin, label: 'منطقة الخدمة', value: area }
      : { icon: MapPin, label: 'الموقع', value: translate(place) },
    { icon: CalendarDays, label: 'عضو منذ', value: sinceText },
  ];
  return facts.filter(({ value }) => value);
}

/**
 * Asks a signed-out visitor to sign in for the member's extra details. The press handler comes
 * from the caller, so this part knows nothing of the page.
 */
function SignInHint({ onPress }: { onPress: () => void }) {
  return (
    <Box style={styles.hint}>
      <Box style={styles.row}>
        <IconTile Icon={LogIn} />
        <Text style={styles.grow}>سجّل الدخول لعرض النبذة الإضافية لهذا العضو.</Text>
      </Box>
      <Button outline title="تسجيل الدخول" onPress={onPress} />
    </Box>
  );
}

/**
 * Accepts undefined so that the caller can pass a field of details without checking that details
 * exist. An empty text also removes the title, so no bare heading is left.
 */
function TextSection({ title, text }: { title: string; text: string | undefined }) {
  if (!text) return null;
  return (
    <Section title={title}>
      <LongText>{text}</LongText>
    </Section>
  );
}

/**
 * Like TextSection but for lists: both a missing and an empty list give nothing.
 */
function TagSection({ title, items }: { title: string; items: readonly string[] | undefined }) {
  if (!items?.length) return null;
  return (
    <Section title={title}>
      <Tags items={items} />
    </Section>
  );
}

/**
 * The branches and the verification are independent, so a company may show one, both or neither.
 * The pill counts the branches, and the legal name is added only if the verification has one.
 */
function Company({ company: { branches, verification } }: { company: SellerCompany }) {
  return (
    <>
      {branches.length ? (
        <Section title="الفروع ومناطق الخدمة" hint={<Pill label={num(branches.length)} />}>
          <Lines items={branches.map(({ name, address }) => ({ title: name, detail: address }))} />
        </Section>
      ) : null}
      {verification ? (
        <Section title="التوثيق">
          <Text color={colors.ok}>شركة موثقة بعد مراجعة الهوية والتفويض</Text>
          {verification.legalName ? (
            <Facts
              items={[{ icon: Scale, label: 'الاسم القانوني', value: verification.legalName }]}
            />
          ) : null}
        </Section>
      ) : null}
    </>
  );
}

/**
 * In the hint, grow gives the text the width left beside the icon, so a long sentence wraps there.
 */
const styles = {
  column: { gap: 12 },
  hint: { gap: 12, padding: 16, borderRadius: 18, backgroundColor: colors.lightSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
} as const;
