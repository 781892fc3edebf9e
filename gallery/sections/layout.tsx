/*
 * Shows the frame of a screen and the parts it is built from: header, progress, footer, tabs and
 * boxes. Whole screens are drawn inside a Phone, while smaller parts stand alone or in a box of
 * fixed height. Most presses lead nowhere, because only the look matters; the tabs are the
 * exception and keep their choice in With.
 */
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView, Card, ConditionView, Container, SizedBox } from '@/components/layout/boxes';
import { HeaderTab } from '@/components/layout/HeaderTab';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { type TopTab, TopTabs } from '@/components/layout/TopTabs';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { type GallerySection, Phone, With } from '../section';

/**
 * Pairs of a short name and a full address, in that order, as they are taken apart by position.
 * The name is also the React key, so it must not occur twice. The addresses are long enough to
 * show how text wraps beside the icon.
 */
const places = [
  ['27 Trần Quang Diệu', '27 Trần Quang Diệu, Phường 14, Quận 3, Thành phố Hồ Chí Minh'],
  ['Nhà ba mẹ', '118/5 Lê Văn Sỹ, Phường 1, Quận Tân Bình, Thành phố Hồ Chí Minh'],
  ['Văn phòng', 'Tầng 6, 45 Võ Thị Sáu, Phường Đa Kao, Quận 1, Thành phố Hồ Chí Minh'],
];

/**
 * A complete booking step, with the button handed over as the footer and the list as children, so
 * the button is not part of the content. In a row the text column takes the width the icon leaves,
 * which makes a long address wrap instead of pushing past the border.
 */
const AddressScreen = () => (
  <Screen
    title="Home cleaning"
    progress={1}
    footer={
      <PrimaryButton
        type="outline"
        title="Add an address"
        left={<Icon name="iconPlus" size={18} bold />}
        onPress={() => {}}
      />
    }
  >
    <CText bold size={24} role="heading" aria-level={2} margin={{ bottom: 16 }}>
      Where should we come?
    </CText>
    <BlockView gap={16}>
      {places.map(([name, address]) => (
        <BlockView key={name} row gap={12} padding={15} radius={15} border={{ width: 1, color: THEME.BORDER_COLOR }}>
          <Icon name="icLocationFill" />
          <BlockView flex gap={6}>
            <CText bold size={16}>
              {name}
            </CText>
            <CText color={THEME.COLOR.black3}>{address}</CText>
          </BlockView>
        </BlockView>
      ))}
    </BlockView>
  </Screen>
);

/**
 * The union in the type ties these names to the value held as chosen, so a misspelt name fails to
 * compile. The labels are keys in capitals, not finished words, unlike the plain titles used
 * elsewhere here.
 */
const LISTS: TopTab<'planned' | 'weekly'>[] = [
  { name: 'planned', label: 'LABEL_POSTED' },
  { name: 'weekly', label: 'LABEL_DONE' },
];

/**
 * The start value of the tabs is cast to the union, since the literal planned alone would give a
 * setter that might refuse weekly. The child function is given the name of a tab and returns its
 * page: planned leads to What comes next, and weekly to What is over. Both elements are created
 * either way, and the condition picks the one to show. The boxes of 120 and 80 give their contents
 * a definite height to fill.
 */
export const sections: GallerySection[] = [
  {
    title: 'Screen',
    states: {
      'a step of a booking': (
        <Phone>
          <AddressScreen />
        </Phone>
      ),
      'title to press, one action': (
        <Phone>
          <Screen
            title="27 Trần Quang Diệu"
            onTitlePress={() => {}}
            action={<HeaderIcon name="icInformation" label="About this service" onPress={() => {}} />}
            progress={2}
            footer={<PrimaryButton title="Start now" onPress={() => {}} />}
          >
            <CText bold size={24}>
              How long?
            </CText>
          </Screen>
        </Phone>
      ),
    },
  },
  {
    title: 'Tabs',
    states: {
      HeaderTab: (
        <HeaderTab title="Activity" action={<HeaderIcon name="icQuestion" label="Help" onPress={() => {}} />} />
      ),
      TopTabs: (
        <With first={'planned' as 'planned' | 'weekly'}>
          {(chosen, set) => (
            <BlockView height={120}>
              <TopTabs tabs={LISTS} chosen={chosen} onChoose={set}>
                {(name) => (
                  <ConditionView
                    condition={name === 'planned'}
                    viewTrue={<CText>What comes next</CText>}
                    viewFalse={<CText>What is over</CText>}
                  />
                )}
              </TopTabs>
            </BlockView>
          )}
        </With>
      ),
    },
  },
  {
    title: 'Boxes',
    states: {
      Container: (
        <BlockView height={80}>
          <Container>
            <CText>The ground of a screen</CText>
          </Container>
        </BlockView>
      ),
      Card: (
        <Card>
          <CText>Paper to read</CText>
        </Card>
      ),
      SizedBox: <SizedBox height={1} color={THEME.BORDER_COLOR} />,
      BottomView: (
        <BottomView>
          <PrimaryButton title="Continue" onPress={() => {}} />
        </BottomView>
      ),
    },
  },
];
