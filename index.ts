/*
 * Evaluates the chunks module before Root, then registers Root with Expo.
 */
import { registerRootComponent } from 'expo';
import '@/platform/chunks';
import { Root } from '@/navigation/Root';

registerRootComponent(Root);
