/**
 * A message and its mailto address, with each field percent-encoded so that characters like "&"
 * stay inside it.
 */
export interface Mail {
  to: string;
  subject: string;
  body: string;
}

export const mailLink = ({ to, subject, body }: Mail): string =>
  `mailto:${encodeURIComponent(to)}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
