import type { Page } from 'playwright-core';

/**
 * Texts as large as a phone draws them for whoever asks for larger ones. Browsers have no such setting for an app that
 * counts in points, so its styles are changed on their way to the page.
 */
export async function enlargeText(page: Page, scale: number): Promise<void> {
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('fontScale:1,', `fontScale:${scale},`) });
  });
  await page.addInitScript((by) => {
    const larger = (css: string) =>
      css.replace(/(font-size|line-height):\s*([\d.]+)px/g, (_, name, size) => `${name}:${by * size}px`);
    const { insertRule } = CSSStyleSheet.prototype;
    CSSStyleSheet.prototype.insertRule = function (rule, place) {
      return insertRule.call(this, larger(rule), place);
    };
    const { get } = Object.getOwnPropertyDescriptor(HTMLElement.prototype, 'style') as { get: () => object };
    Object.defineProperty(HTMLElement.prototype, 'style', {
      get() {
        return new Proxy(get.call(this), {
          get: (style, name) => {
            const value = Reflect.get(style, name);
            return typeof value === 'function' ? value.bind(style) : value;
          },
          set: (style, name, value) =>
            Reflect.set(
              style,
              name,
              /^(fontSize|lineHeight)$/.test(String(name)) && value.endsWith('px')
                ? `${by * Number.parseFloat(value)}px`
                : value,
            ),
        });
      },
    });
  }, scale);
}
