import { useRef } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { AnimationHelpers, isTablet } from '@/lib/device/device';
import { byCountry } from '@/lib/globals';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { isPremiumOffered } from '@/state/booking/premium';
import { CSwitch } from '../buttons/CSwitch';
import { IconButton } from '../buttons/IconButton';
import { WhatIs } from '../buttons/WhatIs';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { useFollowing } from '../inputs/useFollowing';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';

const USUAL: readonly TextKey[] = ['PREMIUM_DETAIL_2', 'PREMIUM_DETAIL_3'];
const OWN: readonly TextKey[] = ['PREMIUM.DESCRIPTION_1', 'PREMIUM.DESCRIPTION_2', 'PREMIUM.DESCRIPTION_3'];
const BENEFITS: Record<IsoCode, readonly TextKey[]> = { VN: USUAL, TH: OWN, ID: OWN, MY: USUAL };

/** What premium brings in this country. */
export function ModalDescriptionPremium({ _handleClose }: { _handleClose: () => void }) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  return (
    <BlockView>
      <Picture name="imagePremiumDetail" width={width} height={width / (isTablet() ? 2.5 : 2)} fit="cover" />
      <IconButton
        name="iconCancelBlack"
        label={t('CLOSE')}
        onPress={_handleClose}
        style={styles.close}
        testID="btnCancelPremium"
      />
      <ScrollView
        testID="scrollViewPremium"
        style={{ maxHeight: 0.6 * height }}
        contentContainerStyle={styles.benefits}
      >
        <CText bold role="heading" size={THEME.FONT_SIZE.large}>
          {t('PREMIUM_DETAIL_1')}
        </CText>
        {byCountry(BENEFITS).map((key) => (
          <BlockView key={key} row gap={12}>
            <Icon name="iconStarOrange" size={20} />
            <CText flex testID={t(key)}>
              {t(key)}
            </CText>
          </BlockView>
        ))}
      </ScrollView>
    </BlockView>
  );
}

interface PremiumOptionalProps {
  service: Pick<Partial<Service>, 'premiumOptions'>;
  address?: { city?: string } | null;
  isPremium: boolean;
  onChangePremium: (isOn: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
  txtPropStyle?: StyleProp<TextStyle>;
}

/** The better tier of a service, where the address has it. */
export function PremiumOptional({
  service,
  address,
  isPremium,
  onChangePremium,
  style,
  txtPropStyle,
}: PremiumOptionalProps) {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  const [isOn, setOn] = useFollowing(isPremium);
  if (!isPremiumOffered(service, address)) return null;
  const change = (turnsOn: boolean) => {
    AnimationHelpers.runLayoutAnimation();
    setOn(turnsOn);
    void onChangePremium(turnsOn);
  };
  const label = t('PREMIUM_CONTENT_OPTIONAL');
  return (
    <BlockView style={style}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} style={txtPropStyle}>
        {t('PREMIUM_TITLE_OPTIONAL')}
      </CText>
      <BlockView row horizontal style={[styles.frame, isOn && styles.chosen]}>
        <Icon name="iconPremiumOptional" size={24} color={THEME.PRIMARY_COLOR} />
        <CText bold style={styles.label} testID="txtChoosePremiumOptional">
          {label}
        </CText>
        <WhatIs name={label} onPress={() => modal.current?.open()} testID="choosePremiumDescription" />
        <BlockView flex />
        <CSwitch value={isOn} onValueChange={change} aria-label={label} testID="choosePremium" />
      </BlockView>
      <CModal
        ref={modal}
        header={null}
        label={t('PREMIUM_DETAIL_1')}
        scrolls={false}
        contentContainerStyle={styles.content}
      >
        <ModalDescriptionPremium _handleClose={() => modal.current?.close()} />
      </CModal>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginTop: THEME.MARGIN.small3,
    minHeight: 64,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.COLOR.lightOrange5,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR },
  label: { flexShrink: 1, marginLeft: THEME.MARGIN.small3 },
  content: { paddingHorizontal: 0, paddingBottom: 0 },
  // The picture behind it may be dark.
  close: { position: 'absolute', top: 8, right: 8, borderRadius: 22, backgroundColor: THEME.COLOR.white },
  benefits: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
});
