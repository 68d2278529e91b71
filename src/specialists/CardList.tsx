import { CardList as Cards, type CardListProps } from '@/kit/content/CardList';

import { PreviewNote } from './PreviewNote';

/** The body of a section, under the word on what is a trial here. */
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
