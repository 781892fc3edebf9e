import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { goBack } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { isCleaningService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Where in the banner the card begins. */
const FOOT = 155 / 195;

/** What the work was about, with a plaster; a broom stands beside the sun, not before it. */
function Banner({ service, height }: { service: Task['service']; height: number }) {
  const icon = useAppSelector(AppSelector.services).find(({ _id }) => _id === service._id)?.icon;
  const hasBroom = isCleaningService(service.name);
  const scale = height / 195;
  return (
    <BlockView aria-hidden>
      <Picture name={hasBroom ? 'complaintBannerBroom' : 'complaintBanner'} height={height} />
      {icon && !hasBroom ? (
        <BlockView horizontal style={[styles.object, { bottom: height * (1 - FOOT) }]}>
          <FastImage source={{ uri: icon }} resizeMode="contain" style={{ width: 110 * scale, height: 84 * scale }} />
          <Picture name="plaster" width={48 * scale} style={styles.plaster} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/** A card before the half sun. */
export function ComplaintPage({ service, children }: { service: Task['service']; children: ReactNode }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const { top, bottom } = useInsets();
  const height = Math.min(width, 430) / 2;
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      <KeyboardAware bounces={false} contentContainerStyle={{ paddingBottom: bottom + THEME.MARGIN.large2 }}>
        <Banner service={service} height={height} />
        <BlockView style={[styles.card, { marginTop: height * (FOOT - 1) }]}>{children}</BlockView>
      </KeyboardAware>
      <IconButton
        bold
        name="icBackAndroid"
        size={20}
        label={t('BTN_BACK')}
        onPress={goBack}
        style={[styles.back, { top: top + THEME.MARGIN.tiny2 }]}
        testID="btnBack"
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  object: { position: 'absolute', left: 0, right: 0 },
  plaster: { position: 'absolute', top: 0, marginLeft: -40 },
  card: {
    marginHorizontal: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.large,
    gap: THEME.MARGIN.large,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.COLOR.white,
    ...THEME.SHADOW,
  },
  back: {
    position: 'absolute',
    left: THEME.MARGIN.medium2 - 2,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: THEME.COLOR.white,
  },
});
