import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { LazyRows, pageMoves, PageMoves } from './lazy';

test('LazyRows draws 12 of 1000 rows, and 12 more when the page scrolls near the last one', async () => {
  const moves = pageMoves();
  let top = 5000;
  View.prototype.measureInWindow = (tell) => tell(0, top, 390, 900);
  render(
    <PageMoves value={moves}>
      <LazyRows items={Array.from({ length: 1000 }, (_, at) => at)} height={100}>
        {(at) => <Text key={at}>{`row ${at}`}</Text>}
      </LazyRows>
    </PageMoves>,
  );
  const drawn = () => screen.getAllByText(/row/).length;
  expect(drawn()).toBe(12);

  await act(async () => {
    top = 1000;
    moves.tell();
    top = 5000;
  });
  expect(drawn()).toBe(24);
});
