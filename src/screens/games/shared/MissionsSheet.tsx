/*
 * Shows the missions of the running campaign in a sheet, with the turns left above the rows. A tap
 * on a row goes to `begin`, which reports the mission and then follows its `navigateTo`: it closes
 * the sheet, changes to the check-in sheet, or leaves for another screen. Titles, pictures and
 * labels come from the campaign's look, by locale.
 */
import { RichText } from '@/components/panels/RichText';
import type { GameMission } from '@/lib/records/games.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { wayOfCampaign } from '@/state/outside/ways';
import { GameButton } from './GameButton';
import { GameRow } from './GameRow';
import { GameSheet, type SheetProps } from './GameSheet';
import { textColorOn, useGame } from './game';

/** How more turns are earned. */
export function MissionsSheet(sheet: SheetProps) {
  const { t, locale } = useTranslations();
  const { game, look, turns, week, show, report } = useGame();
  const { mission: missions, background } = game.config.general.missionList;
  const { missionsPlate: plate } = look;
  // An empty label leaves the sheet without its footer button.
  const closeLabel = getTextWithLocale(plate?.closeLabel, locale);

  const begin = (mission: GameMission) => {
    const { navigateTo } = mission;
    report({ sheet: 'missions', action: 'DoTheTask', mission });
    // The empty function matters: `leave` in `useSheets` calls `onClose` only when it gets none,
    // as from the footer button.
    if (!navigateTo) return sheet.leave(() => {});
    // No `leave` here, since `show` itself waits until this sheet has gone.
    if (navigateTo === 'CHECK_IN') return show('checkIn');
    // Only 'HOME' is respelled, to 'Home'; other values pass through as they are.
    sheet.leave(wayOfCampaign({ navigateTo: navigateTo === 'HOME' ? 'Home' : navigateTo }, 'Game'));
  };
  return (
    <GameSheet
      {...sheet}
      title={getTextWithLocale(plate?.title, locale) || t('GAME.MISSIONS')}
      titleImage={look.missionsTitle}
      plate={plate?.picture}
      background={background}
      testID="gameMissions"
      footer={
        closeLabel ? (
          <GameButton isWide title={closeLabel} onPress={() => sheet.leave()} testID="btnUnderstood" />
        ) : undefined
      }
    >
      <RichText
        text={t('GAME.TURNS_LEFT', { t: turns })}
        style={{ textAlign: 'center', color: textColorOn(background || look.sheet, look) }}
      />
      {missions.map((mission) => (
        <GameRow
          key={mission.name}
          title={getTextWithLocale(mission.text, locale)}
          text={getTextWithLocale(mission.description, locale)}
          gain={mission.quantity}
          isChecked={mission.name === 'CHECK_IN' && week.isChecked}
          onPress={() => begin(mission)}
          testID={`mission_${mission.name}`}
        />
      ))}
    </GameSheet>
  );
}
