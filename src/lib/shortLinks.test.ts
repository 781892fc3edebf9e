import { getShortLinkFirebase } from './shortLinks';

it('asks for a short link with the texts of the language, else of the default one', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ shortLink: 'https://s.io/1' }));
  const texts = (vi: string, th = '') => ({ vi, th, en: '', id: '', ko: '' });
  const deeplinkSetting = {
    socialTitle: texts('Xin chào', 'สวัสดี'),
    socialDescription: texts('Mời'),
    defaultLanguage: 'vi',
  };
  const link = await getShortLinkFirebase({ language: 'th', deeplinkSetting, params: 'referralCode=ann' });
  expect(link).toBe('https://s.io/1');
  const { dynamicLinkInfo } = JSON.parse(String(fetched.mock.calls[0]?.[1]?.body));
  expect(dynamicLinkInfo.link).toMatch(/\?referralCode=ann$/);
  expect(dynamicLinkInfo.socialMetaTagInfo).toMatchObject({ socialTitle: 'สวัสดี', socialDescription: 'Mời' });

  fetched.mockResolvedValue(Response.json({ error: 'quota' }));
  await expect(getShortLinkFirebase({ params: 'a=1' })).rejects.toMatchObject({ error: { error: 'quota' } });
  fetched.mockRestore();
});
