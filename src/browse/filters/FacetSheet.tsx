/*
 * Shows the sheet for one search filter and turns the user's choice into a complete new search.
 * FacetSheet remembers the last facet, and FacetBody picks the content by its kind: rows for a
 * category, a choice or a listed spec value, else a form with its own draft. Rows apply at a tap,
 * the form at its button or through a located position. Both paths end in the sheet's apply
 * function, which checks the filters of this facet before it calls the parent's onApply.
 */
import { use, useEffect, useState } from 'react';

import { vehicleOptions } from '@/classifieds/carMakes';
import { categoryOf } from '@/classifieds/categories';
import { useSession } from '@/core/SessionProvider';
import type { SpecField } from '@/core/wire/meta';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { FirstFieldContext } from '@/kit/forms/firstField';
import { RangeFields } from '@/kit/forms/RangeFields';
import { Sheet } from '@/kit/frames/Sheet';
import { Box } from '@/kit/look/primitives';
import { translate } from '@/locale/translate';

import { choiceText, choose, isChosen, PRICE_FACET, type Facet } from '../facets';
import { LocationFilters } from '../place/LocationFilters';
import type { SearchQuery } from '../query';
import { patch, withCategory } from '../queryChanges';
import { editSpec, filterProblem, priceTitle } from './model';
import { OptionRows } from './OptionRows';
import { SpecFilter } from './SpecFilter';

interface FacetSheetProps {
  /** The filter to set; null closes the sheet. */
  facet: Facet | null;
  query: SearchQuery;
  onClose: () => void;
  /**
   * Gets the whole search, not just the changed filter. The sheet doesn't close itself afterwards:
   * it stays visible until the parent sets facet to null.
   */
  onApply: (next: SearchQuery) => void;
}

/** A sheet that sets one filter of a search. */
export function FacetSheet({ facet, query, onClose, onApply }: FacetSheetProps) {
  // The sheet keeps its content while it slides away.
  const [shownFacet, setShownFacet] = useState(facet);
  // Setting state during render makes React run this component again before it renders the
  // children, so the previous facet isn't drawn first. The comparison ends the loop.
  if (facet && facet !== shownFacet) setShownFacet(facet);

  function apply(next: SearchQuery): void {
    const problem = shownFacet ? filterProblem(filtersOf(shownFacet.kind, next)) : '';
    if (problem) notifyError(new Error(problem));
    else onApply(next);
  }

  return (
    <Sheet
      visible={facet !== null}
      title={shownFacet ? titleOf(shownFacet, query) : ''}
      onClose={onClose}
    >
      {shownFacet ? (
        <FacetBody key={shownFacet.id} facet={shownFacet} query={query} onApply={apply} />
      ) : null}
    </Sheet>
  );
}

/** The filters that a sheet can set. It checks only these: the user can't correct the others there. */
function filtersOf(kind: Facet['kind'], query: SearchQuery): SearchQuery {
  // The rest object takes all keys but these four, so q and condition are in it too. With min 900
  // and max 500, a price sheet hands both to filterProblem, while a choices sheet hands it an
  // empty query and can still apply.
  const { min, max, specs, cat, ...place } = query;
  if (kind === 'price') return { min, max };
  if (kind === 'spec') return { specs, cat };
  return kind === 'location' ? place : {};
}

function titleOf({ kind, title, field }: Facet, query: SearchQuery): string {
  if (kind === 'price') return priceTitle(query);
  return field?.unit ? `${translate(title)} (${translate(field.unit)})` : title;
}

interface BodyProps {
  facet: Facet;
  query: SearchQuery;
  onApply: (next: SearchQuery) => void;
}

