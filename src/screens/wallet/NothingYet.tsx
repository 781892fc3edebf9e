/*
 * Draws the centred picture, title and optional note that stand in for an empty list. The caller
 * decides when the list is empty; CardListTab shows this only after its request has answered.
 */
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';

export interface NothingYetProps {
  picture: PictureName;
  /**
   * A translation key and not finished text, as content is too; both are translated here.
   */
  title: TextKey;
  /**
   * Without it there is no second text and no gap for one.
   */
  content?: TextKey;
}

/** A list of the wallet that has nothing to show. */
export function NothingYet({ picture, title, content }: NothingYetProps) {
  const { t } = useTranslations();
  return (
    <BlockView center gap={THEME.MARGIN.tiny3} padding={{ top: THEME.MARGIN.medium2 }}>
      <Picture name={picture} width={150} />
      <CText bold center size={THEME.FONT_SIZE.large} margin={{ top: THEME.MARGIN.medium2 }}>
        {t(title)}
      </CText>
      {content ? (
        <CText center color={THEME.COLOR.black3}>
          {t(content)}
        </CText>
      ) : null}
    </BlockView>
  );
}
