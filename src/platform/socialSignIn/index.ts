import { Platform } from 'react-native';
import { hasKit } from '../kits';
import { askApple } from './apple';
import { askFacebook } from './facebook';
import { askGoogle } from './google';
import type { SocialSignIn } from './types';

/** By the providers' own kits. */
export const socialSignIn: SocialSignIn = {
  ...(hasKit('GOOGLE') && { google: askGoogle }),
  ...(hasKit('FACEBOOK') && { facebook: askFacebook }),
  ...(hasKit('APPLE') && Platform.OS === 'ios' && { apple: askApple }),
};
