export default function HomeOverlays() {
  return null;
}
