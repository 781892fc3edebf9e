/*
 * Turns the sound of the games on or off from one picture. What it shows comes from `isMuteAudio`
 * in the slice, and a tap goes back there through `muteGames`, which sets `isMuteAudio` and
 * `isSilenced` alike.
 */
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PictureButton, type PictureButtonProps } from './PictureButton';
import { gameCampaign, muteGames } from './slice';

interface MusicButtonProps extends Pick<PictureButtonProps, 'size' | 'testID'> {
  /** Addresses of its pictures. */
  on: string;
  off: string;
  report: (action: 'TurnOnVolume' | 'TurnOffVolume') => unknown;
}

/** Whether the games of this phone are heard. */
export function MusicButton({ on, off, report, ...button }: MusicButtonProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isMuted = useAppSelector(gameCampaign.select(({ isMuteAudio }) => isMuteAudio));
  const turn = () => {
    // Names the change, not the present state: while muted, a tap reports 'TurnOnVolume'.
    report(isMuted ? 'TurnOnVolume' : 'TurnOffVolume');
    dispatch(muteGames(!isMuted));
  };
  return (
    <PictureButton
      {...button}
      source={{ uri: isMuted ? off : on }}
      role="switch"
      aria-checked={!isMuted}
      aria-label={t('GAME.MUSIC')}
      onPress={turn}
    />
  );
}
