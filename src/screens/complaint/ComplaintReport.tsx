/*
 * Shows a filed complaint again, read only, from what the route brings along. The form's own field
 * list decides which answers appear and in what order; each answer is turned into text by its kind
 * and given to a row, and empty rows vanish. Photos come last and open in a full view.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { BlockView } from '@/components/layout/BlockView';
import { RatingStars } from '@/components/rating/RatingStars';
import { CText } from '@/components/text/CText';
import { TypeReport } from '@/lib/constants/feedback.ts';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { ScreenProps } from '@/lib/navigation';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { unFormatMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { ComplaintPage } from './ComplaintPage';
import { fieldsOf } from './forms';

interface ReportDetailRowProps {
  title?: string;
  /**
   * A string is shown as one bold text, a list as chips.
   */
  content?: string | readonly string[];
  testID: string;
}

/**
 * Draws one answer under its title. The entries of a list serve as keys, so they must differ; the
 * form's toggle never adds the same text twice.
 */
function ReportDetailRow({ title, content, testID }: ReportDetailRowProps) {
  // Covers undefined, an empty string and an empty list, so a question left open doesn't leave its
  // title behind.
  if (!content?.length) return null;
  return (
    <BlockView style={styles.row}>
      {title ? <CText color={THEME.COLOR.black3}>{title}</CText> : null}
      {typeof content === 'string' ? (
        <CText bold testID={testID}>
          {content}
        </CText>
      ) : (
        <BlockView row wrap gap={THEME.MARGIN.small2}>
          {content.map((entry, index) => (
            <CText key={entry} style={styles.chip} testID={`${testID}_${index}`}>
              {entry}
            </CText>
          ))}
        </BlockView>
      )}
    </BlockView>
  );
}

function ReportImages({ images }: { images: readonly string[] }) {
  const { t } = useTranslations();
  // The index of the opened photo, or null while none is open. The first photo has index 0, so the
  // checks below compare with null and don't test for truth.
  const [shown, show] = useState<number | null>(null);
  return (
    <BlockView style={styles.row}>
      <CText color={THEME.COLOR.black3}>{t('LABEL_IMAGES')}</CText>
      <BlockView row wrap gap={THEME.MARGIN.small3}>
        {images.map((uri, index) => (
          <Touchable
            key={uri}
            onPress={() => show(index)}
            aria-label={t('COMPLAIN.PHOTO', { t: index + 1 })}
            testID={`reportImage_${index}`}
          >
            <CachedImage source={{ uri }} resizeMode="cover" style={styles.photo} />
          </Touchable>
        ))}
      </BlockView>
      <ImageZoomView
        images={images.map((uri) => ({ uri }))}
        imageIndex={shown ?? 0}
        visible={shown !== null}
        onRequestClose={() => show(null)}
      />
    </BlockView>
  );
}

/** A complaint as the customer has filed it. */
export default function ComplaintReportScreen({ route: { params } }: ScreenProps<'ComplaintReport'>) {
  const { t, locale } = useTranslations();
  const money = useMoney();
  const { task, askerComplaint } = params;
  const { type, reason, createdAt, reportData } = askerComplaint;
  // Times are written in the zone of the task, wherever the phone is now.
  const timezone = zoneOf(task);
  const writeTime = (date: string) => {
    const text = DateTimeHelpers.formatToString({ date, timezone, typeFormat: TypeFormatDate.DateTimeFullWithDay });
    // The capital must be set on the text before the zone is added to it.
    return DateTimeHelpers.withGMT(capitalizeFirst(text), timezone);
  };
  // The form stores the amount as formatted text, so it is turned back into a number before money
  // writes it with the currency of the task. An empty amount stays empty, and its row is left out.
  const writeWorth = (amount: string) => amount && money(unFormatMoney(amount), currencyOf(task).sign);
  // For the type Other the customer's own description is the better title. If it is empty, or for
  // another type, the reason is shown in the present language.
  const title = (type === TypeReport.Other && reportData.description) || getTextWithLocale(reason, locale);
  return (
    <ComplaintPage service={task.service} title={title}>
      <BlockView gap={THEME.MARGIN.tiny2}>
        <CText bold role="heading" aria-level={1} size={THEME.FONT_SIZE.big} testID="txtComplaintTitle">
          {title}
        </CText>
        <CText size={12} color={THEME.COLOR.black3}>
          {writeTime(createdAt)}
        </CText>
      </BlockView>
      {task.rate?.rate ? <RatingStars count={task.rate.rate} size={24} /> : null}
      {fieldsOf(type).map(({ kind, name, label, testIDs: [, testID] }) => {
        // Fields and answers share their names, which is what links a question to its answer here.
        const value = reportData[name];
        // The second test id belongs to this page, the first to the form. A field without a second
        // one is not shown here.
        if (!testID) return null;
        const write = kind === 'time' ? writeTime : kind === 'amount' ? writeWorth : String;
        // Only strings are written anew, so the writers of times and amounts never meet undefined.
        // Chips pass unchanged: the form has stored them as translated texts, not as keys to
        // translate.
        const content = typeof value === 'string' ? write(value) : value;
        return <ReportDetailRow key={name} title={label && t(label)} content={content} testID={testID} />;
      })}
      {reportData.images?.length ? <ReportImages images={reportData.images} /> : null}
    </ComplaintPage>
  );
}

/**
 * The line above a row is its own upper border, so a row that is left out takes its line along.
 */
const styles = StyleSheet.create({
  row: {
    gap: THEME.MARGIN.small,
    paddingTop: THEME.MARGIN.medium,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  chip: {
    paddingVertical: THEME.MARGIN.tiny3,
    paddingHorizontal: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  photo: { width: 72, height: 72, borderRadius: THEME.BORDER_RADIUS_MS },
});
