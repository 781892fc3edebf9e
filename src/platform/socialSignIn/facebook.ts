import type { AskProvider, SocialIdentity } from './types';

type Kit = typeof import('react-native-fbsdk-next');
type Profile = Pick<SocialIdentity, 'name' | 'email' | 'avatar'>;

/** Its own log-out takes a moment. */
const LOGGED_OUT = 300;

/** What Facebook tells of the owner of a token. The sign-in does without where it tells nothing. */
const readProfile = ({ GraphRequest, GraphRequestManager }: Kit, accessToken: string): Promise<Profile> =>
  new Promise((resolve) => {
    const parameters = { fields: { string: 'email,name,picture.type(large)' } };
    const hear = (_failure?: object, { name, email, picture }: Record<string, unknown> = {}) => {
      const { url } = (picture as { data?: { url?: string } } | undefined)?.data ?? {};
      resolve({ name: name as string, email: email as string, avatar: url });
    };
    new GraphRequestManager().addRequest(new GraphRequest('/me', { accessToken, parameters }, hear)).start();
  });

export const askFacebook: AskProvider = async () => {
  const kit = await import('react-native-fbsdk-next');
  const { AccessToken, AuthenticationToken, LoginManager, Profile, Settings } = kit;
  Settings.initializeSDK();
  LoginManager.logOut();
  await new Promise((resolve) => setTimeout(resolve, LOGGED_OUT));
  const { isCancelled } = await LoginManager.logInWithPermissions(['email', 'public_profile'], 'limited');
  if (isCancelled) return null;

  // iOS keeps to the limited mode: the token names its owner and opens nothing else.
  const limited = await AuthenticationToken.getAuthenticationTokenIOS();
  if (limited) {
    const { userID, name, email, imageURL } = (await Profile.getCurrentProfile()) ?? {};
    return { id: userID ?? '', token: limited.authenticationToken, name, email, avatar: imageURL };
  }
  const access = await AccessToken.getCurrentAccessToken();
  if (!access) throw new Error('Facebook gave no token');
  const { userID, accessToken, expirationTime } = access;
  return { id: userID, token: accessToken, expirationTime, ...(await readProfile(kit, accessToken)) };
};
