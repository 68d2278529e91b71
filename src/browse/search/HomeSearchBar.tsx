import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import X from 'lucide-react-native/icons/x';
import { useWindowDimensions } from 'react-native';

import { IconButton } from '@/kit/controls/IconButton';
import { SearchField, type SearchFieldProps } from '@/kit/controls/SearchField';
import { Box } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { FilterButton } from './FilterButton';

interface HomeSearchBarProps {
  value: string;
  onChange: (text: string) => void;
  /** Called with the text as it was typed. */
  onSubmit: (text: string) => void;
  onFocus?: () => void;
  onBack?: () => void;
  onClear?: () => void;
  filterCount: number;
  onFilter: () => void;
  /** The name of the searched category. */
  category?: string;
  /** Lets the screen focus the field. */
  inputRef?: SearchFieldProps['ref'];
  autoFocus?: boolean;
}

/** The search field, with buttons for back, clear and filters. */
export function HomeSearchBar({
  onBack,
  onClear,
  filterCount,
  onFilter,
  category,
  inputRef,
  ...field
}: HomeSearchBarProps) {
  const { width, fontScale } = useWindowDimensions();
  const textWidth = width - OTHER_WIDTH - (onBack ? 48 : 0) - (onClear ? 34 : 0);
  const maxLetters = textWidth / (LETTER_WIDTH * fontScale);
  return (
    <Box style={styles.row}>
      {onBack ? (
        <IconButton
          of={layoutDirection.isRtl() ? ArrowRight : ArrowLeft}
          label="رجوع"
          repeats
          onPress={onBack}
        />
      ) : null}
      <Box style={styles.field}>
        <SearchField
          {...field}
          ref={inputRef}
          placeholder={category ? placeholderFor(category, maxLetters) : translate('ابحث في السوق')}
          label="ابحث في السوق"
          maxLength={200}
        >
          {onClear ? (
            <IconButton
              of={X}
              label="مسح البحث"
              size={20}
              color={colors.ink3}
              onPress={onClear}
              style={styles.clear}
            />
          ) : null}
          <FilterButton count={filterCount} onPress={onFilter} />
        </SearchField>
      </Box>
    </Box>
  );
}

/** The width beside the text: margins, magnifier and filter button. */
const OTHER_WIDTH = 148;
const LETTER_WIDTH = 6.7;

/** The placeholder, shortened at a space: Android would cut it within a word, without an ellipsis. */
function placeholderFor(category: string, maxLetters: number): string {
  const name = translate(category);
  const sentence = say(`ابحث في ${name}`, `Search in ${name}`);
  if (sentence.length <= maxLetters) return sentence;
  return name.length <= maxLetters
    ? name
    : `${name.slice(0, name.lastIndexOf(' ', maxLetters - 1))}…`;
}

const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  field: { flex: 1 },
  clear: { marginEnd: -10 },
} as const;
