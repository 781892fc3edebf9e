import { AlertHolder, type CAlertAction } from '@/lib/dialogs/holders';
import { callSupport } from '@/lib/links';
import { go, hasScreen } from '@/lib/navigation';
import type { ApiError } from '@/lib/records/foundation.ts';
import type { TextKey } from '@/lib/translations';

interface Refusal {
  message: TextKey;
  /** What the customer can do besides closing it. */
  way?: 'support' | 'activation';
  /** Milliseconds that the dialog gets to leave before support opens. */
  supportDelay?: number;
}

const MISMATCH: Refusal = { message: 'DIALOG.USERNAME_PASSWORD_INCORRECT' };
const INACTIVE: Refusal = { message: 'LOGIN_MESSAGE_ACCOUNT_ACTIVE', way: 'activation' };

/** Why an account is not opened, by the backend's code. */
const REFUSALS: Partial<Record<string, Refusal>> = {
  INVALID_PASSWORD: MISMATCH,
  USERNAME_PASSWORD_INCORRECT: MISMATCH,
  LOCKED: { message: 'LOGIN_MESSAGE_ACCOUNT_LOCK', way: 'support' },
  USER_LOCKED: { message: 'LOGIN_MESSAGE_ACCOUNT_LOCK', way: 'support', supportDelay: 300 },
  USER_TYPE_INCORRECT: { message: 'LOGIN_MESSAGE_USER_TYPE_INCORRECT', way: 'support', supportDelay: 300 },
  USER_INACTIVE: INACTIVE,
  EMAIL_USED: { message: 'MESSAGE_EMAIL_EXIST' },
  PHONE_USED: { message: 'NUMBER_PHONE_EXITS' },
  REFERRAL_CODE_INVALID: { message: 'REFERRAL_CODE_INVALID' },
  NETWORK_REQUEST_FAILED: { message: 'ERROR.NETWORK_REQUEST_FAILED' },
};

/** The finer code wins over the general one. */
export const codeOf = (error: unknown): string => {
  const { code, data } = (error ?? {}) as Partial<ApiError>;
  const subCode = (data as { subCode?: unknown } | null | undefined)?.subCode;
  return String(subCode || code || '');
};

const find = (error: unknown): Refusal | undefined => {
  const code = codeOf(error);
  return Object.hasOwn(REFUSALS, code) ? REFUSALS[code] : undefined;
};

export const isRefusal = (error: unknown): boolean => find(error) !== undefined;

function contactSupport(): void {
  if (hasScreen('HelpCenter')) go('HelpCenter');
  else callSupport();
}

function actionsOf({ way, supportDelay }: Refusal, activate?: () => unknown): CAlertAction[] {
  const support: CAlertAction = {
    text: 'ACCOUNT_SUPPORT_ACTION',
    onPress: () => (supportDelay ? void setTimeout(contactSupport, supportDelay) : contactSupport()),
  };
  if (way === 'activation' && activate) {
    const action = {
      text: 'ACCOUNT_ACTIVATION_BUTTON_ACTIVATION',
      testID: 'btnActive',
      onPress: () => void activate(),
    };
    return [{ ...support, style: 'cancel' }, action];
  }
  return way ? [{ text: 'CLOSE', style: 'cancel' }, support] : [{ text: 'CLOSE' }];
}

interface Answers {
  /** Brings an account to life that never was. */
  activate?: () => unknown;
  onClose?: () => void;
}

const show = (refusal: Refusal, { activate, onClose }: Answers): void => {
  const { message } = refusal;
  const actions = actionsOf(refusal, activate);
  AlertHolder.getAlert()?.open({ title: 'DIALOG_TITLE_INFORMATION', message, actions, onClose }, true);
};

/** Says why, and offers what helps. */
export const showRefusal = (error: unknown, answers: Answers = {}): void =>
  show(find(error) ?? { message: 'ERROR_TRY_AGAIN' }, answers);

export const offerActivation = (activate: () => unknown): void => show(INACTIVE, { activate });
