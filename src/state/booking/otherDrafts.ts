import { currentScreen, isTab, onScreenChange } from '@/lib/navigation';
import { bookingOf, type KnownSlice, knownSlices, restoreBooking, slice } from '@/state/slice';
import type { AppThunk, RootState } from '@/state/store';
import { getDraftKey, setDraftKey } from './postTask';
import { loadService } from './services';

// The booking drafts that the customer has left. Each one is kept with its key (see `getDraftKey`) until its entry point or
// its page is opened again, or until something is booked.

/** All choices of a draft, by slice. */
export type DraftSlices = ReturnType<typeof bookingOf>;
export type Drafts = Readonly<Record<string, DraftSlices>>;

declare module '@/state/slice' {
  interface RootState {
    otherDrafts?: { drafts: Drafts };
  }
}

const MAX_DRAFTS = 8;

/** The part of a draft that a restart keeps. */
const getSavedSlices = (slices: DraftSlices): DraftSlices =>
  Object.fromEntries(
    Object.entries(slices).flatMap(([name, state]) => {
      const known: KnownSlice | undefined = knownSlices.get(name);
      return known?.saved === false ? [] : [[name, { ...state, ...known?.atRest?.(state) }]];
    }),
  );

const otherDrafts = slice(
  'otherDrafts',
  {
    of: 'visitor',
    saved: true,
    atRest: ({ drafts }) => ({
      drafts: Object.fromEntries(Object.entries(drafts).map(([key, slices]) => [key, getSavedSlices(slices)])),
    }),
  },
  { drafts: {} },
  { setDrafts: 'drafts' },
);

export const { setDrafts } = otherDrafts.actions;
export const getOtherDrafts = (state: RootState): Drafts => otherDrafts.read(state).drafts;

/** The draft on screen. Its price may change before it is shown again. */
export function getCurrentDraft(state: RootState): DraftSlices {
  const slices = bookingOf(state);
  return { ...slices, postTask: { ...slices.postTask, isLoadingPrice: false, pricedFor: null } };
}

/** After a restart, the choices of a draft are only known once the code of its service is loaded. */
export const loadCurrentDraft = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  await loadService(getState().postTask.service?.name).catch(() => undefined);
};

/** Keeps the current draft for later and opens the one with this key. False if there is none. */
export const switchDraft =
  (key: string): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { draftKey } = getState().postTask;
    if (key === draftKey) return true;
    const { [key]: draft, ...others } = getOtherDrafts(getState());
    const kept = draftKey ? { ...others, [draftKey]: getCurrentDraft(getState()) } : others;
    dispatch(setDrafts(Object.fromEntries(Object.entries(kept).slice(-MAX_DRAFTS))));
    if (draft) dispatch(restoreBooking(getState(), draft));
    return Boolean(draft);
  };

/** From now on, the tile of the service opens this draft, not the one that was begun there. */
export const moveDraftToTile = (): AppThunk => (dispatch, getState) => {
  const { service } = getState().postTask;
  if (!service) return;
  const key = getDraftKey(service._id);
  const { [key]: _replaced, ...others } = getOtherDrafts(getState());
  dispatch(setDrafts(others));
  dispatch(setDraftKey(key));
};

// --- Pages ------------------------------------------------------------------------------------------------------

// A message can open a booking above the steps of another one. After "Back", the step below shows its own draft again.

/** The key of the draft that each page showed when the customer left it. */
const draftKeys = new Map<string | undefined, string | null>();
let page: ReturnType<typeof currentScreen>;

/** Remembers the draft of the current page. Called before a draft begins whose own page opens only afterwards. */
export const rememberPageDraft = (): AppThunk => (_dispatch, getState) => {
  if (page) draftKeys.set(page.key, getState().postTask.draftKey);
  page = undefined;
};

export const restoreDraftsWithPages = (): AppThunk => (dispatch, getState) => {
  page = currentScreen();
  onScreenChange(() => {
    dispatch(rememberPageDraft());
    page = currentScreen();
    const key = draftKeys.get(page?.key);
    if (key && page && !isTab(page.name) && key in getOtherDrafts(getState())) dispatch(switchDraft(key));
  });
};
