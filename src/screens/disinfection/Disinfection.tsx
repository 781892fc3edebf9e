/*
 * Renders the booking step where the size and kind of a place to be disinfected are chosen. The
 * bands of the booking's city come from the slice and are split by a limit for the country into a
 * first list and a larger one. A chosen band, a typed area and the kind of place are dispatched
 * straight back to the slice, so the screen keeps no selection of its own. Two buttons at the end
 * open texts about the work and the preparation.
 */
import { StyleSheet } from 'react-native';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { BlockView } from '@/components/layout/BlockView';
import { AreaChoice } from '@/components/services/AreaChoice';
import { smallestOwn, writeArea } from '@/components/services/areas';
import { KindTiles } from '@/components/services/KindTiles';
import { QuestionBanner } from '@/components/services/QuestionBanner';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { SPACE_PROPS } from '@/lib/constants/serviceOptions.ts';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import type { Reading, Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  type DisinfectionBand,
  leastOwn,
  offeredBands,
  postTaskDisinfection,
  setAreaDisinfectionService,
  setCustomAreaDisinfectionService,
  setSpaceDisinfectionService,
} from './slice';

const HOMES: Reading = {
  title: 'DISINFECTION_SERVICE_ASK_1',
  texts: ['DISINFECTION_SERVICE_ASK_1_1', 'DISINFECTION_SERVICE_ASK_1_3', 'DISINFECTION_SERVICE_ASK_1_6'],
  isList: true,
};
/**
 * Takes the title and list form from HOMES and replaces the texts as a whole, so the shared ones
 * are repeated here to keep all seven in order.
 */
const HOMES_AND_HALLS: Reading = {
  ...HOMES,
  texts: [
    'DISINFECTION_SERVICE_ASK_1_1',
    'DISINFECTION_SERVICE_ASK_1_2',
    'DISINFECTION_SERVICE_ASK_1_3',
    'DISINFECTION_SERVICE_ASK_1_4',
    'DISINFECTION_SERVICE_ASK_1_5',
    'DISINFECTION_SERVICE_ASK_1_6',
    'DISINFECTION_SERVICE_ASK_1_7',
  ],
};
/**
 * Being a Record over IsoCode, it fails to compile when a country is added without a text.
 */
const WORK: Record<IsoCode, Reading> = { VN: HOMES, TH: HOMES_AND_HALLS, ID: HOMES, MY: HOMES };
/**
 * Shown alike in every country, unlike the description of the work.
 */
const PREPARATION: Reading = {
  title: 'DISINFECTION_SERVICE_ASK_2',
  texts: [
    'DISINFECTION_SERVICE_ASK_2_1',
    'DISINFECTION_SERVICE_ASK_2_2',
    'DISINFECTION_SERVICE_ASK_2_3',
    'DISINFECTION_SERVICE_ASK_2_4',
    'DISINFECTION_SERVICE_ASK_2_5',
  ],
  isList: true,
};

/** In m²: Thailand lists the sizes of halls apart from those of homes. */
const HALL: Record<IsoCode, number> = { VN: Infinity, TH: 1000, ID: Infinity, MY: Infinity };
const DIGITS: Record<IsoCode, number> = { VN: 8, TH: 5, ID: 8, MY: 8 };

/** How large the place is that is disinfected, and what kind of place. */
export default function PostDisinfectionStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  const bands = useAppSelector(offeredBands);
  const least = useAppSelector(leastOwn);
  // These are the raw choices, not yet checked against the city: a band picked for an earlier
  // address can still be here. describeDisinfection makes that check when the job is described.
  const { area, customArea, space } = useAppSelector(postTaskDisinfection.read);
  const step = useServiceStep2(null, onNext);

  // AreaChoice hands back only a name, so the band is looked up again among all bands, from both
  // lists. Names therefore have to be unique within a city.
  const choose = (name: string) => {
    dispatch(setAreaDisinfectionService(bands.find((band) => band.name === name)));
    // Called without a value, it resets the typed area to null, so that a band and an area of
    // one's own are not both kept after this choice.
    dispatch(setCustomAreaDisinfectionService());
  };
  // The band is wrapped as area because writeArea takes the same shape as the state and the booked
  // detail.
  const write = (band: DisinfectionBand) => ({
    name: band.name,
    title: writeArea({ area: band }),
    note: writeMoney(band.price, currency),
  });
  const hall = byCountry(HALL);
  // Where the limit is Infinity, every band with a finite end lands here and the larger list stays
  // empty. In Thailand a band that ends at 999 stays here, while one that ends at 1000 moves to
  // the larger list. The two filters are exact opposites, so a band with a numeric end is in one
  // list and not in both.
  const small = bands.filter(({ to }) => to < hall);
  return (
    <Step2Frame step={step}>
      <BlockView gap={THEME.MARGIN.large2}>
        <BlockView style={styles.banner}>
          <QuestionBanner question={t('DISINFECTION_SERVICE_PT_AREA')} picture="bgDisinfection" />
        </BlockView>
        <AreaChoice
          label={t('DISINFECTION_SERVICE_PT_AREA')}
          sizes={small.map(write)}
          larger={{ from: smallestOwn(small), sizes: bands.filter(({ to }) => to >= hall).map(write) }}
          chosen={area?.name}
          onChoose={choose}
          area={customArea}
          onType={(typed) => dispatch(setCustomAreaDisinfectionService(typed))}
          least={least}
          digits={byCountry(DIGITS)}
        />
      </BlockView>
      <BlockView gap={THEME.MARGIN.small3}>
        <CText bold role="heading" size={THEME.FONT_SIZE.large}>
          {t('DISINFECTION_SERVICE_CHOOSE_PLACE')}
        </CText>
        <KindTiles
          label={t('DISINFECTION_SERVICE_CHOOSE_PLACE')}
          kinds={SPACE_PROPS}
          pictureOf={({ icon }) => icon}
          chosen={space.name}
          onChoose={(kind) => dispatch(setSpaceDisinfectionService(kind))}
          testID={({ name }) => `space_${name}`}
        />
      </BlockView>
      <BlockView gap={8}>
        <ProcessButton label={t('DISINFECTION_SERVICE_ASK_1')} onPress={() => read(byCountry(WORK))} />
        <ProcessButton icon="list-checks" label={t('DISINFECTION_SERVICE_ASK_2')} onPress={() => read(PREPARATION)} />
      </BlockView>
    </Step2Frame>
  );
}

/**
 * Negative margins pull the banner out at the top and sides, past the space that the frame leaves
 * around its content.
 */
const styles = StyleSheet.create({
  banner: { marginTop: -THEME.MARGIN.large2, marginHorizontal: -THEME.MARGIN.medium2 },
});
