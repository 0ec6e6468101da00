/*
 * Builds the menu from a table of sections and entries and turns each entry into a row that
 * navigates to its target. The table is built anew on each render, since its labels come from the
 * current language and its numbers from `counts`. A new row therefore needs an entry here and a
 * route for it, but no markup.
 */
import { useI18n } from '@/app/i18n/AppLocaleProvider';
import { type Target, useNavigation } from '@/app/navigation/useNavigation';
import type { IconName } from '@/components/basic/Icon';
import { MenuRow } from '@/components/basic/MenuRow';
import { Section } from '@/components/basic/Section';
import type { RecordCounts } from './MineScreenStore';

/**
 * `opens` holds the arguments for `navigate` as a tuple, so a route with parameters fits as well
 * as a bare name. `count` is left out where there is nothing to count, as for the settings.
 */
type Entry = { label: string; icon: IconName; count?: number; opens: Target };

/**
 * The default lets the whole menu show before any count has come: every number is then undefined
 * while its row still works.
 */
export function MineMenu({ counts = {} }: { counts?: RecordCounts }) {
  const { t } = useI18n();
  const { navigate } = useNavigation();
  const sections: { title: string; entries: Entry[] }[] = [
    {
      title: t('mine.sections.basicData'),
      entries: [
        { label: t('mine.menu.styleData'), icon: 'shirt', count: counts.styleCount, opens: ['StyleList'] },
        {
          label: t('mine.menu.fabricData'),
          icon: 'scissors',
          count: counts.fabricCount,
          opens: ['FabricList'],
        },
        {
          label: t('mine.menu.accessoryData'),
          icon: 'layers',
          count: counts.accessoryCount,
          opens: ['AccessoryList'],
        },
        {
          label: t('mine.menu.otherMaterial'),
          icon: 'cube',
          count: counts.otherMaterialCount,
          opens: ['OtherMaterialList'],
        },
      ],
    },
    {
      title: t('mine.sections.partner'),
      entries: [
        {
          label: t('mine.menu.supplier'),
          icon: 'shopping-cart',
          count: counts.supplierCount,
          opens: ['SupplierList'],
        },
        {
          label: t('mine.menu.customer'),
          icon: 'user',
          count: counts.customerCount,
          opens: ['CustomerList'],
        },
        {
          label: t('mine.menu.factory'),
          icon: 'factory',
          count: counts.factoryCount,
          opens: ['FactoryList'],
        },
      ],
    },
    { title: '人员', entries: [{ label: '人员管理', icon: 'users', opens: ['PeopleHub'] }] },
    {
      title: t('mine.sections.settings'),
      entries: [{ label: t('mine.menu.settingsItem'), icon: 'settings', opens: ['Settings'] }],
    },
  ];
  // Titles and labels double as React keys, so they must differ among their siblings in every
  // language. `isLast` goes by position: of the four basic data entries the one at position 3 gets
  // it.
  return sections.map(({ title, entries }) => (
    <Section key={title} title={title}>
      {entries.map(({ label, icon, count, opens }, position) => (
        <MenuRow
          key={label}
          label={label}
          icon={icon}
          value={count}
          onPress={() => navigate(...opens)}
          isLast={position === entries.length - 1}
        />
      ))}
    </Section>
  ));
}
