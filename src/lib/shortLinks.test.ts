/*
 * Checks what is sent for a short link and what happens when the answer holds none; `fetch` is
 * replaced, so nothing leaves the machine.
 */
import { getShortLinkFirebaseShareGift } from './shortLinks';

it('asks for a short link with the texts that show where it is shared', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ shortLink: 'https://s.io/1' }));
  const link = await getShortLinkFirebaseShareGift({ title: 'สวัสดี', description: 'Mời', params: 'giftId=g1' });
  expect(link).toBe('https://s.io/1');
  const { dynamicLinkInfo } = JSON.parse(String(fetched.mock.calls[0]?.[1]?.body));
  expect(dynamicLinkInfo.link).toMatch(/\?giftId=g1$/);
  expect(dynamicLinkInfo.socialMetaTagInfo).toMatchObject({ socialTitle: 'สวัสดี', socialDescription: 'Mời' });

  // The error carries the whole answer under `error`, hence the same name twice.
  fetched.mockResolvedValue(Response.json({ error: 'quota' }));
  await expect(getShortLinkFirebaseShareGift({ params: 'a=1' })).rejects.toMatchObject({ error: { error: 'quota' } });
  fetched.mockRestore();
});
