export function SaveSearchButton(_: { saved: boolean; onPress: () => void }) {
  return null;
}
