import type { BomItem } from '../../records/design/bom';
import { escapeHtml, indianAmount } from '../../values/texts';
import { flattenBom } from './bom-texts';
import { gridItem } from './grid-item';

const PARAMETER_GROUPS: Record<string, string[]> = {
  Dim: ['width', 'height', 'depth'],
  Carcass: ['carcass_material', 'rightPanelColor', 'leftPanelColor', 'fullyColor'],
  Shutter: ['front', 'door_material', 'doorFrontColor', 'doorBackColor', 'side'],
  Handle: ['handle', 'handleLayout', 'handleOrientation'],
};
const GROUPED = Object.values(PARAMETER_GROUPS).flat();

/** One line for each group that the item has parameters of, and one for all its other parameters. */
export function getParametersStringArray(item: BomItem): string[] {
  const parameters = item.parameters ?? {};
  const part = (name: string, label = name) => `${label}: ${String(parameters[name])}`;
  const line = (heading: string, parts: string[]) =>
    parts.length ? [`${heading}: ${parts.join(', ')}`] : [];

  const groups = Object.entries(PARAMETER_GROUPS).flatMap(([heading, names]) => {
    const present = names.filter((name) => parameters[name] != null);
    return line(
      heading,
      present.map((name) => part(name, name.replace('_', ' '))),
    );
  });
  const others = Object.keys(parameters).filter((name) => !GROUPED.includes(name));
  return [
    ...groups,
    ...line(
      'Others',
      others.map((name) => part(name)),
    ),
  ];
}

function cells(item: BomItem): string[] {
  const lines = getParametersStringArray(item).map((line) => `<li>${escapeHtml(line)}</li>`);
  return [
    gridItem(item.serialNumber),
    gridItem(item.name, 'item2'),
    gridItem(item.shortDescription, 'item3'),
    gridItem(item.quantity || '-'),
    `<div class="grid-item item5"><ul>${lines.join('')}</ul></div>`,
    gridItem(item.rate ? indianAmount(item.rate, 3) : ' '),
  ];
}

/** Gives six cells of markup for each item. The caller adds the grid around them, and its header. */
export function createBOMTableDataHTMLContent(items: readonly BomItem[]): string {
  return flattenBom(items).flatMap(cells).join('');
}
