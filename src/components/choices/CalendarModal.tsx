/*
 * Shows a month calendar in a modal that its owner opens through a ref, with all settings in one
 * config. `open` stores that config; a pressed day is written into it as `currentDate`; the
 * confirm button passes this date to `onConfirm` and closes. Dates go to the calendar through
 * `toDay` and come back through `startOfDay`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { MonthCalendar } from './MonthCalendar';
import { startOfDay, toDay } from './monthGrid';

export interface CalendarConfig {
  title?: string;
  /** The chosen day; the calendar opens on its month. */
  currentDate?: Date;
  minDate?: Date;
  maxDate?: Date;
  /**
   * Called by the confirm button only, with undefined where no day was given or pressed.
   */
  onConfirm?: (date?: Date) => void;
}

export interface CalendarModalHandle {
  open(config: CalendarConfig): void;
  close(): void;
}

/** Lets the customer choose a day, by the device's own clock. */
export function CalendarModal({ ref }: { ref?: Ref<CalendarModalHandle> }) {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  // `opening` is the key of the calendar. Each `open` raises it, so the calendar mounts afresh and
  // keeps no state from the last time.
  const [{ config, opening }, setState] = useState<{ config: CalendarConfig; opening: number }>({
    config: {},
    opening: 0,
  });
  const { title, currentDate, minDate, maxDate, onConfirm } = config;

  useImperativeHandle(ref, () => ({
    open: (next) => {
      // Replaces the whole config, so a title or limit of an earlier opening does not linger.
      setState((state) => ({ config: next, opening: state.opening + 1 }));
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));

  const confirm = () => {
    // Where no day was pressed, this is the very date passed to `open`, with its time of day; a
    // pressed day comes from `startOfDay`.
    onConfirm?.(currentDate);
    modal.current?.close();
  };
  return (
    <CModal ref={modal} title={title} scrolls={false}>
      <BlockView height={0.55 * DeviceHelper.WINDOW.HEIGHT}>
        <ScrollView style={styles.calendar}>
          <MonthCalendar
            key={opening}
            selected={currentDate && toDay(currentDate)}
            minDay={minDate && toDay(minDate)}
            maxDay={maxDate && toDay(maxDate)}
            onSelect={(day) =>
              setState((state) => ({ ...state, config: { ...state.config, currentDate: startOfDay(day) } }))
            }
          />
        </ScrollView>
        <PrimaryButton title={t('CONFIRM')} onPress={confirm} style={{ marginTop: THEME.MARGIN.small }} />
      </BlockView>
    </CModal>
  );
}

const styles = StyleSheet.create({ calendar: { flex: 1 } });
