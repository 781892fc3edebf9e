/*
 * Shows the general terms, a box to tick for the service's own policy, or both, depending on what
 * the service's row asks for. The tick is kept only in the component, so it starts empty each time
 * the box is mounted, and until it is set the surrounding `Needed` carries the text that asks for
 * it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import type { Step4Row } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { TermsOfUseServices } from '../../blocks/terms';
import { Checkbox } from '../../choices/Checkbox';
import { Needed } from '../../inputs/needs';
import { BlockView } from '../../layout/BlockView';
import { CustomMarkDown } from '../../text/CustomMarkDown';
import { read } from '../reading';

type Terms = Pick<Step4Row, 'hasTerms' | 'policy'>;

/** The service's own terms: the customer agrees to them before booking, and can read them here. */
function PolicyBox({ policy }: { policy: NonNullable<Step4Row['policy']> }) {
  const { t, locale } = useTranslations();
  const [isAccepted, accept] = useState(false);
  // Compared with `isSameText` and not by identity, so terms that are built anew with the same
  // content cause no render.
  const terms = useAppSelector(policy.terms, isSameText);
  const { words } = policy;
  const sentence = words?.sentence ?? 'MOVING.UNDERSTAND_POLICY';
  // A policy without its own words uses the general name, put in lower case by the rules of the
  // language because it stands inside a sentence.
  const name = words ? t(words.terms) : t('TERMS_AND_POlICY_1').toLocaleLowerCase(locale);
  // Without texts the name is plain words and not a link, but the tick is still asked for.
  const canRead = terms.texts.length > 0;
  return (
    <Needed text={!isAccepted && t('TICK_IS_REQUIRED')}>
      <BlockView row horizontal>
        <Checkbox
          checked={isAccepted}
          onChecked={accept}
          aria-label={t(sentence, { t1: name })}
          containerStyle={styles.box}
          testID={policy.testID}
        />
        <BlockView flex>
          <CustomMarkDown
            text={t(sentence)}
            params={[
              canRead
                ? { key: 't1', value: name, style: styles.link, onPress: () => void read(terms) }
                : { key: 't1', value: name },
            ]}
          />
        </BlockView>
      </BlockView>
    </Needed>
  );
}

/** What the customer reads, and agrees to, before booking: the same wherever a job is booked. */
export const JobTerms = ({ hasTerms, policy }: Partial<Terms>) => (
  <>
    {hasTerms ? <TermsOfUseServices /> : null}
    {policy ? <PolicyBox policy={policy} /> : null}
  </>
);

/**
 * The box is at least 44 wide to be easy to hit; the negative margin draws the sentence closer
 * again.
 */
const styles = StyleSheet.create({
  box: { minWidth: 44, marginRight: -THEME.MARGIN.small2 },
  link: { color: THEME.SECONDARY_COLOR, fontWeight: '600', textDecorationLine: 'underline' },
});
