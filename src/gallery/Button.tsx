import { Button } from '@/components/Button';
import { Shelf, State } from './Shelf';

const press = () => {};

export const ButtonPieces = () => (
  <Shelf>
    {(['primary', 'secondary', 'danger', 'dangerOutline', 'text'] as const).map(kind => (
      <State key={kind} name={kind}>
        <Button kind={kind} label="保存 Save" onPress={press} />
        <Button kind={kind} label="保存 Save" onPress={press} isBusy />
        <Button kind={kind} label="保存 Save" onPress={press} disabled />
      </State>
    ))}
  </Shelf>
);
