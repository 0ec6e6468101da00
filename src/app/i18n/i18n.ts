import english from './en.json';
import chinese from './zh-Hans-CN.json';

export type Locale = 'zh-Hans-CN' | 'en';
export const DEFAULT_LOCALE = 'zh-Hans-CN';

const baseTexts = {
  'zh-Hans-CN': {
    copy: '复制',
    call: '拨打',
    CopiedTips: '复制成功',
    back: '返回',
    cancel: '取消',
    emailTips: '请输入正确的邮箱地址',
    numericTips: '请输入数值类型',
    year: '年',
    month: '月',
    day: '日',
    picture: '图片',
    refresh: '刷新',
  },
  en: {
    copy: 'copy',
    call: 'call',
    CopiedTips: 'Copied successfully',
    back: 'Back',
    cancel: 'cancel',
    emailTips: 'please enter your vaild email address',
    numericTips: 'Please enter the numeric type',
    year: 'Year',
    month: 'Month',
    day: 'Day',
    picture: 'Picture',
    refresh: 'Refresh',
  },
};

type PathsOf<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : `${Key}.${PathsOf<Texts[Key]>}`;
}[keyof Texts & string];

/** Every key that has a text. */
export type TextKey = PathsOf<typeof chinese> | keyof (typeof baseTexts)['en'];

type TextTree = { [key: string]: string | TextTree };

// Each file is read when its language is first used.
const tables: Record<Locale, () => TextTree> = { 'zh-Hans-CN': () => chinese, en: () => english };

function find(texts: TextTree, key: string) {
  let found: string | TextTree | undefined = texts;
  for (const name of key.split('.')) found = typeof found === 'object' ? found[name] : undefined;
  return typeof found === 'string' ? found : undefined;
}

const lookUp = (locale: Locale, key: string) => find(tables[locale](), key) ?? find(baseTexts[locale], key);

type Values = Record<string, string | number>;

export const i18n = {
  locale: DEFAULT_LOCALE as Locale,

  /** The text in the current language, else in Chinese, else ''. Fills in `{{name}}`. */
  t(key: TextKey, values: Values = {}): string {
    const text = lookUp(i18n.locale, key) ?? lookUp(DEFAULT_LOCALE, key) ?? '';
    return text.replace(/\{\{(\w+)\}\}/g, (_, name) => String(values[name] ?? ''));
  },
};

/** For code outside views; views take `t` from `useI18n`, which redraws them with the language. */
export const { t } = i18n;
export type Translate = typeof t;
