/*
 * Lays out the filters of a search as sections over a draft that lives in a zustand store.
 * FilterForm subscribes to the whole draft and hands query and edit down. The controls answer a
 * tap or a typed value by calling edit with a function from the present query to the next, and the
 * form renders from the result. Nothing here checks or applies the search: that is left to the
 * owner of the store.
 */
import { memo, type ReactNode } from 'react';
import { useStore, type StoreApi } from 'zustand';

import { useSession } from '@/core/SessionProvider';
import type { MetaCategory } from '@/core/wire/meta';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Choice } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { NumberField, RangeFields } from '@/kit/forms/RangeFields';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

import {
  ACCOUNT_TYPE_FACET,
  choiceText,
  choose,
  CONDITION_FACET,
  DATE_FACET,
  isChosen,
  PERKS,
  PROPERTY_TYPE_FACET,
  RATING_FACET,
  SORT_FACET,
  toggle,
  type Facet,
} from '../facets';
import { LocationFilters } from '../place/LocationFilters';
import { PLACE_KEYS } from '../place/model';
import type { SearchQuery } from '../query';
import { patch, withCategory, type Edit } from '../queryChanges';
import { isRealEstate, priceTitle } from './model';
import { SpecFilters } from './SpecFilters';

interface FormProps {
  query: SearchQuery;
  edit: Edit;
}

/** The content of the filter sheet. Each section renders again only when its own filters change. */
export function FilterForm({ draft }: { draft: StoreApi<SearchQuery> }) {
  const query = useStore(draft);
  // The true replaces the whole state. By default zustand merges, so a key that the change leaves
  // out would keep its old value in the draft.
  const edit: Edit = (change) => draft.setState(change, true);
  return (
    <Box style={styles.form}>
      <Section title="القسم">
        <CategoryPicker cat={query.cat} edit={edit} />
      </Section>
      <PlaceSection query={query} edit={edit} />
      <Section title={priceTitle(query)}>
        <RangeFields
          min={query.min}
          max={query.max}
          onChange={(bound) => edit((query) => patch(query, bound))}
        />
      </Section>
      <Section title={CONDITION_FACET.title}>
        <FacetChoices facet={CONDITION_FACET} query={query} edit={edit} />
      </Section>
      <Specs query={query} edit={edit} />
      {isRealEstate(query.cat) ? (
        <Section title={PROPERTY_TYPE_FACET.title}>
          <FacetChoices facet={PROPERTY_TYPE_FACET} query={query} edit={edit} />
          <NumberField
            label="عدد الغرف"
            value={query.rooms}
            onChange={(rooms) => edit((query) => patch(query, { rooms }))}
          />
        </Section>
      ) : null}
      <Section title="المعلن">
        <FacetChoices labelled facet={ACCOUNT_TYPE_FACET} query={query} edit={edit} />
        <FacetChoices labelled facet={RATING_FACET} query={query} edit={edit} />
      </Section>
      <Section title="التوصيل والمزايا">
        <Box style={styles.choices}>
          {PERKS.map((perk) => (
            <Perk key={perk.id} perk={perk} on={perk.isOn(query)} edit={edit} />
          ))}
        </Box>
      </Section>
      <Section title={DATE_FACET.title}>
        <FacetChoices facet={DATE_FACET} query={query} edit={edit} />
      </Section>
      <Section title={SORT_FACET.title}>
        <FacetChoices facet={SORT_FACET} query={query} edit={edit} />
      </Section>
    </Box>
  );
}

/**
 * Props count as equal if edit is the same function and the listed keys hold identical values. A
 * section that reads a further key needs it in its list, or a change to that key alone can leave
 * old content on screen. Arrays such as specs are compared by reference, so an edit must build a
 * new one.
 */
const areEqualIn = (keys: readonly (keyof SearchQuery)[]) => (before: FormProps, next: FormProps) =>
  before.edit === next.edit && keys.every((key) => before.query[key] === next.query[key]);

const PlaceSection = memo(function PlaceSection({ query, edit }: FormProps) {
  return (
    <Section title="الموقع">
      <LocationFilters value={query} edit={edit} />
    </Section>
  );
}, areEqualIn(PLACE_KEYS));

const Specs = memo(SpecFilters, areEqualIn(['cat', 'specs']));

/**
 * Gets a boolean rather than the query, so the default comparison of memo is enough. The toggle
 * works on the query that the store holds at the tap, not on one from an earlier render.
 */
const Perk = memo(function Perk({ perk, on, edit }: { perk: Facet; on: boolean; edit: Edit }) {
  return (
    <Choice label={perk.title} selected={on} onPress={() => edit((query) => toggle(query, perk))} />
  );
});

function CategoryPicker({ cat, edit }: { cat: string | undefined; edit: Edit }) {
  const cats = useSession((session) => session.meta.cats);
  return (
    <Picker
      label="كل الأقسام"
      value={cat}
      items={categoryItems(cats)}
      onChange={(slug) => edit((query) => withCategory(query, slug))}
    />
  );
}

/**
 * Puts each category before its own subcategories: A with a1 and a2, then B, gives all, A, a1, a2,
 * B. The undefined value of the first item stands for no category.
 */
const categoryItems = (cats: readonly MetaCategory[]) => [
  { value: undefined, label: 'كل الأقسام' },
  ...cats
    .flatMap((cat) => [cat, ...cat.subs])
    .map(({ slug, name }) => ({ value: slug, label: name })),
];

interface FacetChoicesProps extends FormProps {
  facet: Facet;
  labelled?: boolean;
}

/**
 * The comparison at the end leaves out facet and labelled, which each use in this form sets to a
 * constant. The press handler takes the query from edit, not from the props, so a group with older
 * props can't write back old filters.
 */
const FacetChoices = memo(
  function FacetChoices({ facet, query, edit, labelled = false }: FacetChoicesProps) {
    return (
      <Box style={styles.group}>
        {labelled ? <Text weight="medium">{facet.title}</Text> : null}
        <Box style={styles.choices}>
          {facet.choices(query).map((choice) => (
            <Choice
              key={choice.en}
              label={choiceText(choice)}
              selected={isChosen(query, choice)}
              onPress={() => edit((query) => choose(query, choice))}
            />
          ))}
        </Box>
      </Box>
    );
  },
  (before, next) => before.edit === next.edit && selectionOf(before) === selectionOf(next),
);

/**
 * Joins the chosen state of the group into one string, such as false,true,false when the second of
 * three choices is set. Strings compare by content, while a new array would differ on each call.
 */
const selectionOf = ({ facet, query }: FacetChoicesProps) =>
  facet
    .choices(query)
    .map((choice) => isChosen(query, choice))
    .join();

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.section}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

const styles = {
  form: { gap: 26, padding: 20, paddingTop: 8 },
  section: { gap: 12 },
  group: { gap: 8 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
