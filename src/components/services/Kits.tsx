/*
 * Gives a button that opens a dialog with groups of things in tabs, each thing with its picture
 * and description. The button drops empty groups and passes the others to the dialog's content,
 * which keeps the open tab as its own state. Tabs only change what is shown; nothing goes back to
 * the caller.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { tell } from '@/lib/dialogs/dialogs';
import type { KitGroup } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';
import { ProcessButton } from '../booking/ProcessButton';
import { PillTabs } from '../choices/PillTabs';
import { FastImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface KitsProps {
  /**
   * Names must be unique, since a tab finds its group by name and the first match wins.
   */
  groups: readonly KitGroup[];
  note?: string;
}

/** Opens what a team brings along: its tools, its cleaning products. */
export function KitsButton({ title, groups, ...kits }: KitsProps & { title: PlainKey }) {
  const { t } = useTranslations();
  // An empty group would be a tab with nothing below it.
  const filled = groups.filter(({ data }) => data.length > 0);
  // Without anything to show there is no button, rather than one that opens an empty dialog.
  if (filled.length === 0) return null;
  // The title is a key, not a text: it is translated here for the label, but goes to the dialog as
  // it is.
  return (
    <ProcessButton
      icon="toolbox"
      label={t(title)}
      onPress={() => tell(title, { content: <Kits {...kits} groups={filled} />, button: 'CLOSE' })}
    />
  );
}

function Kits({ groups, note }: KitsProps) {
  const { locale } = useTranslations();
  const [chosen, choose] = useState('');
  // A name that no group has falls back to the first group, so a tab is marked even if the chosen
  // group is no longer in the list.
  const shown = groups.find(({ name }) => name === chosen) ?? groups[0];
  // Reached only with an empty list. The button never passes one, but the type allows it, and the
  // code below needs a group.
  if (!shown) return null;
  // The thin line stands above each thing but the first, so three things have two lines between
  // them.
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      {note ? <CText color={THEME.COLOR.black3}>{note}</CText> : null}
      <PillTabs
        tabs={groups.map(({ name, text }) => ({ name, title: getTextWithLocale(text, locale) }))}
        chosen={shown.name}
        onChoose={({ name }) => choose(name)}
      />
      <BlockView>
        {shown.data.map(({ name, text, description, image }, index) => (
          <Fragment key={name}>
            {index > 0 ? <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} /> : null}
            <BlockView row horizontal gap={THEME.MARGIN.medium} padding={{ vertical: THEME.MARGIN.small3 }}>
              <FastImage source={{ uri: image }} resizeMode="contain" style={styles.picture} />
              <BlockView flex>
                <CText bold>{getTextWithLocale(text, locale)}</CText>
                <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
                  {getTextWithLocale(description, locale)}
                </CText>
              </BlockView>
            </BlockView>
          </Fragment>
        ))}
      </BlockView>
    </BlockView>
  );
}

/**
 * A fixed square keeps the texts aligned, whatever the shape of the pictures, which are fitted
 * into it whole.
 */
const styles = StyleSheet.create({ picture: { width: 56, height: 56 } });
