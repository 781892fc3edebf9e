/*
 * Offers buttons that explain a beauty service: one for each working process that has steps, and
 * one for the tools. The processes come with the service in the store and are opened by read,
 * whereas the tools depend on what this customer has chosen, so showTools fetches them on each tap
 * and shows them in a dialog. kindOf picks the matching part of the service and of the request.
 */
import { StyleSheet } from 'react-native';
import { getBeautyAccessories } from '@/api/beauty';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { byCountry } from '@/lib/globals';
import type { BeautyTool } from '@/lib/records/beauty.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { type Customer, packageOf } from './choices';
import { kindOf } from './slice';

/** What is not needed for this choice stays in the bag. */
function Tools({ tools }: { tools: readonly BeautyTool[] }) {
  // Tools marked isDisabled are dimmed and not left out, so the whole list stays in view.
  const { t, locale } = useTranslations();
  return (
    <BlockView gap={12}>
      <CText center>{t('BEAUTY_SERVICE.DES_LIST_TOOLS')}</CText>
      <Grid columns={2} gap={12}>
        {tools.map(({ title, image, isDisabled }) => (
          <BlockView key={title.en} style={[styles.tool, isDisabled && styles.off]}>
            <FastImage source={{ uri: image }} resizeMode="cover" style={styles.picture} />
            <CText center>{getTextWithLocale(title, locale)}</CText>
          </BlockView>
        ))}
      </Grid>
    </BlockView>
  );
}

/**
 * Fetches the tools for the choices of one customer. The request holds a single package, put under
 * the key that kindOf names for this kind of service.
 */
const showTools =
  (customer: Customer): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    // Read at the moment of the tap, so the request reflects the current choices and not those of
    // an earlier render.
    const state = getState();
    const { data, error } = await withLoading(() =>
      getBeautyAccessories({
        serviceName: state.postTask.service?.name ?? '',
        [kindOf(state).detail]: { packages: [packageOf(state, customer)] },
      }),
    );
    // An empty list counts as an answer, not as a failure: it passes this check and then opens no
    // dialog. Without data the error is handled and nothing is shown.
    if (!data) return handleError(error);
    if (data.length > 0) await tell('BEAUTY_SERVICE.LIST_TOOLS', { content: <Tools tools={data} /> });
  };

/** How it is done, and with what. */
export function About({ customer, hasChosen }: { customer: Customer; hasChosen: boolean }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Any missing link in this chain gives undefined, and then no process buttons are drawn.
  const processes = useAppSelector(
    (state) => state.postTask.service?.detailService?.[kindOf(state).offer]?.workingProcesses,
  );
  // A process without steps gets no button, since there would be nothing to read. The tools button
  // needs both a choice, which the request is built from, and a country with extras.
  return (
    <BlockView gap={8}>
      {processes
        ?.filter(({ steps }) => steps.length > 0)
        .map(({ title, steps }) => (
          <ProcessButton
            key={title.en}
            label={getTextWithLocale(title, locale)}
            onPress={() =>
              read({
                title: 'BEAUTY_SERVICE.BEAUTY_PROCESS',
                texts: steps.map(({ description }) => description),
                isList: true,
              })
            }
          />
        ))}
      {hasChosen && byCountry(HAS_EXTRAS) ? (
        <ProcessButton label={t('BEAUTY_SERVICE.LIST_TOOLS')} onPress={() => dispatch(showTools(customer))} />
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  tool: { flex: 1, gap: 4 },
  off: { opacity: 0.4 },
  picture: { width: '100%', aspectRatio: 1.3, borderRadius: 15 },
});
