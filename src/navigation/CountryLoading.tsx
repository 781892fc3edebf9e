/*
 * Shows a loading animation and, once a try has lasted eight seconds, two buttons: one tries
 * again, the other takes back the confirmation of the country. `tries` numbers the attempts and
 * `slowTry` remembers which of them ran out of time; the buttons show only while the two are
 * equal.
 */
import { useEffect, useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { LottieLoading } from '@/components/panels/LottieLoading';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setNextChooseCountry } from '@/state/app/app';
import { useAppDispatch } from '@/state/store';

const PATIENCE = 8_000;

/** Until the app knows how to reach the chosen country. When that takes long, there are ways out. */
export function CountryLoading({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const [tries, setTries] = useState(0);
  // Undefined at first, so it can't equal try 0 before the timer has run. After a retry `tries` is
  // 1 and `slowTry` still 0, which hides the buttons at once without a reset.
  const [slowTry, setSlowTry] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setSlowTry(tries), PATIENCE);
    return () => clearTimeout(timer);
  }, [tries]);

  const retry = () => {
    setTries(tries + 1);
    onRetry();
  };
  return (
    <BlockView flex role="main" inset={['top', 'bottom']} backgroundColor={THEME.COLOR.lightOrange8}>
      <BlockView flex>
        <LottieLoading />
      </BlockView>
      {slowTry === tries ? (
        <BlockView gap={THEME.MARGIN.small3} padding={THEME.MARGIN.medium2}>
          <CText center size={16} margin={{ bottom: THEME.MARGIN.small3 }}>
            {t('COUNTRY_LOADING.SLOW')}
          </CText>
          <PrimaryButton title={t('STATE.TRY_AGAIN')} onPress={retry} />
          <PrimaryButton type="text" title={t('BTN_BACK')} onPress={() => dispatch(setNextChooseCountry(false))} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}
