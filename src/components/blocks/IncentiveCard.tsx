import { StyleSheet } from 'react-native';
import { FROM_SCREENS, type FromScreen } from '@/lib/constants/account.ts';
import type { Incentive } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { FastImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface IncentiveCardProps {
  data?: Partial<Pick<Incentive, 'image' | 'title' | 'point'>> | null;
  index?: number;
  fromScreen?: FromScreen | '';
  onPress?: () => void;
}

/** A reward of the catalogue: its picture, its title, its price in points. */
export default function IncentiveCard({
  data = {},
  index = 0,
  fromScreen = '',
  onPress = () => {},
}: IncentiveCardProps) {
  const { t, locale } = useTranslations();
  if (!data) return null;
  const isOwn = fromScreen === FROM_SCREENS.USER_REWARDS;
  return (
    <BlockView margin={{ right: THEME.MARGIN.small }}>
      <Touchable onPress={onPress} style={styles.card}>
        <FastImage source={{ uri: data.image }} resizeMode="cover" style={styles.picture} />
        <BlockView padding={12} gap={6}>
          <CText bold h5 numberOfLines={2} testID={`incentiveTitle${index}`}>
            {getTextWithLocale(data.title, locale)}
          </CText>
          <BlockView row horizontal gap={6}>
            {isOwn ? null : <FastImage source="icZupay" style={styles.logo} />}
            <CText
              bold
              size={isOwn ? THEME.FONT_SIZE.small : THEME.FONT_SIZE.medium}
              color={THEME.PRIMARY_COLOR}
              testID={`incentivezuPoint${isOwn ? index : ''}`}
            >
              {data.point}
            </CText>
            <CText flexShrink size={THEME.FONT_SIZE.small} color={THEME.COLOR.grey}>
              {t('ZUPOINT')}
            </CText>
          </BlockView>
        </BlockView>
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, backgroundColor: THEME.COLOR.white, ...THEME.SHADOW },
  picture: { width: '100%', aspectRatio: 2, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  logo: { width: 20, height: 20 },
});
