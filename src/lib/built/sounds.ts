// Built by scripts/sounds/build.ts. Change the sounds there, not here.

export type Sound = { readonly source: number; readonly loop: boolean };

/**
 * Takes `load` as a function so that building the table runs no `require`; an entry holds only its
 * loop flag and the way to its asset.
 */
const sound = (loop: boolean, load: () => number): Sound => ({
  loop,
  // A getter, so the asset is asked for at the first read and not at import. Spreading or copying
  // an entry reads it too, and so loads it.
  get source() {
    return load();
  },
});

/**
 * The key is only a name: `bells.mp3` loads a `.wav`. Each path stays a literal inside its own
 * `require`, since the bundler has to find the assets without running the code.
 */
export const sounds = {
  'bells.mp3': sound(false, () => require('../../../assets/sounds/bells.wav')),
  'notify.mp3': sound(false, () => require('../../../assets/sounds/notify.wav')),
  'id_bells.mp3': sound(false, () => require('../../../assets/sounds/id_bells.wav')),
  'id_notify.mp3': sound(false, () => require('../../../assets/sounds/id_notify.wav')),
  click: sound(false, () => require('../../../assets/sounds/click.wav')),
  win: sound(false, () => require('../../../assets/sounds/win.wav')),
  'sound-win': sound(false, () => require('../../../assets/sounds/sound_win.wav')),
  'sound-lose': sound(false, () => require('../../../assets/sounds/sound_lose.wav')),
  soundRingtone: sound(true, () => require('../../../assets/sounds/sound_ringtone.wav')),
  soundRingback: sound(true, () => require('../../../assets/sounds/sound_ringback.wav')),
  soundBusy: sound(false, () => require('../../../assets/sounds/sound_busy.wav')),
  christmas: sound(true, () => require('../../../assets/sounds/christmas.wav')),
  'look-back': sound(true, () => require('../../../assets/sounds/look_back.wav')),
  ramada: sound(true, () => require('../../../assets/sounds/ramada.wav')),
  songkran: sound(true, () => require('../../../assets/sounds/songkran.wav')),
  'sound-game': sound(true, () => require('../../../assets/sounds/sound_game.wav')),
};

export type SoundName = keyof typeof sounds;
