/*
 * Searches the catalogue by text and remembers the searches that found something. The typed text
 * and the wanted text are separate states: typing reaches the wanted one after a pause, while
 * submitting, the search icon or a recent search sets it at once. A wanted text mounts Found,
 * which loads the pages and stores the text in the userRewards slice; without one, the recent
 * searches of that slice are shown.
 */
import './texts';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CTextInput } from '@/components/inputs/CTextInput';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { usePages } from '@/lib/backend/loaded';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { catalogue } from './lists';
import { RewardList } from './RewardList';
import { userRewards, withSearch } from './slice';

/** Nobody is asked at each letter. */
const PAUSE = 1200;

function RecentSearches({ onSearch }: { onSearch: (text: string) => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const texts = useAppSelector(userRewards.select((state) => state.listSearchOfReward));
  // Removes by exact spelling, which is enough because withSearch keeps no two texts that differ
  // just in upper and lower case.
  const forget = (text: string) => dispatch(userRewards.actions.setListSearch(texts.filter((other) => other !== text)));
  if (texts.length === 0) return null;
  return (
    <BlockView gap={THEME.MARGIN.small2}>
      <CText bold size={THEME.FONT_SIZE.large} role="heading" aria-level={2} testID="txtRecentSearches">
        {t('ZUREWARD_RECENT_SEARCHES')}
      </CText>
      <BlockView row wrap gap={THEME.MARGIN.small2}>
        {texts.map((text) => (
          <BlockView key={text} row horizontal style={styles.chip}>
            <Touchable onPress={() => onSearch(text)} style={styles.text} testID={`recent_${text}`}>
              <CText numberOfLines={1}>{text}</CText>
            </Touchable>
            <IconButton
              bold
              name="icClose"
              size={14}
              color={THEME.COLOR.black3}
              label={t('REWARDS.FORGET', { t: text })}
              onPress={() => forget(text)}
              testID={`forget_${text}`}
            />
          </BlockView>
        ))}
      </BlockView>
    </BlockView>
  );
}

/**
 * Mounted anew for each text through its key, so the state of one search does not carry over into
 * the next.
 */
function Found({ text }: { text: string }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const found = usePages(catalogue, { filterBy: { searchText: text } });
  const texts = useAppSelector(userRewards.select((state) => state.listSearchOfReward));
  // Only what has found something is worth another search.
  const isWorth = Boolean(found.data?.length) && texts[0] !== text;
  // Storing the text puts it first in texts, so isWorth turns false and the effect rests. Without
  // the test of texts[0] it would go round endlessly, since withSearch returns a new array at each
  // call. A search for "coffee" after "Coffee" still passes that test, and withSearch then swaps
  // the old spelling for the new.
  useEffect(() => {
    if (isWorth) dispatch(userRewards.actions.setListSearch(withSearch(texts, text)));
  }, [isWorth, dispatch, texts, text]);
  return <RewardList {...found} empty={{ picture: 'imgRewardSearch', message: t('REWARDS.NOT_FOUND', { t: text }) }} />;
}

/** Finds rewards by their names and brands. */
export default function SearchRewards() {
  const { t } = useTranslations();
  const [typed, type] = useState('');
  const [wanted, look] = useState('');
  const text = typed.trim();
  // The cleanup cancels the waiting timer at each change, so "cof" followed within 1200 ms by
  // "coffee" searches for "coffee" alone. The effect depends on the trimmed text, so a trailing
  // space does not start the wait again.
  useEffect(() => {
    if (!text) return undefined;
    const timer = setTimeout(() => look(text), PAUSE);
    return () => clearTimeout(timer);
  }, [text]);
  // Skips the pause. A timer for the same text may still fire later, but it sets the wanted text
  // to the value it already has, which changes nothing.
  const search = (next: string) => {
    Keyboard.dismiss();
    type(next);
    if (next.trim()) look(next.trim());
  };
  return (
    <Screen title={t('REWARDS.SEARCH')} scroll={false}>
      <CTextInput
        autoFocus
        value={typed}
        onChangeText={(next) => {
          // The field keeps the raw text. Trimming it here would swallow the space typed before a
          // second word.
          type(next);
          // An emptied field asks for nothing: the last searches come back.
          if (!next.trim()) look('');
        }}
        onSubmitEditing={() => search(typed)}
        returnKeyType="search"
        placeholder={t('VOUCHERS_SEARCHES')}
        rightIcon={<IconButton name="iconSearch" size={20} label={t('SEARCH')} onPress={() => search(typed)} />}
        testID="btnSearchVouchers"
      />
      {wanted ? (
        <Found key={wanted} text={wanted} />
      ) : (
        <KeyboardAware style={styles.fill} contentContainerStyle={styles.start}>
          <RecentSearches onSearch={search} />
          <EmptyState picture="imgRewardSearch" message={t('ZUREWARD_SEARCH')} />
        </KeyboardAware>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  start: { flexGrow: 1, padding: THEME.MARGIN.medium2 },
  chip: { borderRadius: THEME.BORDER_RADIUS_XXL, backgroundColor: THEME.COLOR.grey2, maxWidth: '100%' },
  text: { flexShrink: 1, minHeight: 44, justifyContent: 'center', paddingLeft: 16 },
});
