/*
 * Shows the number in groups while the parent keeps bare digits; the grouped text lives here.
 */
import { type Ref, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { LoginField } from './LoginField';
import { formatMobileDisplay, mobileDigits, regroup } from './mobileNumber';

type Props = {
  ref: Ref<TextInputInstance>;
  mobile: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  editable: boolean;
};

/** Groups the number while it is typed. */
export function MobileField({ ref, mobile, onChange, onSubmit, editable }: Props) {
  const { t } = useI18n();
  const [typed, setTyped] = useState('');
  // The typed text stands as long as its digits are the parent's number. If it holds 138 and
  // mobile is 139, or the field is locked, the number is formatted afresh.
  const shown = editable && mobileDigits(typed) === mobile ? typed : formatMobileDisplay(mobile);

  const change = (text: string) => {
    // regroup needs the text before the change as well as after it.
    setTyped(regroup(shown, text));
    onChange(text);
  };
  return (
    <LoginField
      ref={ref}
      icon="smartphone"
      placeholder={t('login.mobile.mobilePlaceholder')}
      value={shown}
      onChangeText={change}
      onSubmitEditing={onSubmit}
      editable={editable}
      autoComplete="tel"
      returnKeyType="next"
    />
  );
}
