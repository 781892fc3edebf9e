import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';

/** What a tasker proposes to a customer; the booking of a subscription begins with it. */
export interface SubscriptionSuggestion {
  _id: string;
  taskerId?: string;
  taskerInfo?: { name?: string; avatar?: string };
  [field: string]: unknown;
}

export const { getSubscriptionRequest } = countryFamily(PATHS.apiAsker, {
  getSubscriptionRequest: operation<[subscriptionRequestId: string], SubscriptionSuggestion | null>(
    'get-subscription-suggestion',
    { body: (subscriptionRequestId) => ({ subscriptionRequestId }) },
  ),
});
