/*
 * Draws the choices of a payment screen: the methods, what belongs to them below, and links that
 * lead further. Methods and the smaller choices under them share the same name block and the same
 * mark, so a selection looks alike at both levels. Nothing here holds state: what is selected,
 * refused or offered comes in as props, and presses go straight back to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import type { PictureName } from '@/lib/built/pictures';
import type { PaymentMethodSetting } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { wayOfCampaign } from '@/state/outside/ways';

/**
 * Also used by the list of banks, so a change here shows there as well.
 */
export const ChosenMark = () => <Icon name="check-circle-fill" size={24} />;

export type Campaign = PaymentMethodSetting['campaign'];

/** What speaks for a method; leads to more about it where there is more. */
export function PaymentMethodCampaign({ campaign }: { campaign?: Campaign }) {
  // The hook stands before the early return, because React needs the same hooks in the same order
  // on each render.
  const { locale } = useTranslations();
  if (!campaign) return null;
  // May be missing. The campaign is then plain text: no button role and no arrow.
  const way = wayOfCampaign(campaign, 'PaymentMethod');
  return (
    <Touchable onPress={way} role={way ? 'button' : 'none'} style={styles.campaign}>
      <Icon name="seal-percent-fill" size={20} />
      <CText flex size={THEME.FONT_SIZE.small} numberOfLines={2}>
        {getTextWithLocale(campaign.description, locale)}
      </CText>
      {way ? <Icon name="caret-right" size={16} bold color={THEME.SECONDARY_COLOR} /> : null}
    </Touchable>
  );
}

/**
 * Two props decide how the row behaves. With onPress it is a radio button, with a refusal it is a
 * disabled one, and with neither it is a plain heading. A refusal wins over onPress.
 */
export interface MethodRowProps {
  picture?: PictureName;
  label: string;
  labelTestID?: string;
  /** Which bank, whose wallet. */
  detail?: string;
  /** Why it cannot be chosen. */
  refusal?: ReactNode;
  /** What it saves. */
  offer?: string;
  /**
   * Counts as false when left out.
   */
  isSelected?: boolean;
  /** Another screen opens. */
  leads?: boolean;
  /** Left out for a heading over choices of its own. */
  onPress?: () => void;
  campaign?: Campaign;
  /**
   * Drawn below the row and the campaign, outside the part that can be pressed, so they take their
   * own presses.
   */
  children?: ReactNode;
  testID?: string;
}

type NameProps = Pick<MethodRowProps, 'label' | 'labelTestID' | 'detail' | 'refusal' | 'isSelected'>;

/**
 * A refusal greys the label and stands below it as the reason. Choices under a method pass none
 * and stay black.
 */
const Name = ({ label, labelTestID, detail, refusal, isSelected }: NameProps) => (
  <BlockView flex style={MOST_OF_ROW}>
    <CText bold={isSelected} color={refusal ? THEME.COLOR.grey : THEME.COLOR.black} testID={labelTestID}>
      {label}
    </CText>
    <Detail numberOfLines={1}>{detail}</Detail>
    {refusal}
  </BlockView>
);

/** One way to pay: its sign, its name, what it saves, what belongs to it below. */
export function MethodRow({ picture, label, onPress, campaign, children, ...row }: MethodRowProps) {
  // The rest of the props goes on to the name block as a whole. The label was taken out in the
  // signature, so it is handed over separately.
  const { refusal, offer, isSelected = false } = row;
  // Built once, because the same content goes into either the pressable row or the plain one.
  const content = (
    <>
      {picture ? <Picture name={picture} width={35} height={35} style={refusal ? styles.faint : null} /> : null}
      <BlockView flex row horizontal jBetween columnGap={15}>
        <Name {...row} label={label} />
        {offer ? (
          <CText bold color={THEME.SECONDARY_COLOR}>
            {offer}
          </CText>
        ) : null}
      </BlockView>
      {isSelected ? <ChosenMark /> : null}
      {row.leads ? <Icon name="caret-right" size={16} bold /> : null}
    </>
  );
  // A refused method keeps its radio role even without onPress, so a screen reader still announces
  // it as a choice that is disabled.
  return (
    <BlockView style={styles.method}>
      {onPress || refusal ? (
        <Touchable
          role="radio"
          aria-checked={isSelected}
          onPress={onPress}
          disabled={Boolean(refusal)}
          style={styles.row}
          testID={row.testID}
        >
          {content}
        </Touchable>
      ) : (
        <BlockView style={styles.row} testID={row.testID}>
          {content}
        </BlockView>
      )}
      <PaymentMethodCampaign campaign={campaign} />
      {children ? <BlockView margin={{ left: styles.campaign.marginLeft, bottom: 8 }}>{children}</BlockView> : null}
    </BlockView>
  );
}

/**
 * Selection and press are required here, unlike in a method row, since this is a radio button in
 * each case.
 */
interface ChoiceProps {
  label: string;
  detail?: string;
  picture?: PictureName;
  isSelected: boolean;
  onPress: () => void;
  testID?: string;
}

/** A card, a bank: what belongs to a method and is chosen with it. */
export const Choice = ({ label, detail, picture, isSelected, onPress, testID }: ChoiceProps) => (
  <Touchable role="radio" aria-checked={isSelected} onPress={onPress} style={styles.choice} testID={testID}>
    {picture ? <Picture name={picture} width={26} height={26} /> : null}
    <Name label={label} detail={detail} isSelected={isSelected} />
    {isSelected ? <ChosenMark /> : null}
  </Touchable>
);

interface LinkProps {
  label: string;
  onPress: () => void;
  /**
   * Puts a plus sign before the label.
   */
  isNew?: boolean;
  testID?: string;
}

export const MethodLink = ({ label, onPress, isNew, testID }: LinkProps) => (
  <Touchable onPress={onPress} style={styles.link} testID={testID}>
    {isNew ? <Icon name="iconPlus" size={18} bold /> : null}
    <CText bold color={THEME.SECONDARY_COLOR}>
      {label}
    </CText>
  </Touchable>
);

/**
 * The left margin of 50 for the campaign is the picture of 35 plus the gap of 15, so it starts
 * under the label. The children of a method take their margin from the same value, so these
 * numbers must change together.
 */
const styles = StyleSheet.create({
  method: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 68, paddingVertical: 10 },
  faint: { opacity: 0.5 },
  campaign: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginLeft: 50,
    marginBottom: 15,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightGreen1,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, alignSelf: 'flex-start' },
});
