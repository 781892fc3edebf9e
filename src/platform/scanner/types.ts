export interface ScannerProps {
  /** While false the camera is off and nothing shows. */
  isActive: boolean;
  isTorchOn?: boolean;
  /** What a QR code in sight says; again and again as long as it stays there. */
  onScan: (text: string) => void;
  /** The customer has refused the camera, or there is none that works. */
  onFail: (reason: 'refused' | 'broken') => void;
}
