/*
 * Draws a written message as a bubble, with its links made pressable and, for the other side's
 * messages, a translation below. The text is cut at its links and the parts are put back in order
 * inside one selectable text. `footOf` gives the bubble a sign of sending for as long as a message
 * is on its way and hasn't failed.
 */
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { BlockView } from '@/components/layout/BlockView';
import { asLink } from '@/components/text/asLink';
import { CText } from '@/components/text/CText';
import { openUrl } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Bubble } from './Bubble';
import { type Line, writtenIn } from './lines';

/**
 * The group makes `split` keep the links, which therefore stand at odd indexes: `see LINK, ok`
 * gives `see `, the link and `, ok`. The last character can't be one of the marks in the second
 * set, so the comma stays outside.
 */
const LINK = /(https?:\/\/[^\s<>"]+[^\s<>".,;:!?)])/i;

const Sending = () => {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal gap={2} style={styles.sending} testID="messageSending">
      <Spinner size="small" color={THEME.COLOR.black3} style={styles.spinner} />
      <CText flexShrink size={THEME.FONT_SIZE.tiny}>
        {t('CHAT_FAV.SENDING')}
      </CText>
    </BlockView>
  );
};

/** What a message on its way shows in place of its hour. */
export const footOf = ({ outgoing }: Line) => (outgoing && !outgoing.hasFailed ? <Sending /> : undefined);

/** What somebody has written: text and links, whatever marks it holds. */
export function Words({ line }: { line: Line }) {
  const { t } = useTranslations();
  const { translatedText } = line.message;
  const text = writtenIn(line.message);
  // A message without written text draws no bubble, not even if it has a translation.
  if (!text) return null;
  return (
    <Bubble line={line} foot={footOf(line)}>
      <BlockView style={styles.words}>
        <CText selectable>
          {text.split(LINK).map((part, index) =>
            index % 2 ? (
              <CText key={index} {...asLink(() => openUrl(part))} style={styles.link}>
                {part}
              </CText>
            ) : (
              part
            ),
          )}
        </CText>
        {translatedText && !line.isMine ? (
          <CText italic color={THEME.COLOR.black3} testID="messageTranslated">
            {t('TRANSLATED', { t: translatedText })}
          </CText>
        ) : null}
      </BlockView>
    </Bubble>
  );
}

const styles = StyleSheet.create({
  sending: { minHeight: 20, marginLeft: 'auto' },
  words: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
  spinner: { transform: [{ scale: 0.6 }] },
});
