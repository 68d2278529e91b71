/** A copy of a seller or business with the new `following` and a matching number of followers. */
export function withFollow<T extends { following: boolean; followers: number }>(
  seller: T,
  following: boolean,
): T {
  const difference = Number(following) - Number(seller.following);
  return { ...seller, following, followers: Math.max(0, seller.followers + difference) };
}
