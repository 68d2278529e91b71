/*
 * Lets the user type part of a place name, tap a result to add that area to the query, and tap a
 * chosen area to remove it. The query belongs to the parent and is changed through `edit`; the
 * only state here is the typed text. Results are computed anew in each render from the text, the
 * query's market and the governorates of the session, and the field and its results are scrolled
 * into view together.
 */
import Check from 'lucide-react-native/icons/check';
import Plus from 'lucide-react-native/icons/plus';
import X from 'lucide-react-native/icons/x';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput, View } from 'react-native';

import { useSession } from '@/core/SessionProvider';
import { Choice } from '@/kit/controls/Choice';
import { IconButton } from '@/kit/controls/IconButton';
import { SearchField } from '@/kit/controls/SearchField';
import { notifyError } from '@/kit/data/errors';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { areaKeys, MAX_AREAS } from '@/locale/locationScope';
import { regions } from '@/locale/markets';
import { searchPlaces } from '@/locale/places';
import { translate } from '@/locale/translate';

import type { SearchQuery } from '../query';
import { areaName, marketIn, withArea, withoutArea } from './model';
import type { PlaceFieldsProps } from './TownFields';

/** Chooses up to five areas by name, to search in all of them. */
export function AreaPicker({ value, edit }: PlaceFieldsProps) {
  const govs = useSession((session) => session.meta.govs);
  const [text, setText] = useState('');
  const market = marketIn(value);
  const chosenKeys = areaKeys(value.areas);
  // Spaces at the ends don't count, so a single letter with a space after it starts no search.
  // Below two letters neither results nor the message about an unknown area shows.
  const isSearching = text.trim().length >= 2;
  const places = isSearching ? searchPlaces(text, market, govs) : [];

  // Keeps both the field and the areas found below it visible above the keyboard.
  const block = useRef<View>(null);
  const field = useRef<TextInput>(null);
  const keepVisible = use(KeepVisibleContext);
  // As an effect event this reads the current `keepVisible` without being a dependency of the
  // effect below, which would otherwise also run when the context value changes.
  const keepBlockVisible = useEffectEvent(() => keepVisible(field.current, block.current));
  // Runs when the number of results changes, because that is what changes the height of the block.
  // From 3 results to 5 it scrolls again; from 3 to 0 it leaves the page where it is.
  useEffect(() => {
    if (places.length) keepBlockVisible();
  }, [places.length]);

  // Clearing the text first closes the result list, whether the area is then accepted or refused.
  // The next area starts from an empty field.
  function add(key: string): void {
    setText('');
    const addArea = (query: SearchQuery) => withArea(query, key);
    try {
      // Throws here if there are too many areas: the change that `edit` gets must not throw.
      addArea(value);
      // Hands over the change and not the result of the trial above, so that it applies to the
      // query as it is when the change runs. `edit` can be a state setter, as in
      // BrowseLocationScreen, and an error thrown inside its updater could surface during
      // rendering, out of reach of this `catch`.
      edit(addArea);
    } catch (problem) {
      // The query stays as it was, because the trial throws before `edit` is called.
      notifyError(problem);
    }
  }

  return (
    <Box ref={block} style={styles.column}>
      <SearchField
        ref={field}
        onFocus={() => keepVisible(field.current, block.current)}
        value={text}
        onChange={setText}
        maxLength={60}
        placeholder="ابحث عن حي أو مدينة أو كمبوند…"
      >
        {text ? <IconButton of={X} label="مسح" size={20} onPress={() => setText('')} /> : null}
      </SearchField>
      {places.length ? (
        <Box style={styles.found}>
          {places.map(({ key, name, parent }, index) => (
            <Tap
              key={key}
              pressedColor={colors.lightSoft}
              onPress={() => add(key)}
              style={[styles.place, index > 0 && styles.ruled]}
            >
              <Text userContent style={styles.name}>
                {`${translate(name)} · ${translate(parent)}`}
              </Text>
              {chosenKeys.includes(key) ? (
                <>
                  <Text size={13} color={colors.ink2}>
                    مضاف
                  </Text>
                  <Icon of={Check} size={18} color={colors.accent} />
                </>
              ) : (
                <Icon of={Plus} size={18} color={colors.ink3} />
              )}
            </Tap>
          ))}
        </Box>
      ) : null}
      {isSearching && !places.length ? (
        <Text size={13} color={colors.ink2}>
          {`لا توجد منطقة بهذا الاسم في ${regions[market].name}. جرّب اسمًا أقصر أو اختر من القائمة.`}
        </Text>
      ) : null}
      {chosenKeys.length ? (
        <Box style={styles.chosen}>
          {chosenKeys.map((key) => {
            // The query holds keys, so the name to display is looked up for each chosen area,
            // within the current market.
            const name = areaName(key, market, govs);
            return (
              <Choice
                key={key}
                selected
                icon={X}
                label={name}
                accessibilityLabel={`${translate('إزالة')} ${translate(name)}`}
                onPress={() => edit((query) => withoutArea(query, key))}
              />
            );
          })}
        </Box>
      ) : null}
      <Text size={13} color={colors.ink2}>
        {`يمكنك اختيار حتى ${MAX_AREAS} مناطق معًا.`}
      </Text>
    </Box>
  );
}

/**
 * With `as const` values such as 'row' keep their literal types and don't widen to `string`.
 */
const styles = {
  column: { gap: 10 },
  found: {
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    borderRadius: 14,
    overflow: 'hidden',
  },
  place: { flexDirection: 'row', gap: 8, minHeight: 50, paddingHorizontal: 14 },
  ruled: { borderTopWidth: 1, borderTopColor: bgTone('#F0F2F5') },
  name: { flex: 1 },
  chosen: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
