import { CardList as Cards, type CardListProps } from '@/kit/content/CardList';

import { PreviewNote } from './PreviewNote';

/** The cards of a section, below the note on preview features. */
export function CardList<Item>({ header, ...rest }: CardListProps<Item>) {
  return (
    <Cards
      {...rest}
      header={
        <>
          <PreviewNote />
          {header}
        </>
      }
    />
  );
}
