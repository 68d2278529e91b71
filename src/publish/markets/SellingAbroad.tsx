/*
 * Collects the details of a listing that is shown in other markets: where the item is, how the
 * buyer gets it, where a job is done and whether the seller confirms the sale. The answers are
 * stored in the parent's draft: each control hands a partial change to `set`, which merges it into
 * `value` and passes the whole draft up. The category decides which questions and notes appear,
 * and those checks are independent, so one category can bring up several of them.
 */
import Info from 'lucide-react-native/icons/info';

import { FULFILMENTS, WORKPLACES } from '@/classifieds/markets';
import { CheckRow } from '@/kit/controls/CheckRow';
import { Choice, Choices } from '@/kit/controls/Choice';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { toggled } from '@/lib/collections';
import { regions, type MarketCode } from '@/locale/markets';

import { CheckedField } from '../form/CheckedField';
import type { MarketsDraft } from '../marketsDraft';
import { CONFIRM_CATS, LEGAL_NOTE_CATS, REMOTE_CATS, REVIEW_CATS } from '../visibility';
import { targetMarkets } from './model';

interface SellingAbroadProps {
  value: MarketsDraft;
  home: MarketCode;
  /**
   * The category's slug. It is compared with `jobs` and looked up in the category lists.
   */
  cat: string;
  onChange: (markets: MarketsDraft) => void;
}

/** Asks what buyers in other markets need to know, such as where the item is and how they get it. */
export function SellingAbroad({ value, home, cat, onChange }: SellingAbroadProps) {
  // Merges into the draft of the current render. Fields that change together belong in one call,
  // as a second call in the same handler would start from the same `value` and drop the first
  // change.
  const set = (change: Partial<MarketsDraft>) => onChange({ ...value, ...change });
  // Home comes first and stays in the list in the `abroad` mode, so the seller can still say that
  // the item is at home. With home EG and targets SA and AE, the choices are EG, SA, AE.
  const markets = [home, ...targetMarkets(value)];
  // Decides whether the `remote` way of fulfilment is offered; the other ways are offered in each
  // category.
  const canBeRemote = REMOTE_CATS.includes(cat);
  // The confirmation names the market in `value.item`, so its text follows the answer to the first
  // question.
  return (
    <>
      <Choices
        label="أين السلعة فعلًا؟"
        value={value.item}
        items={markets.map((market) => ({ value: market, label: `في ${regions[market].name}` }))}
        onChange={(item) => set({ item })}
      />
      <Text size={12} color={colors.ink2}>
        تختار المدينة الفعلية للسلعة في الحقول التالية. البطاقة تقول للمشتري أين السلعة.
      </Text>
      <CheckedField field="fulfilment">
        <Choices
          label="طريقة الاستلام"
          value={value.fulfilment}
          items={FULFILMENTS.filter((way) => canBeRemote || way.value !== 'remote')}
          onChange={(fulfilment) => set({ fulfilment })}
        />
      </CheckedField>
      {cat === 'jobs' ? <JobPlace value={value} markets={markets} set={set} /> : null}
      {CONFIRM_CATS.includes(cat) ? (
        <CheckedField field="confirmed">
          <CheckRow
            label={`السلعة في ${regions[value.item].name}، وأستطيع البيع لمشترٍ في دولة أخرى.`}
            checked={value.confirmed}
            onToggle={() => set({ confirmed: !value.confirmed })}
          />
        </CheckedField>
      ) : null}
      <Box style={styles.row}>
        <Icon of={Info} size={18} color={colors.ink3} />
        <Text size={12} color={colors.ink2} style={styles.words}>
          ننصح بالتواصل عبر رسائل تافريو مع المشترين من الخارج. إظهار رقمك الدولي اختياري من خطوة
          «نشر الإعلان». تافريو لا يتولى الشحن الدولي ولا التحويلات.
        </Text>
      </Box>
      {LEGAL_NOTE_CATS.includes(cat) ? (
        <Text size={12} color={colors.red}>
          تأكد من قوانين التملّك أو الاستيراد في الدولة. تافريو لا يتولى التحويلات ولا التسجيل.
        </Text>
      ) : null}
      {REVIEW_CATS.includes(cat) ? (
        <Text size={12} color={colors.ink2}>
          ظهور هذا القسم في الدول الأخرى يُراجع أولًا، ثم يُنشر هناك. يظهر فورًا في دولة السلعة.
        </Text>
      ) : null}
    </>
  );
}

/**
 * Asks for the kind of workplace, then for the markets in which an applicant must live. The second
 * question waits for an answer to the first and is left out for `onsite`.
 */
function JobPlace({
  value,
  markets,
  set,
}: {
  value: MarketsDraft;
  /**
   * Home and the chosen markets, in the order in which their chips appear.
   */
  markets: readonly MarketCode[];
  set: (change: Partial<MarketsDraft>) => void;
}) {
  // `workplace` is undefined until the seller picks one. `residency` may be empty, as the
  // condition is optional; when a market is removed from the draft, the model removes it from this
  // list as well.
  const { workplace, residency } = value;
  return (
    <>
      <CheckedField field="workplace">
        <Choices
          label="نوع مكان العمل"
          value={workplace}
          items={WORKPLACES}
          onChange={(workplace) => set({ workplace })}
        />
      </CheckedField>
      {workplace && workplace !== 'onsite' ? (
        <>
          <Text size={13} color={colors.ink2}>
            يُشترط الإقامة في (اختياري)
          </Text>
          <Box style={styles.chips}>
            {markets.map((market) => (
              <Choice
                key={market}
                label={regions[market].name}
                selected={residency.includes(market)}
                onPress={() => set({ residency: toggled(residency, market) })}
              />
            ))}
          </Box>
        </>
      ) : null}
    </>
  );
}

const styles = {
  row: { flexDirection: 'row', gap: 10 },
  words: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
