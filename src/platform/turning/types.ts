export interface Turn {
  /** Degrees, clockwise. */
  from: number;
  to: number;
  duration: number;
}
