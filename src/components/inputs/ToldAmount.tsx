import { UnseenText } from '../text/UnseenText';

/** For screen readers: the whole amount, while the field holds its thousands. */
export const ToldAmount = ({ amount }: { amount: string }) => (
  <UnseenText aria-live="polite" testID="toldAmount">
    {amount}
  </UnseenText>
);
