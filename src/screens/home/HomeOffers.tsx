export default function HomeOffers() {
  return null;
}
