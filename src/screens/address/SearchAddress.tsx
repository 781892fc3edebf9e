/*
 * Turns typed text into a list of address predictions and hands the chosen one to the parent. The
 * hook holds the answer and the loading flag, and is meant to be called by the owner of the view,
 * which passes its result on as props. The view keeps the text and a timer: typing starts the
 * timer, the timer calls search, and the new answer comes back through the props as rows or as a
 * message.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { Spinner } from '@/components/blocks/Spinner';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { convertTextToAddress, type LookUpFailure } from '@/lib/places/places';
import { THEME } from '@/lib/theme';
import { latest } from '@/lib/tools/latest';
import { translate, useTranslations } from '@/lib/translations';
import { say } from '@/platform/focus';
import type { Prediction } from '@/platform/maps';
import { isUnanswered } from './usePlaceFinder';

/** Shorter texts could mean anything. */
const SHORTEST = 4;
/** Each search costs money: it waits until the customer stops typing. */
const PAUSE = 1000;

/** What was found outlives the view: a second look at the search finds it again. */
export function useAddressSearch(mapKey?: string) {
  // Either predictions or a failure, told apart by the 'error' key. The empty list at the start
  // shows neither rows nor a message.
  const [answer, setAnswer] = useState<Prediction[] | LookUpFailure>([]);
  const [isLoading, setLoading] = useState(false);
  // Kept in state so that one wrapper lives as long as the owner; a new one per render would know
  // nothing of the searches already under way.
  const [ask] = useState(() => latest(convertTextToAddress));
  // An answer that arrives after the owner is gone must not set state any more.
  useEffect(() => ask.cancel, [ask]);
  return {
    answer,
    isLoading,
    async search(text: string): Promise<void> {
      setLoading(true);
      const found = await ask(text, mapKey);
      // A search that was overtaken or cancelled brings nothing. It leaves the loading flag on,
      // since the newer search is still running and will clear it. An empty list is truthy and
      // passes as a real answer.
      if (!found) return;
      setAnswer(found);
      setLoading(false);
      // The count is announced for a list alone; a failure has no length and shows up as a status
      // text in the view.
      if (!('error' in found)) say(translate('MAP.FOUND', { t: found.length }));
    },
  };
}

interface SearchAddressProps extends ReturnType<typeof useAddressSearch> {
  /** What the booking asks here. */
  question?: string;
  /** The price that the customer has read may change with the place. */
  isPriceOpen?: boolean;
  /**
   * Gets the prediction as it was found. Its coordinates are still to be looked up by place_id, as
   * findPrediction in usePicker does.
   */
  onChoose: (place: Prediction) => void;
  /** Left out where there is no map. */
  onShowMap?: () => void;
}

/** Finds an address by what the customer types. */
export function SearchAddress({
  question,
  isPriceOpen,
  answer,
  isLoading,
  search,
  onChoose,
  onShowMap,
}: SearchAddressProps) {
  const { t } = useTranslations();
  const [text, setText] = useState('');
  // In state and not in a ref, so that a change of timer runs the cleanup of the effect below.
  const [timer, setTimer] = useState<ReturnType<typeof setTimeout>>();
  // The cleanup sees the timer of its own render: it clears the old one whenever another is set,
  // and the last one on unmount. Without it every pause begun while typing would end in a paid
  // search.
  useEffect(() => () => clearTimeout(timer), [timer]);

  const type = (typed: string) => {
    setText(typed);
    // Spaces at the ends do not count towards the length, though the search gets the text as
    // typed. After "ky dong" (7 characters) a search waits 1000 ms; going back to "ky" (2) within
    // that time sets undefined, which clears the waiting timer and starts no other.
    setTimer(typed.trim().length < SHORTEST ? undefined : setTimeout(() => void search(typed), PAUSE));
  };
  // Splits the answer so that rows and failure text cannot show together: a failure empties the
  // list, and a list leaves no failure.
  const failure = 'error' in answer ? answer : null;
  const places = 'error' in answer ? [] : answer;

  return (
    <BlockView padding={{ top: question ? THEME.MARGIN.large2 : THEME.MARGIN.small2 }} style={styles.page}>
      {question ? (
        <CText bold size={THEME.FONT_SIZE.big} role="heading" aria-level={2} style={styles.question}>
          {question}
        </CText>
      ) : null}
      <CTextInput
        autoFocus
        value={text}
        onChangeText={type}
        maxLength={100}
        placeholder={t('PT1_MAP_CHOOSE_ADDRESS')}
        returnKeyType="done"
        leftIcon={<Icon name="iconSearch" color={THEME.COLOR.black3} style={styles.glass} />}
        inputContainerStyle={styles.input}
        containerStyle={styles.field}
        testID="txtInputAddress"
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        {onShowMap ? (
          <Touchable onPress={onShowMap} testID="btnShowMap" style={styles.row}>
            <Icon name="map-pin" size={24} color={THEME.SECONDARY_COLOR} />
            <CText bold flex color={THEME.SECONDARY_COLOR}>
              {t('MAP.CHOOSE_ON_MAP')}
            </CText>
          </Touchable>
        ) : null}
        {places.map((place, index) => (
          <Touchable
            key={place.place_id}
            onPress={() => onChoose(place)}
            testID={`addressResult_${index}`}
            style={[styles.row, styles.result]}
          >
            <Icon name="map-marker-alt" size={24} />
            <CText flex numberOfLines={2}>
              {place.description}
            </CText>
          </Touchable>
        ))}
        {failure && !isLoading ? (
          <CText color={THEME.COLOR.black3} role="status" style={styles.none}>
            {t(isUnanswered(failure) ? 'MAP.NO_ANSWER' : 'MAP.NOTHING_FOUND')}
          </CText>
        ) : null}
      </ScrollView>
      {isPriceOpen ? <CustomWarning content={t('MAP.WARNING_CHANGE_PRICE')} style={styles.warning} /> : null}
      {isLoading ? (
        <BlockView center pointerEvents="none" style={styles.spinner}>
          <Spinner size="large" />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * The page covers its parent, and the spinner floats over the rows without moving them; its
 * pointerEvents of "none" lets touches through to what lies below.
 */
const styles = StyleSheet.create({
  page: { position: 'absolute', inset: 0, backgroundColor: THEME.COLOR.white },
  question: { paddingHorizontal: THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.small2 },
  field: { paddingHorizontal: THEME.MARGIN.medium2 },
  input: { minHeight: 56 },
  glass: { marginLeft: THEME.MARGIN.medium2, marginRight: -4 },
  rows: { paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.large2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 56, paddingVertical: 10 },
  result: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  warning: { margin: THEME.MARGIN.medium2 },
  none: { paddingVertical: THEME.MARGIN.medium2 },
  spinner: { position: 'absolute', top: 240, left: 0, right: 0 },
});
