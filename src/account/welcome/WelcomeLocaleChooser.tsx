/*
 * Lets people pick a language and a country before they sign in. Both choices go through one save
 * function into the preferences, and usePreferences supplies the values shown, so the only state
 * here is whether the sheet is open. The list inside the sheet keeps its own search text and hands
 * the chosen entry back through choose.
 */
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';

import { SearchField } from '@/kit/controls/SearchField';
import { useAction } from '@/kit/data/useAction';
import { Sheet } from '@/kit/frames/Sheet';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';
import { isMarket } from '@/locale/markets';
import { countries, type CountryEntry } from '@/locale/phones';
import { setPreferences, usePreferences, type UserPreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { flagOf } from '@/platform/flag';

import { findCountries, nameOf } from './countries';

/**
 * The label is the short text on the pill and the name is what a screen reader says, such as "EN"
 * and "English". Each name is in its own language, so people can find theirs whichever one is
 * active.
 */
const LANGUAGES = [
  { id: 'ar', label: 'العربية', name: 'العربية' },
  { id: 'en', label: 'EN', name: 'English' },
] as const;

/** Chooses the app's language, and the country for phone numbers and the market. */
export function WelcomeLocaleChooser() {
  const { language, phoneCountry } = usePreferences();
  const [open, setOpen] = useState(false);
  const { run, busy } = useAction({ alerts: true });
  // A phoneCountry that isn't in the list falls back to the first entry, so the button has a flag
  // and a name to show. This needs a list that isn't empty.
  const current = countries.find(({ id }) => id === phoneCountry) ?? countries[0]!;

  // Languages and countries share this action, so both are busy while either is being saved.
  const save = (patch: Partial<UserPreferences>) =>
    void run(async () => {
      await setPreferences(patch);
      // Runs only after saving has succeeded, so a failed choice leaves the sheet open for another
      // try. For a language the sheet is closed already.
      setOpen(false);
    });

  // Pressing the current language does nothing. Pressing the current country saves it again, which
  // also closes the sheet.
  return (
    <Box style={ui.between}>
      <Box accessibilityRole="radiogroup" aria-label="اللغة / Language" style={styles.languages}>
        {LANGUAGES.map(({ id, label, name }) => (
          <Tap
            key={id}
            userContent
            accessibilityRole="radio"
            accessibilityLabel={name}
            checked={id === language}
            busy={busy}
            onPress={() => id !== language && save({ language: id })}
            style={[styles.pill, id === language && styles.current]}
          >
            <Text userContent weight="bold" color={id === language ? NAVY : '#fff'}>
              {label}
            </Text>
          </Tap>
        ))}
      </Box>
      <Tap
        userContent
        accessibilityLabel={say(
          `الدولة: ${current.name}. تغيير الدولة`,
          `Country: ${current.english}. Change country`,
        )}
        expanded={open}
        busy={busy}
        onPress={() => setOpen(true)}
        style={styles.country}
      >
        <Text userContent size={18} color="#fff" style={styles.flag}>
          {flagOf(current.id)}
        </Text>
        <Text userContent weight="bold" color="#fff" numberOfLines={1} style={styles.name}>
          {nameOf(current)}
        </Text>
        <Icon of={ChevronDown} size={18} color="#fff" />
      </Tap>
      <Sheet
        visible={open}
        onClose={() => setOpen(false)}
        title={say('اختر دولتك', 'Choose your country')}
        tall
      >
        <Countries
          current={current}
          busy={busy}
          choose={({ id }) => save({ phoneCountry: id, ...(isMarket(id) && { market: id }) })}
        />
      </Sheet>
    </Box>
  );
}

interface CountriesProps {
  /**
   * Rows are compared with this by identity, so a copy with the same id would leave no row marked.
   */
  current: CountryEntry;
  busy: boolean;
  /**
   * The chooser saves the id as phoneCountry, and in the same patch as the market if isMarket
   * accepts it. For other countries the market stays as it was.
   */
  choose: (country: CountryEntry) => void;
}

function Countries({ current, busy, choose }: CountriesProps) {
  // Kept here and not in the chooser, so typing renders only the list again.
  const [search, setSearch] = useState('');
  const matches = findCountries(current, search);
  // The calling code goes through ltr because in Arabic text the plus sign could otherwise appear
  // after the digits. The box for the check mark has a fixed width even when empty, so the codes
  // line up across the rows.
  return (
    <Box style={styles.list}>
      <Text size={13} color={colors.ink2}>
        {say(
          'سنستخدم مفتاح دولتك عند تسجيل الدخول.',
          'We’ll use its calling code when you sign in.',
        )}
      </Text>
      <SearchField
        value={search}
        onChange={setSearch}
        label={say('ابحث عن دولة', 'Search countries')}
        placeholder={say('اسم الدولة أو مفتاح الاتصال', 'Country or calling code')}
      />
      <Box>
        {matches.map((country) => (
          <Tap
            key={country.id}
            userContent
            accessibilityLabel={`${nameOf(country)} +${country.dial}`}
            selected={country === current}
            busy={busy}
            onPress={() => choose(country)}
            style={styles.row}
          >
            <Text userContent size={20} style={styles.flags}>
              {flagOf(country.id)}
            </Text>
            <Text
              userContent
              size={16}
              weight={country === current ? 'bold' : 'regular'}
              style={styles.full}
            >
              {nameOf(country)}
            </Text>
            <Text userContent color={colors.ink2}>
              {ltr(`+${country.dial}`)}
            </Text>
            <Box style={styles.mark}>
              {country === current ? <Icon of={Check} size={18} color={colors.ok} /> : null}
            </Box>
          </Tap>
        ))}
        {matches.length ? null : (
          <Text color={colors.ink2} style={styles.none}>
            {say('لا توجد دولة مطابقة', 'No matching countries')}
          </Text>
        )}
      </Box>
    </Box>
  );
}

/** Colors on the brand's dark background, the same in dark mode. */
const NAVY = '#122C46';
/**
 * White at 14 percent lets the dark background show through the language group and the country
 * button.
 */
const GLASS = 'rgba(255,255,255,0.14)';

/**
 * The country button and its name can shrink but the flag can't, so a long name is cut to one line
 * beside a whole flag. In the list, the name takes the free width and pushes the code and the mark
 * to the end of the row.
 */
const styles = {
  languages: { flexDirection: 'row', borderRadius: 999, backgroundColor: GLASS },
  pill: { borderRadius: 999, paddingHorizontal: 16, alignItems: 'center' },
  current: { backgroundColor: '#fff' },
  country: {
    flexDirection: 'row',
    flexShrink: 1,
    gap: 8,
    borderRadius: 999,
    paddingHorizontal: 14,
    backgroundColor: GLASS,
  },
  name: { flexShrink: 1 },
  flag: { flexShrink: 0 },
  full: { flex: 1 },
  list: { paddingHorizontal: 20, gap: 12 },
  flags: { minWidth: 32 },
  row: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 52,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  mark: { width: 20 },
  none: { textAlign: 'center', paddingVertical: 30 },
} as const;
