/*
 * Runs Google's native sign-in and turns its answer into an identity: null when it brings no data,
 * an error when it brings data without an ID token.
 */
import { buildKey } from '../keys';
import type { AskProvider } from './types';

export const askGoogle: AskProvider = async ({ webClientId }) => {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({ webClientId, iosClientId: buildKey('GOOGLE_IOS_CLIENT') });
  // Rejects on an Android phone without usable Play services, before any account is signed out.
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // Otherwise it takes the last account without asking.
  await GoogleSignin.signOut();
  const { data } = await GoogleSignin.signIn();
  if (!data) return null;
  const { idToken, user } = data;
  if (!idToken) throw new Error('Google gave no token');
  return { id: user.id, token: idToken, name: user.name, email: user.email, avatar: user.photo };
};
