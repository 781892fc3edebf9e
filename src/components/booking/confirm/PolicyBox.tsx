import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import type { Step4Row } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { TermsOfUseServices } from '../../blocks/terms';
import { Checkbox } from '../../choices/Checkbox';
import { BlockView } from '../../layout/BlockView';
import { CustomMarkDown } from '../../text/CustomMarkDown';
import { read } from '../reading';

type Terms = Pick<Step4Row, 'hasTerms' | 'policy'>;

interface PolicyBoxProps {
  policy: NonNullable<Step4Row['policy']>;
  isAccepted: boolean;
  onChange: (isAccepted: boolean) => void;
}

/** The service's own terms: the customer agrees to them before booking, and can read them here. */
function PolicyBox({ policy, isAccepted, onChange }: PolicyBoxProps) {
  const { t, locale } = useTranslations();
  const terms = useAppSelector(policy.terms, isSameText);
  const { words } = policy;
  const sentence = words?.sentence ?? 'MOVING.UNDERSTAND_POLICY';
  const name = words ? t(words.terms) : t('TERMS_AND_POlICY_1').toLocaleLowerCase(locale);
  const canRead = terms.texts.length > 0;
  return (
    <BlockView row horizontal>
      <Checkbox
        checked={isAccepted}
        onChecked={onChange}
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
  );
}

/** What the customer reads, and agrees to, before booking: the same wherever a job is booked. */
export function useTerms({ hasTerms, policy }: Terms = {}) {
  const [isAccepted, accept] = useState(false);
  return {
    isAgreed: !policy || isAccepted,
    terms: (
      <>
        {hasTerms ? <TermsOfUseServices /> : null}
        {policy ? <PolicyBox policy={policy} isAccepted={isAccepted} onChange={accept} /> : null}
      </>
    ),
  };
}

const styles = StyleSheet.create({
  box: { minWidth: 44, marginRight: -THEME.MARGIN.small2 },
  link: { color: THEME.SECONDARY_COLOR, fontWeight: '600', textDecorationLine: 'underline' },
});