function FacetBody({ facet, ...rest }: BodyProps) {
  const { query, onApply } = rest;
  /** True once the user wants to type a value that the list of options lacks. */
  const [typing, setTyping] = useState(false);
  const firstField = use(FirstFieldContext);
  // The text field exists only once DraftForm has taken the place of the rows, so the focus has to
  // wait for an effect after that render.
  useEffect(() => {
    if (typing) firstField?.current?.focus();
  }, [typing, firstField]);

  if (facet.kind === 'category') return <CategoryRows {...rest} />;
  if (facet.kind === 'choices') {
    const options = facet.choices(query).map((choice) => ({
      label: choiceText(choice),
      selected: isChosen(query, choice),
      onPress: () => onApply(choose(query, choice)),
    }));
    return <OptionRows options={options} />;
  }
  const { field } = facet;
  const options = field && optionsOf(field, query);
  if (options && !typing) {
    // A select field takes only its listed values. Other fields with a list, such as a car make,
    // also get a row that switches to typing.
    const startTyping = field.type === 'select' ? undefined : () => setTyping(true);
    return <SpecRows id={facet.id} options={options} onType={startTyping} {...rest} />;
  }
  return <DraftForm facet={facet} {...rest} />;
}

function CategoryRows({ query, onApply }: Omit<BodyProps, 'facet'>) {
  const cats = useSession((session) => session.meta.cats);
  const selectedSlug = categoryOf(query.cat)?.slug;
  const options = [{ slug: undefined, name: 'كل الأقسام' }, ...cats].map(({ slug, name }) => ({
    label: name,
    selected: slug === selectedSlug,
    onPress: () => onApply(withCategory(query, slug)),
  }));
  return <OptionRows options={options} />;
}

/** The options of a spec field; undefined if its value is typed. */
function optionsOf({ key, type, options }: SpecField, { cat = '', specs }: SearchQuery) {
  const brand = specs?.find((entry) => entry.key === 'brand')?.value;
  // A list from vehicleOptions comes first, even for a field that isn't a select. Without one, a
  // select falls back to its own options, and other types give undefined, which leads FacetBody to
  // the form.
  return vehicleOptions(cat, key, { brand }) ?? (type === 'select' ? options : undefined);
}

function SpecRows({
  id,
  options,
  onType,
  query,
  onApply,
}: Omit<BodyProps, 'facet'> & {
  id: string;
  options: readonly string[];
  /** Opens a text field, for a value that the list lacks. */
  onType?: () => void;
}) {
  const selectedOption = query.specs?.find(({ key }) => key === id)?.value;
  // The first row has no option: it is marked while the field has no value, and a tap on it passes
  // undefined to editSpec.
  const rows = [undefined, ...options].map((option) => ({
    label: option ?? 'الكل',
    selected: option === selectedOption,
    onPress: () => onApply(editSpec(query, id, { value: option })),
  }));
  if (onType) {
    // A value typed earlier isn't among the options, so without this no row would be marked.
    const selected = selectedOption !== undefined && !options.includes(selectedOption);
    rows.push({ label: 'أخرى (اكتب)', selected, onPress: onType });
  }
  return <OptionRows options={rows} />;
}

/** Fields for a filter such as a price, which applies only when the user presses the button. */
function DraftForm({ facet, query, onApply }: BodyProps) {
  // Starts with the search at mount, and edits stay here until the button applies them. The button
  // for any price works on query instead, so bounds that were typed but not applied are dropped.
  const [draft, setDraft] = useState(query);
  const firstField = use(FirstFieldContext);
  return (
    <Box style={styles.draft}>
      {facet.kind === 'price' ? (
        <RangeFields
          ref={firstField}
          min={draft.min}
          max={draft.max}
          onChange={(bound) => setDraft((query) => patch(query, bound))}
        />
      ) : null}
      {facet.kind === 'location' ? (
        <LocationFilters value={draft} edit={setDraft} onLocated={onApply} />
      ) : null}
      {facet.field ? (
        <SpecFilter inOwnSheet field={facet.field} query={draft} edit={setDraft} />
      ) : null}
      <Button title="تطبيق" onPress={() => onApply(draft)} />
      {facet.kind === 'price' ? (
        <Button outline title="أي سعر" onPress={() => onApply(PRICE_FACET.clear(query))} />
      ) : null}
    </Box>
  );
}

const styles = {
  draft: { gap: 16, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 4 },
} as const;
