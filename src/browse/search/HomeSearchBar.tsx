import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import X from 'lucide-react-native/icons/x';
import { useWindowDimensions } from 'react-native';

import { IconButton } from '@/kit/IconButton';
import { Box } from '@/kit/primitives';
import { SearchField, type SearchFieldProps } from '@/kit/SearchField';
import { colors } from '@/kit/theme';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { FilterButton } from './FilterButton';

interface HomeSearchBarProps {
  value: string;
  onChange: (text: string) => void;
  /** Gets the text as it was typed. */
  onSubmit: (text: string) => void;
  onFocus?: () => void;
  onBack?: () => void;
  onClear?: () => void;
  filterCount: number;
  onFilter: () => void;
  placeholder?: string;
  /** Lets the screen focus the field. */
  inputRef?: SearchFieldProps['ref'];
  autoFocus?: boolean;
}

/** Where somebody types what they are looking for. */
export function HomeSearchBar({
  onBack,
  onClear,
  filterCount,
  onFilter,
  placeholder = 'ابحث في السوق',
  inputRef,
  ...field
}: HomeSearchBarProps) {
  const { width, fontScale } = useWindowDimensions();
  const room = width - BESIDE - (onBack ? 48 : 0) - (onClear ? 34 : 0);
  return (
    <Box style={styles.row}>
      {onBack ? (
        <IconButton
          of={layoutDirection.isRtl() ? ArrowRight : ArrowLeft}
          label="رجوع"
          onPress={onBack}
        />
      ) : null}
      <Box style={styles.field}>
        <SearchField
          {...field}
          ref={inputRef}
          placeholder={cutAtWord(translate(placeholder), room / (LETTER * fontScale))}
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

/** The edges of the screen and of the field, the magnifier and the filters. */
const BESIDE = 148;
/** What one takes on average. */
const LETTER = 6.7;

/** A phone cuts an invitation that is too long for its field inside a word, and without a sign. */
const cutAtWord = (text: string, letters: number) =>
  text.length > letters ? `${text.slice(0, text.lastIndexOf(' ', letters - 1))}…` : text;

const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  field: { flex: 1 },
  clear: { marginEnd: -10 },
} as const;
