import { StyleSheet } from 'react-native';
import type { PaymentMethod, PaymentPurpose } from '@/lib/constants/payments.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import type { PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { lookOf } from '../booking/confirm/paymentMethod';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ChosenMethodProps {
  method: PaymentMethodOption | null;
  onChoose: (method: PaymentMethodOption) => void;
  /** What is paid: it decides which methods there are. */
  type: PaymentPurpose;
  price?: number;
  /** When it is not empty, only these can be chosen. */
  whitelist?: readonly PaymentMethod[];
  blacklist?: readonly PaymentMethod[];
  serviceName?: ServiceName;
  testID?: string;
}

/** How something is paid; a press leads to all ways to pay. */
export function ChosenMethod({ method, onChoose, testID = 'chooseListPayment', ...purpose }: ChosenMethodProps) {
  const { t } = useTranslations();
  const look = method && lookOf(method);
  const choose = () => go('PaymentMethod', { callback: onChoose, paymentMethod: { ...method }, ...purpose });
  return (
    <Touchable onPress={choose} style={styles.row} testID={testID}>
      {look?.picture && !look.icon ? (
        <Picture name={look.picture} width={28} height={28} />
      ) : (
        <Icon name={look?.icon ?? 'wallet-fill'} size={28} color={look ? THEME.PRIMARY_COLOR : THEME.COLOR.grey} />
      )}
      <BlockView flex>
        <CText bold={Boolean(look)} color={look ? THEME.COLOR.black : THEME.COLOR.black3} testID="paymentMethod">
          {t(look ? look.label : 'CHOOSE_PAYMENT_METHOD_LABEL')}
        </CText>
        {look?.detail ? (
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={1}>
            {look.detail}
          </CText>
        ) : null}
      </BlockView>
      <Icon name="caret-right" size={16} bold />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
});
