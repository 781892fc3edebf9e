/*
 * Draws an orange notice with an icon and a text, or nothing at all. The visible part depends on a
 * plain flag; a thin wrapper derives that flag from a price result, so that booking steps can hand
 * over the price as they have it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import type { PriceResult } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Appear } from './Appear';

interface PriceIncreaseProps {
  isShow?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** Many people book at this time, so it costs more. */
export function PriceIncrease({ isShow = false, title, style }: PriceIncreaseProps) {
  const { t } = useTranslations();
  // Leaves before `Appear`, so a hidden notice takes up no room, and `Appear` is mounted anew when
  // the flag turns true again.
  if (!isShow) return null;
  return (
    <Appear duration={200}>
      <BlockView
        row
        horizontal
        gap={12}
        padding={THEME.MARGIN.medium}
        radius={THEME.BORDER_RADIUS}
        backgroundColor={THEME.COLOR.lightOrange2}
        border={{ width: 1, color: THEME.COLOR.lightOrange5 }}
        style={style}
      >
        <Icon name="iconCreasePrice" size={32} color={THEME.PRIMARY_COLOR} />
        <CText flex color={Colors.primary800}>
          {title ?? t('SUPPLY_DEMAND_COST_INCREASE')}
        </CText>
      </BlockView>
    </Appear>
  );
}

/**
 * A price that is null or left out gives `undefined` here, which `Boolean` turns into false: no
 * notice.
 */
export const PriceIncreasePostTask = ({
  price,
  containerStyle,
}: {
  price?: Pick<PriceResult, 'isIncrease'> | null;
  containerStyle?: StyleProp<ViewStyle>;
}) => <PriceIncrease isShow={Boolean(price?.isIncrease)} style={containerStyle} />;
