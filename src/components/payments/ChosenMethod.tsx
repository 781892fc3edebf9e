import type { IsoCode } from '@/lib/constants/countries.ts';
import type { PaymentMethod, PaymentPurpose } from '@/lib/constants/payments.ts';
import type { ServiceName } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import { lookOf, type PaymentMethodOption } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { OpenRow } from '../buttons/OpenRow';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { CText } from '../text/CText';

interface ChosenMethodProps {
  method: PaymentMethodOption | null;
  onChoose: (method: PaymentMethodOption) => void;
  /** What is paid: it decides which methods there are. */
  type: PaymentPurpose;
  /** Where it is paid, when that is not the app’s own country. */
  isoCode?: IsoCode;
  price?: number;
  /** When it is not empty, only these can be chosen. */
  whitelist?: readonly PaymentMethod[];
  blacklist?: readonly PaymentMethod[];
  serviceName?: ServiceName;
  /** For a saver pack, which reports count apart. */
  isSubscription?: boolean;
  /** Why it can't be paid that way. */
  problem?: string | null;
  /** It is paid already, and a bank has yet to approve that. */
  isPending?: boolean;
  testID?: string;
}

/** How something is paid; a press leads to all ways to pay. */
export function ChosenMethod({
  method,
  onChoose,
  problem,
  isPending = false,
  testID = 'chooseListPayment',
  ...purpose
}: ChosenMethodProps) {
  const { t } = useTranslations();
  const look = method && lookOf(method);
  const choose = () => go('PaymentMethod', { callback: onChoose, paymentMethod: { ...method }, ...purpose });
  return (
    <>
      <OpenRow
        left={
          look?.picture && !look.icon ? (
            <Picture name={look.picture} width={28} height={28} />
          ) : (
            <Icon name={look?.icon ?? 'wallet-fill'} size={28} color={look ? THEME.PRIMARY_COLOR : THEME.COLOR.grey} />
          )
        }
        title={t(look ? look.label : 'CHOOSE_PAYMENT_METHOD_LABEL')}
        titleTestID="paymentMethod"
        isEmpty={!look}
        detail={look?.detail}
        problem={problem}
        onPress={choose}
        testID={testID}
      />
      {isPending ? (
        <CText size={THEME.FONT_SIZE.small} margin={{ top: THEME.MARGIN.small2 }} testID="paymentPending">
          {t('TOP_UP_PAYMENT_CARD_SUCCESS')}
        </CText>
      ) : null}
    </>
  );
}
