/*
 * Shows one page of the bank and turns what it posts into the caller's callbacks: a failed form,
 * the device's data or an outcome. The page's posts field says which kind to expect; without it,
 * messages other than the failure are ignored. When the component goes, the saved cards are loaded
 * again if the page may have added one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { BrowserInfo } from '@/api/cards';
import { SitePage } from '@/components/blocks/SitePage';
import { Spinner } from '@/components/blocks/Spinner';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import type { CardVerificationResult } from '@/lib/records/money.ts';
import { useTranslations } from '@/lib/translations';
import { getPaymentCardList } from '@/state/payments/cards';
import { useAppDispatch } from '@/state/store';
import { FAILED, type VerificationPage } from './verification';

interface CardVerificationProps {
  page: VerificationPage;
  onOutcome: (outcome: CardVerificationResult) => void;
  onDevice: (browserInfo: BrowserInfo) => void;
  onFail: () => void;
  /** Back to what was typed. */
  onBack: () => void;
}

/**
 * Null for text that is not JSON, and for JSON without fields, such as 5 or null.
 */
function read(text: string): Record<string, unknown> | null {
  try {
    const record: unknown = JSON.parse(text);
    return typeof record === 'object' && record !== null ? (record as Record<string, unknown>) : null;
  } catch {
    return null;
  }
}

/** The card's bank asks its owner, on a page of its own. */
export function CardVerification({ page, onOutcome, onDevice, onFail, onBack }: CardVerificationProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const [isLoading, setLoading] = useState(true);

  const leave = useEffectEvent(() => {
    if (page.mayHaveSaved) void dispatch(getPaymentCardList());
  });
  // Only a cleanup, so it runs however the page is left, also when a new key puts the next page in
  // its place. The effect event sees the last page although the dependencies are empty.
  useEffect(() => () => leave(), []);

  const hear = (text: string) => {
    // Comes before read, since this mark is no JSON and would be dropped there. Pages without
    // posts can send it too.
    if (text === FAILED) return onFail();
    const message = page.posts && read(text);
    if (!message) return;
    if (page.posts === 'device') return onDevice(message as unknown as BrowserInfo);
    const { result, refusalReason } = message as Partial<CardVerificationResult>;
    // Without a result in text the message is dropped and the page stays.
    if (typeof result === 'string') onOutcome({ result, refusalReason });
  };

  return (
    <Screen title={t('ADD_CARD.VERIFICATION')} onBack={onBack} scroll={false} testID="cardVerification">
      <SitePage
        url={page.url}
        html={page.html}
        title={t('ADD_CARD.VERIFICATION')}
        onMessage={hear}
        onStateChange={(state) => setLoading(state.isLoading)}
      />
      {isLoading ? (
        <BlockView center pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Spinner size="large" />
        </BlockView>
      ) : null}
    </Screen>
  );
}
