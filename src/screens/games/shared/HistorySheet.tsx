/*
 * Lists the gifts a customer has received and the turns that came in, on two tabs of one sheet. A
 * table gives each tab its label, its request and its date text, so the same list serves both. The
 * chosen tab is kept inside the sheet; its entries are loaded for the current campaign and drawn
 * as rows, or replaced by a hint to the missions when there are none. A gift that leads somewhere
 * closes the sheet first and goes there afterwards.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { getHistoryReceiveRewardAPI, getHistoryReceiveSpinAPI } from '@/api/games';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { ReceivedReward, ReceivedSpin } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { wayOfCampaign } from '@/state/outside/ways';
import { GameButton } from './GameButton';
import { GameRow } from './GameRow';
import { GameSheet, type SheetProps } from './GameSheet';
import { useGame } from './game';

/**
 * The order of the keys is the order of the tabs, and the keys serve as sheet names in reports. A
 * further side needs a label, a request and a date text here.
 */
const SIDES = {
  gifts: { tab: 'GAME.GIFTS', call: getHistoryReceiveRewardAPI, date: 'GAME.FOUND_ON' },
  turns: { tab: 'GAME.TURNS', call: getHistoryReceiveSpinAPI, date: 'GAME.RECEIVED_ON' },
} as const;
type Side = keyof typeof SIDES;
/**
 * One shape for both answers: quantity and navigateTo are optional, so a row shows a gain or can
 * be pressed only where the entry has what it takes.
 */
type Entry = Omit<ReceivedSpin, 'quantity'> &
  Partial<Pick<ReceivedSpin, 'quantity'> & Pick<ReceivedReward, 'navigateTo'>>;

/** What the customer has found, and where the turns came from. */
export function HistorySheet({ side, ...sheet }: SheetProps & { side: Side }) {
  const { t } = useTranslations();
  const { look } = useGame();
  // The height is fixed by the window, 560 of 800, so the sheet does not jump when a tab with
  // fewer entries is chosen.
  const { height } = useWindowDimensions();
  return (
    <GameSheet
      {...sheet}
      height={0.7 * height}
      title={t('GAME.HISTORY')}
      titleImage={look.historyTitle}
      testID="gameHistory"
    >
      <History first={side} leave={sheet.leave} />
    </GameSheet>
  );
}

function History({ first, leave }: { first: Side; leave: SheetProps['leave'] }) {
  const { t } = useTranslations();
  const { report } = useGame();
  // The given side is only the starting tab; after that the customer's choice counts. As the key
  // of Entries it mounts a new list on each change, so one side's entries are not shown under the
  // other's tab.
  const [side, choose] = useState(first);
  return (
    <>
      <BlockView row role="tablist" style={styles.tabs}>
        {(Object.keys(SIDES) as Side[]).map((name) => (
          <Touchable
            key={name}
            role="tab"
            aria-selected={name === side}
            onPress={() => {
              report({ sheet: name, action: 'Choose' });
              choose(name);
            }}
            testID={`tab_${name}`}
            style={[styles.tab, name === side && styles.chosen]}
          >
            <CText bold center>
              {t(SIDES[name].tab)}
            </CText>
          </Touchable>
        ))}
      </BlockView>
      <Entries key={side} side={side} leave={leave} />
    </>
  );
}

function Entries({ side, leave }: { side: Side; leave: SheetProps['leave'] }) {
  const { t, locale } = useTranslations();
  const { game, look, show, report } = useGame();
  const { call, date } = SIDES[side];
  const { height } = useWindowDimensions();
  // The campaign's own words for an empty list concern gifts only. For turns, or where the
  // campaign has none, all three are undefined and the translated defaults step in. Inside the
  // list below, title is the entry's own.
  const { title, content, buttonText } = (side === 'gifts' && look.empty) || {};
  const entries = useLoaded<[string], Entry[]>(call, game._id);
  return (
    <LoadedPage {...entries} skeleton={<Skeleton shape="cards" />}>
      {(list) =>
        list.length ? (
          list.map(({ _id, title, image, createdAt, quantity, navigateTo }) => {
            // Undefined for an entry that leads nowhere. The row then gets no onPress, so it has
            // no arrow and cannot be pressed.
            const way = navigateTo ? wayOfCampaign({ navigateTo }, 'Game') : undefined;
            const open = () => {
              report({ sheet: 'gifts', action: 'ViewGiftDetail' });
              // Handed to leave instead of being called here, so the way is taken once the sheet
              // has left and not while it still covers the screen.
              leave(way);
            };
            return (
              <GameRow
                key={_id}
                image={image}
                title={getTextWithLocale(title, locale)}
                text={t(date, {
                  t: DateTimeHelpers.formatToString({ date: createdAt, typeFormat: TypeFormatDate.DateShort }),
                })}
                gain={quantity}
                onPress={way && open}
                testID={`${side}_${_id}`}
              />
            );
          })
        ) : (
          <BlockView center gap={6} padding={{ vertical: 16 }} testID="gameHistoryEmpty">
            <Picture name="listGiftEmpty" height={0.16 * height} />
            <CText bold center size={18} margin={{ top: 12 }}>
              {getTextWithLocale(title, locale) || t(side === 'gifts' ? 'GAME.NO_GIFTS' : 'GAME.NO_TURNS')}
            </CText>
            <CText center margin={{ bottom: 18 }}>
              {getTextWithLocale(content, locale) || t('GAME.DO_MISSIONS')}
            </CText>
            <GameButton
              title={getTextWithLocale(buttonText, locale) || t('GAME.SEE_MISSIONS')}
              onPress={() => show('missions')}
              width={200}
              testID="btnSeeMissions"
            />
          </BlockView>
        )
      }
    </LoadedPage>
  );
}

const styles = StyleSheet.create({
  tabs: { padding: 4, borderRadius: THEME.BORDER_RADIUS_MS, backgroundColor: THEME.COLOR.lightOrange },
  tab: { flex: 1, minHeight: 44, justifyContent: 'center', borderRadius: 11 },
  chosen: { backgroundColor: THEME.COLOR.white },
});
