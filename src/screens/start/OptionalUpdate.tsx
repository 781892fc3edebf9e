import { UpdateNotice } from './UpdateNotice';

/** What the alert says that offers a newer version. */
export default function OptionalUpdate() {
  return <UpdateNotice testID="screenNewApp" />;
}
