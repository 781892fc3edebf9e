/*
 * Shows longer texts in a dialog. `read` passes the title and a drawn `Texts` to `tell` and
 * returns its promise. `Texts` puts each entry into the current language and draws it as a
 * paragraph or, for a list, beside a bullet.
 */
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { Reading } from '@/state/booking/services';
import { BlockView } from '../layout/BlockView';
import { RichText, withoutMarks } from '../panels/RichText';
import { CText } from '../text/CText';

function Texts({ lead, texts, isList }: Reading) {
  const { t, locale } = useTranslations();
  // A string is a key for `t`; anything else carries its own texts by language. The result also
  // serves as React key, so the entries of one reading must differ.
  const write = (text: Reading['texts'][number]) =>
    typeof text === 'string' ? t(text) : getTextWithLocale(text, locale);
  // The lead is drawn by `CText`, not `RichText`, so its marks are removed first.
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      {lead ? (
        <CText bold color={THEME.PRIMARY_COLOR}>
          {withoutMarks(write(lead))}
        </CText>
      ) : null}
      {texts.map(write).map((text) =>
        isList ? (
          <BlockView key={text} row gap={THEME.MARGIN.small3}>
            <BlockView round={8} margin={{ top: 7 }} backgroundColor={THEME.PRIMARY_COLOR} />
            <BlockView flex>
              <RichText text={text} />
            </BlockView>
          </BlockView>
        ) : (
          <RichText key={text} text={text} />
        ),
      )}
    </BlockView>
  );
}

/**
 * Something longer to read, over the screen: how the work is done, what it does not include, terms.
 *
 *     <ProcessButton label={t('…')} onPress={() => read({ title: '…', texts: WORK, isList: true })} />
 */
export const read = (reading: Reading): Promise<void> => tell(reading.title, { content: <Texts {...reading} /> });
