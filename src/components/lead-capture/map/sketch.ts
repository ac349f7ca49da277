import { type Coords, divIcon, GridLayer, type Map, marker, polygon } from 'leaflet/dist/leaflet-src.esm.js';
import { CITIES } from './cities';

const TILE = 256;
const BLOCK = 32;
/** The zoom level from which streets are drawn. Below it the sketch shows the country with its coast. */
const CITY_ZOOM = 9;
const INK = { land: '#ece8df', park: '#d3e6cb', water: '#c3dcea', street: '#fff', road: '#fbe7b2' };

// prettier-ignore
const SEA: [latitude: number, longitude: number][] = [
  [25.5, 57], [25.2, 66.5], [23.7, 68.2], [22.8, 70.2], [22.3, 69], [20.7, 70.9], [21.2, 72.1], [22.2, 72.5],
  [20.5, 72.8], [19, 72.7], [15.9, 73.6], [12.9, 74.8], [9.5, 76.3], [8.1, 77.5], [9.2, 78.9], [10.3, 79.9],
  [13.1, 80.4], [15.7, 80.3], [16.6, 82.3], [19.8, 86], [21.5, 87], [21.7, 89], [22.6, 91.6], [19.5, 93.5],
  [16, 94.3], [17, 97], [8, 98.3], [-30, 110], [-30, 40], [12, 51], [22.5, 59.8],
];

/**
 * Gives a number between 0 and 1 that looks random, but is always the same for the same arguments. So
 * neighbouring tiles fit together.
 */
function chance(x: number, y: number, salt: number): number {
  return Math.abs(Math.sin(x * 12.9898 + y * 78.233 + salt * 37.719) * 43758.5453) % 1;
}

function drawTile(pen: CanvasRenderingContext2D, { x, y, z }: Coords): void {
  const blocks = TILE / BLOCK;
  const corner = (column: number, row: number): [number, number] => [
    (column + (chance(column, row, 1) - 0.5) * 0.3 + Math.sin(row / 3) * 0.5) * BLOCK - x * TILE,
    (row + (chance(column, row, 2) - 0.5) * 0.3 + Math.sin(column / 4) * 0.5) * BLOCK - y * TILE,
  ];
  const line = (...corners: [number, number][]) => new Path2D(`M${corners.join('L')}`);
  const [streets, roads] = [new Path2D(), new Path2D()];

  pen.fillStyle = INK.land;
  pen.fillRect(0, 0, TILE, TILE);
  if (z < CITY_ZOOM) return;
  // Blocks reach over the edges of a tile, so the blocks next to the tile are drawn too.
  for (let column = x * blocks - 2; column <= (x + 1) * blocks + 1; column++) {
    for (let row = y * blocks - 2; row <= (y + 1) * blocks + 1; row++) {
      const [here, right, below] = [corner(column, row), corner(column + 1, row), corner(column, row + 1)];
      const use = chance(column >> 1, row >> 1, 3);
      const isOpen = use < 0.1;
      if (isOpen) {
        pen.fillStyle = use < 0.025 ? INK.water : INK.park;
        pen.fill(line(here, right, corner(column + 1, row + 1), below));
      }
      if (row % 9 === 0) roads.addPath(line(here, right));
      else if (!isOpen && chance(column, row, 4) < 0.75) streets.addPath(line(here, right));
      if (column % 11 === 0) roads.addPath(line(here, below));
      else if (!isOpen && chance(column, row, 5) < 0.75) streets.addPath(line(here, below));
    }
  }
  Object.assign(pen, { lineCap: 'round', strokeStyle: INK.street, lineWidth: 2.5 }).stroke(streets);
  Object.assign(pen, { strokeStyle: INK.road, lineWidth: 6 }).stroke(roads);
}

class SketchLayer extends GridLayer {
  protected override createTile(position: Coords): HTMLElement {
    const tile = document.createElement('canvas');
    tile.width = tile.height = Math.round(TILE * devicePixelRatio);
    const pen = tile.getContext('2d');
    pen?.scale(tile.width / TILE, tile.width / TILE);
    if (pen) drawTile(pen, position);
    return tile;
  }
}

/** Draws a sketch in place of real map tiles. Its streets are made up, but the large cities are real. */
export function addSketch(target: Map): void {
  const sea = polygon(SEA, { stroke: false, fillColor: INK.water, fillOpacity: 1, interactive: false });
  new SketchLayer({ attribution: 'Sketch: the streets are not real' }).addTo(target);
  for (const [html, position] of Object.entries(CITIES)) {
    const icon = divIcon({ html, className: 'map-name', iconSize: [120, 18], iconAnchor: [60, -8] });
    marker(position, { icon, interactive: false, keyboard: false }).addTo(target);
  }
  target.on('zoomend', () => {
    if (target.getZoom() >= CITY_ZOOM) sea.remove();
    else sea.addTo(target).bringToBack();
  });
}
