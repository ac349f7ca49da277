import { describe, expect, it } from 'vitest';
import { SAMPLE_KRF } from '../../../../../backend/areas/admin/design/sample-krf';
import {
  isComplete,
  isSameForm,
  KRF,
  type KrfForm,
  loadForm,
  readyToSave,
  recordSections,
  sectionsOver,
  withAnswer,
} from './krf-form';
import type { Answers, SectionKey } from './krf-record';

const sample = loadForm(SAMPLE_KRF);
const saved = (form: KrfForm, section: SectionKey) => recordSections(readyToSave(form))[section][0]!;

describe('the kitchen requirement form', () => {
  it('saves a loaded record as it came', () => {
    expect(recordSections(sample)).toEqual(SAMPLE_KRF);
  });

  it('saves a new form with every key, and nothing answered', () => {
    const sections = recordSections(loadForm());
    for (const key of Object.keys(SAMPLE_KRF) as SectionKey[]) {
      expect(Object.keys(sections[key][0]!).sort()).toEqual(Object.keys(SAMPLE_KRF[key][0]!).sort());
      expect(isComplete(loadForm(), key)).toBe(false);
    }
    expect(sections.COOKING_ZONE[0]).toMatchObject({
      NumberOfpeople: '0_0',
      PreferenceOfBurner: '_',
      BurnerSize: 0,
    });
    expect(sections.OTHER[0]).toMatchObject({
      PlaceForlight: '',
      HandleOptionSelected: '',
      Geyser: '',
      Size: 0,
    });
  });

  it.each<[SectionKey, object, Answers]>([
    [
      'KITCHEN_INFO',
      { wardrobe: 'yes', kitchneOtherSpecifics: null },
      { wardrobe: '', kitchneOtherSpecifics: '' },
    ],
    [
      'COOKING_ZONE',
      { NumberOfpeople: 5, PreferenceOfBurner: 'New_A_B' },
      { CZq1: '5', CZq1_1: '', CZans1_1: 'A_B' },
    ],
    [
      'DRY_ZONE',
      { Small_Applicances: 'Toaster_Kettle_Mixer_Juicer' },
      { Small_Applicances: 'Mixer_Toaster_' },
    ],
    ['OTHER', { HandleOptionSelected: 'In Wall:Knob_' }, { OT_HOS_InBase: '', OT_HOS_InWall: 'Knob' }],
    ['OTHER', { BaseCabinet: 'Oak' }, { BaseCabinet: 'Oak', WallCabinet: '' }],
  ])('loads what it can of %s %j', (section, stored, answers) => {
    expect(loadForm({ [section]: [stored] })[section]).toMatchObject(answers);
  });

  it.each<[SectionKey, string, string, Answers]>([
    ['COOKING_ZONE', 'CZans1', 'Existing', { PreferenceOfBurner: 'Existing_' }],
    ['COOKING_ZONE', 'Chimney', 'No', { Type: '', ChimneySize: '0' }],
    ['WET_ZONE', 'AquaGuard', 'No', { Type: 'RO', AquGuardSize: '8 l' }],
    ['DRY_ZONE', 'Small_Applicances', 'Rice Cooker_', { Mixer_Size: 0, Rice_Cooker_Size: '1.8 l' }],
    ['DRY_ZONE', 'Juicer_Size', '2 l', { Juicer_Size: '2 l' }],
    ['OTHER', 'OT_SFT_BaseCabinet', '', { Shutter_finish_Type: 'Wall Cabinet:PU_' }],
  ])('in %s, answering %s with "%s" saves %j', (section, key, answer, expected) => {
    expect(saved(withAnswer(sample, section, key, answer), section)).toMatchObject(expected);
  });

  const noAppliance = { Small_Applicances: '', Small_Appliances_Placement_Preference: '' };
  it.each<[SectionKey, Answers, boolean]>([
    ['KITCHEN_INFO', {}, true],
    ['KITCHEN_INFO', { kitchneDeliveryPeriod: '' }, false],
    ['COOKING_ZONE', { CZq1_1: 0 }, true],
    ['COOKING_ZONE', { CZans1_1: '' }, false],
    ['COOKING_ZONE', { ChimneySize: '0' }, false],
    ['COOKING_ZONE', { Chimney: 'No', Type: '', ChimneySize: '0' }, true],
    ['WET_ZONE', { Sink_Type: '' }, false],
    ['WET_ZONE', { Sink_Type: '', Sink_AnyOther: 'Corner sink' }, true],
    ['DRY_ZONE', {}, true],
    ['DRY_ZONE', { Mixer_Size: 0 }, false],
    ['DRY_ZONE', { Any_Other_Applicances: 'Kettle' }, false],
    ['DRY_ZONE', { LoftSize: 0 }, false],
    [
      'DRY_ZONE',
      { ...noAppliance, LoftSize: 0, PlaceOfWorship_mandir: 'Yes', Any_Other_Applicances: 'Kettle' },
      true,
    ],
    ['DRY_ZONE', { ...noAppliance, Oven: 'Yes' }, false],
    ['OTHER', {}, true],
    ['OTHER', { PlaceForlight: '' }, false],
    ['OTHER', { LightRequired: 'No', PlaceForlight: '' }, true],
    ['OTHER', { OT_HOS_InLoft: '' }, false],
  ])('%s with %j is complete: %s', (section, changes, expected) => {
    expect(isComplete({ ...sample, [section]: { ...sample[section], ...changes } }, section)).toBe(expected);
  });

  it('keeps the ticks of two people who fill in one question', () => {
    const ticked = (...names: string[]) =>
      loadForm({ DRY_ZONE: [{ Small_Applicances: names.map((name) => `${name}_`).join('') }] });
    const merged = KRF.merge(ticked('Mixer', 'Juicer'), ticked('Mixer'), ticked('Toaster'));
    expect(merged.DRY_ZONE.Small_Applicances).toBe(ticked('Juicer', 'Toaster').DRY_ZONE.Small_Applicances);
  });

  it('sends back what nobody has changed as it is stored, whatever the lists offer by now', () => {
    const stored = { DRY_ZONE: [{ Mandir_Size: '2 ft', Oven: 'Perhaps', Mixer_Size: '3' }] };
    const form = loadForm(stored);
    expect(sectionsOver(form, stored).DRY_ZONE[0]).toMatchObject({ Oven: 'Perhaps', Mixer_Size: '3' });
    const answered = { ...form, DRY_ZONE: { ...form.DRY_ZONE, Oven: 'Yes' } };
    expect(sectionsOver(answered, stored).DRY_ZONE[0]).toMatchObject({ Oven: 'Yes', Mixer_Size: '3' });
    expect(
      isSameForm(loadForm({ DRY_ZONE: [{ Mixer_Size: 3 }] }), loadForm({ DRY_ZONE: [{ Mixer_Size: '3' }] })),
    ).toBe(true);
  });
});
