/*
 * Shows the pictures, benefits, accessories and working steps of one massage. All of it comes from
 * the booked service in the store; the `name` passed in picks the entries of that massage. Each
 * list falls back to an empty one, and an empty list leaves out its whole section, heading
 * included. Which steps are unfolded is the only state kept here.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ProgressItem } from '@/components/blocks/ProgressItem';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import type { MassageDetail } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';

/**
 * The shared frame of the sections. It takes a text key rather than a finished text and translates
 * it itself.
 */
function Block({ title, children }: { title: PlainKey; children: ReactNode }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t(title)}
      </CText>
      {children}
    </BlockView>
  );
}

/** The first step, and the others on demand. */
function Process({ steps }: { steps: MassageDetail['workingProcess'][string] }) {
  // The English title is the key of a step whatever language is shown, so two steps of one massage
  // must not share it.
  const { t, locale } = useTranslations();
  // Closed, `slice(0, 1)` gives the first step; open, `slice(0, undefined)` gives them all. Of
  // four steps one or four are shown, and as the slice starts at 0, `index + 1` is the true step
  // number in both cases. With a single step the button is left out.
  const [isOpen, setOpen] = useState(false);
  return (
    <Block title="MASSAGE.WORKING_PROCESS">
      <BlockView>
        {steps.slice(0, isOpen ? undefined : 1).map(({ title, description }, index) => (
          <ProgressItem
            key={title.en}
            step={index + 1}
            title={getTextWithLocale(title, locale)}
            description={getTextWithLocale(description, locale)}
          />
        ))}
      </BlockView>
      {steps.length > 1 ? (
        <Touchable
          aria-expanded={isOpen}
          onPress={() => {
            // Comes before the state change because React Native animates the layout update that
            // follows the request.
            AnimationHelpers.runLayoutAnimation();
            setOpen(!isOpen);
          }}
          style={styles.more}
        >
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t(isOpen ? 'MASSAGE.SEE_LESS' : 'MASSAGE.SEE_MORE')}
          </CText>
          <Icon bold name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={16} color={THEME.SECONDARY_COLOR} />
        </Touchable>
      ) : null}
    </Block>
  );
}

/** What there is to know about a massage; what the service does not tell is left out. */
export function About({ name }: { name: string }) {
  const { locale } = useTranslations();
  // Undefined when no service is booked or it has no massage details; the fallbacks below then
  // leave every section out.
  const detail = useAppSelector((state) => state.postTask.service?.detailService?.massage);
  // Looks up the list under the massage's name. If `overview` or the entry is missing, `pictures`
  // becomes `[]` and its block is not drawn. The default covers undefined only, not null.
  const { [name]: pictures = [] } = detail?.overview ?? {};
  const { [name]: benefits = [] } = detail?.benefit ?? {};
  const { [name]: steps = [] } = detail?.workingProcess ?? {};
  // Unlike the other three, accessories are not filed under a name, so each massage of the service
  // shows the same ones.
  const { accessories = [] } = detail ?? {};
  return (
    <>
      {pictures.length > 0 ? (
        <Block title="MASSAGE.PICTURES">
          <BlockView row wrap gap={8}>
            {pictures.map((uri) => (
              <FastImage key={uri} source={{ uri }} resizeMode="cover" style={styles.photo} />
            ))}
          </BlockView>
        </Block>
      ) : null}
      {benefits.length > 0 ? (
        <Block title="MASSAGE.BENEFIT">
          {benefits.map((benefit) => (
            <BlockView key={benefit.en} row horizontal gap={12}>
              <Icon name="icHeart" size={20} color={THEME.SECONDARY_COLOR} />
              <CText flex>{getTextWithLocale(benefit, locale)}</CText>
            </BlockView>
          ))}
        </Block>
      ) : null}
      {accessories.length > 0 ? (
        <Block title="MASSAGE.ACCESSORIES">
          <ScrollView
            horizontal
            tabIndex={0}
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.things}
          >
            {accessories.map(({ title, description, image }) => (
              <BlockView key={title.en} row horizontal gap={12} style={styles.thing}>
                <FastImage source={{ uri: image }} style={styles.object} />
                <BlockView flex>
                  <CText bold>{getTextWithLocale(title, locale)}</CText>
                  <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
                    {getTextWithLocale(description, locale)}
                  </CText>
                </BlockView>
              </BlockView>
            ))}
          </ScrollView>
        </Block>
      ) : null}
      {steps.length > 0 ? <Process steps={steps} /> : null}
    </>
  );
}

/**
 * The accessory row is widened by this much on both sides and its content is inset by the same
 * amount. The first card therefore starts in line with the text above (-EDGE + EDGE = 0), while
 * cards can scroll through the margin. The two values must stay equal.
 */
const EDGE = THEME.MARGIN.medium2;

/**
 * Three photos of 31% take 93% of the row, and the remaining 7% must hold two gaps of 8. That
 * works from a width of about 229 upwards; in a narrower row the third photo would wrap.
 */
const styles = StyleSheet.create({
  photo: { width: '31%', aspectRatio: 1, borderRadius: THEME.BORDER_RADIUS },
  row: { flexGrow: 0, marginHorizontal: -EDGE },
  things: { gap: 8, paddingHorizontal: EDGE },
  thing: { width: 280, padding: 12, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.lightOrange8 },
  object: { width: 56, height: 56 },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, minHeight: 44 },
});
