/*
 * Builds the market's search field from `SearchField`, passing the value and its handlers straight
 * through and adding a fixed placeholder. The filter button goes in as the field's child and
 * appears only if the caller gives `onFilter`.
 */
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';

import { colors } from '../look/theme';
import { IconButton } from './IconButton';
import { SearchField, type SearchFieldProps } from './SearchField';

interface SearchBoxProps extends Pick<SearchFieldProps, 'value' | 'onChange' | 'onSubmit'> {
  onFilter?: () => void;
}

export function SearchBox({ onFilter, ...rest }: SearchBoxProps) {
  return (
    <SearchField {...rest} placeholder="ابحث في السوق">
      {onFilter ? (
        <IconButton
          of={SlidersHorizontal}
          label="فتح الفلاتر"
          size={22}
          color={colors.ink3}
          hitSlop={10}
          onPress={onFilter}
        />
      ) : null}
    </SearchField>
  );
}
