/**
 * Lets TypeScript accept stylesheet imports and types SVG imports as numbers.
 */
declare module '*.css';
declare module '*.svg' {
  const source: number;
  export default source;
}
