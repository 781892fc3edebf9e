// Things that a customer counts: units, machines, rooms, seats, clothes, products. A list holds those that are chosen, each
// kind once. `keyOf` tells kinds apart, in what is chosen and in what is offered.
//
//     dispatch(setRooms(put(chosenRooms(state), byName, { ...room, quantity: 3 })));
//
// A choice is older than the place of a booking, so it is read through what is offered there:
//
//     const chosenRooms = (state) => offeredOnly(rooms.read(state).rooms, byName, offeredRooms(state));

/** How many; those that are listed one by one have none. */
interface Counted {
  quantity?: number;
}

export const byName = ({ name }: { name: string }): string => name;

/** Takes the place of what is there of its kind, comes last when there is none, and goes with a quantity of 0. */
export const put = <Kind, Piece extends Kind & Counted>(
  list: readonly Piece[],
  keyOf: (kind: Kind) => unknown,
  piece: Piece,
): Piece[] => {
  const key = keyOf(piece);
  const kept = piece.quantity === 0 ? [] : [piece];
  return list.some((one) => keyOf(one) === key)
    ? list.flatMap((one) => (keyOf(one) === key ? kept : [one]))
    : [...list, ...kept];
};

/** Chosen, or taken back where it was chosen before. */
export const toggle = <Piece>(list: readonly Piece[], keyOf: (piece: Piece) => unknown, piece: Piece): Piece[] => {
  const others = list.filter((one) => keyOf(one) !== keyOf(piece));
  return others.length < list.length ? others : [...others, piece];
};

/** What is chosen and offered. `fit` makes it what the offer says today: its price, extras that are still done. */
export const offeredOnly = <Kind, Piece extends Kind, Offered extends Kind>(
  list: readonly Piece[],
  keyOf: (kind: Kind) => unknown,
  offer: readonly Offered[],
  fit: (piece: Piece, offered: Offered) => Piece = (piece) => piece,
): Piece[] =>
  list.flatMap((piece) => {
    const offered = offer.find((one) => keyOf(one) === keyOf(piece));
    return offered ? [fit(piece, offered)] : [];
  });

/** Of all kinds together. */
export const count = (list: readonly Counted[] = []): number =>
  list.reduce((sum, { quantity = 1 }) => sum + quantity, 0);

/** What else is done to a piece. Where that is nothing, it has no list of it. */
export const withExtras = <Piece extends { options?: readonly unknown[] }>(
  piece: Piece,
  options: Piece['options'],
): Piece => {
  const { options: _, ...plain } = piece;
  return (options?.length ? { ...plain, options } : plain) as Piece;
};
