/*
 * Shows the introduction to beauty care: a tall picture with the service's name, a line of text
 * and one card for each service the offer lists. Name and cards come from the service list in the
 * store, while the fixed wording comes from the texts that the first import registers. The footer
 * either starts the service or only leads back, depending on the route's parameters and on whether
 * the service is in that list.
 */
import './beautyTexts';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Toolbar } from '@/components/blocks/toolbars';
import { PrimaryButtonV2 } from '@/components/buttons/PrimaryButton';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { CTextV2 } from '@/components/text/CTextV2';
import { MarkdownV2 } from '@/components/text/Markdown';
import { SERVICES } from '@/lib/constants/services.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ButtonBack } from './ButtonBack';
import { startService } from './startService';

export const headerHeight = 500;
/**
 * Used for the width and the height of a card's picture, which is therefore square.
 */
export const itemWidth = 200;

const service = SERVICES.BEAUTY_CARE;

/**
 * The height is 60% of the window, rounded, but at most headerHeight: a window of 667 gives 400,
 * one of 844 would give 506 and is held at 500. Picture and frame share this number, so the
 * gradient and the name at the bottom edge stay on the picture.
 */
function Header({ name }: { name: string }) {
  const { width, height } = useWindowDimensions();
  // On a small phone something of what follows is in sight too.
  const own = Math.min(headerHeight, Math.round(height * 0.6));
  return (
    <BlockView height={own} overflow="hidden">
      <Picture name="introBeauty" fit="cover" width={width} height={own} />
      <LinearGradient colors={['rgba(255, 255, 255, 0)', Colors.white]} style={styles.gradient} />
      <BlockView style={styles.name}>
        <CTextV2 bold center size={THEME.FONT_SIZE.large} color={Colors.secondary} role="heading" aria-level={2}>
          {name}
        </CTextV2>
      </BlockView>
    </BlockView>
  );
}

/** What a beauty tasker does, before the first booking and whenever the customer asks. */
export function IntroBeautyCare({ route: { params } }: ScreenProps<'IntroServices'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Undefined while the list has no such service. The screen still opens then, without cards, and
  // the footer falls back to the back button.
  const offer = useAppSelector(AppSelector.services).find(({ name }) => name === service);
  // isHideButton comes from whoever opens the screen just to read. Starting also needs an offer,
  // so a missing one has the same effect as the parameter.
  const footer =
    params?.isHideButton || !offer ? (
      <PrimaryButtonV2 title={t('BTN_BACK')} onPress={goBack} />
    ) : (
      <PrimaryButtonV2 title={t('INTRO_START_EXPERIENCE')} onPress={() => dispatch(startService({ service }))} />
    );
  // The toolbar and the footer stand outside the scroll view and remain in sight; the header
  // picture scrolls away with the cards.
  return (
    <BlockView flex role="main" backgroundColor={Colors.white}>
      <Toolbar title={t('STEP_2.ABOUT_SERVICE')} left={<ButtonBack iconBack="iconBackCircle" />} />
      <ScrollView>
        <Header name={getTextWithLocale(offer?.text, locale)} />
        <BlockView gap={THEME.MARGIN.medium} padding={THEME.MARGIN.medium}>
          <BlockView row horizontal gap={THEME.MARGIN.small3}>
            <Icon name="heart-fill" size={20} color={Colors.secondary} />
            <BlockView flex>
              <MarkdownV2
                text={t('BEAUTY_CARE.INTRODUCTION')}
                textStyle={styles.feature}
                paragraphStyle={styles.close}
              />
            </BlockView>
          </BlockView>
          {offer?.services?.map(({ _id, title, description, image }) => (
            <BlockView key={_id} center style={styles.card}>
              <FastImage source={{ uri: image }} style={styles.item} />
              <CTextV2 bold center size={THEME.FONT_SIZE.large}>
                {getTextWithLocale(title, locale)}
              </CTextV2>
              <CTextV2 center>{getTextWithLocale(description, locale)}</CTextV2>
            </BlockView>
          ))}
        </BlockView>
      </ScrollView>
      <BottomView>{footer}</BottomView>
    </BlockView>
  );
}

/**
 * Gradient and name are both fixed to the bottom of the header, whose overflow is hidden. The
 * gradient runs from transparent to white, so the picture fades into the page, and the name is
 * drawn over it because it comes later in the tree.
 */
const styles = StyleSheet.create({
  gradient: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 80 },
  name: {
    position: 'absolute',
    left: THEME.MARGIN.medium,
    right: THEME.MARGIN.medium,
    bottom: 0,
    padding: THEME.MARGIN.medium,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: Colors.white,
  },
  feature: { lineHeight: 24, color: Colors.black },
  close: { marginTop: 0 },
  card: { gap: THEME.MARGIN.small2, padding: 16, borderWidth: 1, borderColor: Colors.secondary200, borderRadius: 8 },
  item: { width: itemWidth, height: itemWidth },
});
