import { THEME } from '@/lib/theme';
import { translate } from '@/lib/translations';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

type Star = 'full' | 'half' | 'empty';

/** A fraction of .5 or more shows a half star, a smaller one an empty star. */
export const starAt = (position: number, rating: number): Star => {
  if (position <= rating) return 'full';
  return position - rating <= 0.5 ? 'half' : 'empty';
};

const COLORS: Record<Star, string> = {
  full: THEME.PRIMARY_COLOR,
  half: THEME.PRIMARY_COLOR,
  empty: THEME.COLOR.lightOrange5,
};

/** Five stars, and the number as it was given: a text keeps its "5.0". */
export const Rating = ({ numberRating, size = 20 }: { numberRating: number | string; size?: number }) => (
  <BlockView row horizontal role="img" aria-label={translate('RATING.STARS', { t: numberRating })}>
    <BlockView row>
      {[1, 2, 3, 4, 5].map((position) => {
        const star = starAt(position, Number(numberRating));
        return (
          <BlockView key={position}>
            <Icon name="star" size={size} color={star === 'half' ? COLORS.empty : COLORS[star]} />
            {star === 'half' ? (
              <Icon name="haft-star" size={size} color={COLORS.half} style={{ position: 'absolute' }} />
            ) : null}
          </BlockView>
        );
      })}
    </BlockView>
    <CText testID="numberRating" margin={{ left: 6 }}>
      {numberRating}
    </CText>
  </BlockView>
);
