/*
 * Lets the customer choose between the eco and the standard kind of a cleaning plan, then goes on
 * to the first step of that plan. A press writes the kind to the plan draft and, for the eco kind,
 * switches premium off. Both happen before the navigation starts, so the next screen finds them
 * settled.
 */
import { useWindowDimensions } from 'react-native';
import { StepScreen } from '@/components/booking/StepScreen';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setEco } from '@/state/booking/planDraft';
import { goOn } from '@/state/booking/way';
import { useAppDispatch } from '@/state/store';
import { setPremium } from './slice';

/**
 * In the plan, null means the standard kind, where premium can be offered. False would mean an eco
 * plan with its switch turned off, so the standard entry must not use it.
 */
const KINDS = [
  {
    isEco: true,
    picture: 'imgEcoSub',
    title: 'SUBSCRIPTION.ECO_SUBSCRIPTION',
    content: 'SUBSCRIPTION.ECO_SUBSCRIPTION_CONTENT',
    testID: 'btnChooseEcoSub',
  },
  {
    isEco: null,
    picture: 'imgStandardSub',
    title: 'SUBSCRIPTION.NORMAL_SUBSCRIPTION',
    content: 'SUBSCRIPTION.NORMAL_SUBSCRIPTION_CONTENT',
    testID: 'chooseStandardSub',
  },
] as const;

/** Without chemicals and machines, or as usual. */
export default function ChooseEco() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Two of the four margins are the card's own padding, left and right. With a margin of 16, a
  // window of 390 would give a picture 326 wide and, at half of that, 163 high.
  const width = useWindowDimensions().width - 4 * THEME.MARGIN.medium2;
  return (
    <StepScreen title={t('SUBSCRIPTION_CHOOSE_KIND')} progress={1}>
      <BlockView gap={THEME.MARGIN.medium2}>
        {KINDS.map(({ isEco, picture, title, content, testID }) => (
          <Touchable
            key={title}
            onPress={() => {
              // The standard kind is written as well, so that whoever comes back and chooses anew
              // replaces an earlier eco choice.
              dispatch(setEco(isEco));
              // Then it is not offered any more, nor could it be taken back.
              if (isEco) dispatch(setPremium(false));
              void dispatch(goOn('PostCleaningSubscriptionStep1'));
            }}
            testID={testID}
          >
            <Card style={{ padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.small3 }}>
              <Picture name={picture} width={width} height={width / 2} fit="cover" />
              <CText bold size={THEME.FONT_SIZE.large}>
                {t(title)}
              </CText>
              <CText color={THEME.COLOR.black3}>{t(content)}</CText>
            </Card>
          </Touchable>
        ))}
      </BlockView>
    </StepScreen>
  );
}
