/*
 * Shows the services of the beauty group as cards and begins a booking with the one that is
 * pressed. The group comes from the services in the app state, and the press hands its service
 * record to beginBeauty, which takes over from there. Viewing the screen and going back from it
 * are both reported under the name of the whole group.
 */
import './texts';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { inactiveStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { isTextLarge } from '@/lib/device/device';
import { type ScreenProps, useWayBack } from '@/lib/navigation';
import { trackingServiceClick, trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { beginBeauty } from './begin';
import { Frame } from './Frame';

/** Makeup, hair or nails. */
export default function ChooseService({ route: { params } }: ScreenProps<'ChooseServiceType'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Undefined while the services hold no such group: the frame then stands without cards, and its
  // title is made from undefined.
  const group = useAppSelector(AppSelector.services).find(({ name }) => name === SERVICES.BEAUTY_CARE);
  const isTester = useAppSelector((state) => Boolean(state.app.settings?.isTester));
  const startedAt = useAppSelector(PostTaskSelector.entryPoint);
  // The route's own entry point wins, and the one kept in the booking state stands in when the
  // route brings none.
  const entryPoint = params?.entryPoint ?? startedAt;
  // Reports once when the screen mounts and again if the entry point changes, but not on other
  // renders, such as after a change of language.
  useEffect(() => {
    trackingServiceView({ serviceName: SERVICES.BEAUTY_CARE }, { screenName: 'ChooseServiceType', entryPoint });
  }, [entryPoint]);
  useWayBack(() => trackingServiceClick({ serviceName: SERVICES.BEAUTY_CARE }, 'ChooseServiceType', 'Back', null));
  return (
    <Frame title={getTextWithLocale(group?.text, locale)} things={['tileMakeup', 'tileBeautyCare']}>
      <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.big} style={styles.question}>
        {t('BEAUTY_SERVICE.CHOOSE_SERVICE')}
      </CText>
      {group?.services?.map((service) => {
        // A coming service is dimmed and carries its badge for everyone, but a tester can still
        // press it: isComingSoon true with isTester true gives disabled false, and with isTester
        // false it gives true.
        const { _id, name, title, description, image, isComingSoon } = service;
        return (
          <Touchable
            key={_id}
            disabled={isComingSoon && !isTester}
            onPress={() => dispatch(beginBeauty(service))}
            testID={name}
            style={styles.card}
          >
            <FastImage
              source={{ uri: image }}
              resizeMode="cover"
              style={[styles.picture, isComingSoon && inactiveStyle]}
            />
            <BlockView style={styles.words}>
              <BlockView row horizontal gap={6}>
                <CText flexShrink bold size={THEME.FONT_SIZE.large}>
                  {getTextWithLocale(title, locale)}
                </CText>
                <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black} />
              </BlockView>
              <CText numberOfLines={4}>{getTextWithLocale(description, locale)}</CText>
            </BlockView>
            {isComingSoon ? (
              <Picture name="imgComingSoon" label={t('BEAUTY_SERVICE.COMING_SOON')} style={styles.soon} />
            ) : null}
          </Touchable>
        );
      })}
    </Frame>
  );
}

/**
 * The text size is asked once, when the module loads, so a later change does not move the words.
 * Normally they lie over the picture, which alone gives the card its height: at 350 wide and a
 * ratio of 2.5 that is 140. With large text they take their own room below it, so long words make
 * the card taller instead of being cut off by its hidden overflow.
 */
const styles = StyleSheet.create({
  question: { marginTop: 12 },
  card: { borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden', backgroundColor: THEME.COLOR.lightOrange8 },
  picture: { width: '100%', aspectRatio: 2.5 },
  // Large ones stand below the picture.
  words: isTextLarge() ? { padding: 15, gap: 4 } : { position: 'absolute', top: 15, left: 15, width: '55%', gap: 4 },
  soon: { position: 'absolute', right: 12, bottom: 12 },
});
