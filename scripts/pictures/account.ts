/*
 * Holds the drawings as functions, so that markup is put together only when one is asked for. Each
 * returns bare shapes without an svg element, which the caller has to supply. Later shapes paint
 * over earlier ones, so the order within a string is its depth.
 */
import { bust } from './people.ts';

/** What stands on the board of the account tab. */
export const accountDrawings: Record<string, () => string> = {
  // The two notes come first: they begin at y 1 and 7, the body at 10, so only their upper edges
  // show.
  wallet: () =>
    '<rect x="10" y="1" width="34" height="22" rx="3" fill="#1BB55C"/><rect x="14" y="5" width="26" height="18" rx="2" fill="#6DD197"/>' +
    '<rect x="16" y="7" width="34" height="20" rx="3" fill="#B2C0E3"/>' +
    '<path d="M2 16a6 6 0 0 1 6-6h42a5 5 0 0 1 5 5v29a6 6 0 0 1-6 6H8a6 6 0 0 1-6-6z" fill="#FF8228"/>' +
    '<path d="M2 16a6 6 0 0 1 6-6h42a5 5 0 0 1 5 5v3H8a6 6 0 0 1-6-2z" fill="#E87624"/>' +
    '<path d="M58 26v12H44a6 6 0 0 1 0-12z" fill="#8C4816"/><circle cx="45" cy="32" r="2.6" fill="#FFB847"/>',
  // The frame covers what of the person would reach beyond it.
  framedTasker: () =>
    '<path d="M36 30l12 26h-5L30 34z" fill="#8C4816"/><rect x="2" y="2" width="40" height="52" fill="#FFCDA8"/>' +
    '<circle cx="22" cy="27" r="15" fill="#FFB847"/>' +
    `<g transform="translate(-2.5 8) scale(.49)">${bust({ skin: '#F1C6A5', hair: 'long', color: '#2B2440' })}</g>` +
    '<rect x="5.5" y="5.5" width="33" height="45" fill="none" stroke="#FFFFFF" stroke-width="3"/>' +
    '<rect x="2" y="2" width="40" height="52" rx="2" fill="none" stroke="#B55C1C" stroke-width="4"/>',
  // The envelope turns six degrees anticlockwise about its lower left corner, (1, 43).
  invitation: () =>
    '<g transform="translate(2.5 6) rotate(-6 1 43)"><rect x="1" y="6" width="54" height="37" rx="4" fill="#F3D0D8"/>' +
    '<path d="M3 8l25 19L53 8" fill="none" stroke="#DD617D" stroke-width="2.4"/>' +
    '<path d="M28 35c-6.5-4.3-9.5-7.4-9.5-11.2a5.2 5.2 0 0 1 9.5-3 5.2 5.2 0 0 1 9.5 3c0 3.8-3 6.9-9.5 11.2z" fill="#DD617D"/></g>',
};
