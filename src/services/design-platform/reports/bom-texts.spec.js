import { describe, expect, it } from 'vitest';
import { createBOMTableDataHTMLContent, getParametersStringArray } from './bom-grid';
import { getBOMTableCacassShutterAddOnString, getBomTableHandleString, getBOMTableQtyString, } from './bom-texts';
const item = (fields) => ({ serialNumber: 1, name: 'BU', ...fields });
const columns = (parameters, name = 'BU') => getBOMTableCacassShutterAddOnString(item({ name, parameters }));
const size = { width: 600, height: 720, depth: 560 };
const kalto = { KALTO: '', carcass_material: 'Ply' };
const door = (number) => ({ [`2DshutterWidth${number}`]: 40, [`2DshutterHeight${number}`]: 70 });
describe('the columns of the BOM table', () => {
    it.each([
        ['BU', { ...size, carcass_material: 'Ply' }, ['Dim: 600*720*560']],
        ['BU', { ...size, depth: null }, ['NA']],
        ['BU', { ...size, KALTO: true }, ['NA']],
        ['A_KC_1', { ...size, ...kalto, fullyColor: 'Red' }, ['Internal Dim: 600*720*560']],
        ['A_KC_1', { width: 600, ...kalto }, ['NA']],
        [
            'BU',
            { ...size, ...kalto, rightPanelColor: 'Tan', fullyColor: 'Red' },
            ['Dim: 600*720*560', 'Carcass Core: Ply', 'FC: Red', 'RC: Tan'],
        ],
    ])('carcass of %s %j', (name, parameters, lines) => {
        expect(columns(parameters, name).carcasArray).toEqual(lines);
    });
    it.each([
        [{ ...door(''), ...door(3) }, ['Door Dim : 40 * 70']],
        [{ ...door(1), ...door(2), ...door(3) }, ['Door Dim1: 40*70', 'Door Dim2: 40*70', 'Door Dim3: 40*70']],
        [door(2), ['Door Dim1: -*-', 'Door Dim2: 40*70']],
        [door(1), ['Door Dim : 40* 70']],
        [size, ['Door Dim : 600*720']],
    ])('door sizes of %j', (parameters, lines) => {
        expect(columns({ ...parameters, door_material: 'MDF' }).shutterArray).toEqual([...lines, 'Core: MDF']);
    });
    it.each([
        [
            {
                door_material: 'A',
                doorFrontColor: 'B',
                drawerDoorFrontColor: 'C',
                drawerDoorBackColor: 'D',
                side: 'Left',
            },
            ['Core: A', 'Finish: C', 'Back: D', 'Opening: left'],
        ],
        [{ door_material: 'A', doorFrontColor: 'B', side: 'Right' }, ['Core: A', 'Finish: B', 'Opening: Right']],
        [{ door_material: 'A', door_materialTop: 'B', side: 'right' }, ['Core: A']],
        [
            { door_materialLeft: 'A', doorBackColorBottom: 'C', door_materialTop: 'B' },
            ['Top Core: B', 'Bottom Back: C'],
        ],
        [
            { door_materialLeft: 'A', doorBackMiddleColorRight: 'B', doorFrontColorMiddle: 'C' },
            ['Left Core: A', 'Right Middle Back : B'],
        ],
        [
            { door_materialLeft: 'A', doorBackBottomColorLeft: 'B', door_materialMiddle: 'C' },
            ['Left Core: A', 'Left Bottom Back: B', 'Middle Core: C'],
        ],
    ])('doors of %j', (parameters, lines) => {
        expect(columns(parameters).shutterArray.slice(1)).toEqual(lines);
    });
    it('lists add-ons, says "NA" for what an item lacks, and nothing without parameters', () => {
        const addOns = { accessories: ['Tray', 'Mat'], appliances: [], additionalProducts: ['Light'] };
        expect(columns(addOns).addONArray).toEqual(['Additional Products: Light', 'Accessories: Tray, Mat']);
        expect(Object.values(columns({ appliances: [], door_materialRight: 'A' }))).toEqual([
            ['NA'],
            ['NA'],
            ['NA'],
        ]);
        expect(Object.values(columns())).toEqual([[], [], []]);
        expect([{ handle: 7 }, {}, undefined].map((parameters) => getBomTableHandleString(item({ parameters })))).toEqual(['7', 'NA', 'NA']);
    });
    it.each([
        [{ linear: 4.2, square: 3, quantity: 1 }, '4.2'],
        [{ linear: 0, square: 3, quantity: 1 }, '3'],
        [{ square: 0, quantity: 0 }, '0'],
        [{}, '-'],
    ])('quantity of %j', (fields, text) => {
        expect(getBOMTableQtyString(item(fields))).toBe(text);
    });
});
describe('the printed BOM', () => {
    it.each([
        [{ depth: 560, width: 600, height: null }, ['Dim: width: 600, depth: 560']],
        [
            {
                tags: ['a', 'b'],
                plinth: null,
                handle: 'Bar',
                side: '',
                door_material: 'MDF',
                carcass_material: 'Ply',
            },
            [
                'Carcass: carcass material: Ply',
                'Shutter: door material: MDF, side: ',
                'Handle: handle: Bar',
                'Others: tags: a,b, plinth: null',
            ],
        ],
    ])('parameter lines of %j', (parameters, lines) => {
        expect(getParametersStringArray(item({ parameters }))).toEqual(lines);
    });
    it('has six cells for each item, children after their parent, and takes no text for markup', () => {
        const grid = document.createElement('div');
        const child = item({
            serialNumber: '1.1',
            quantity: 0,
            rate: 0,
            children: [item({ serialNumber: '1.1.1' })],
        });
        const parent = item({
            name: '<img>',
            quantity: 2,
            rate: 1234567.8915,
            parameters: { note: '<br>' },
            children: [child],
        });
        grid.innerHTML = createBOMTableDataHTMLContent([parent, item({ serialNumber: 2 })]);
        const texts = [...grid.children].map((cell) => cell.textContent);
        expect(texts.slice(0, 6)).toEqual(['1', '<img>', '', '2', 'Others: note: <br>', '12,34,567.892']);
        expect(texts.slice(6, 12)).toEqual(['1.1', 'BU', '', '-', '', ' ']);
        expect(texts.filter((_, index) => index % 6 === 0)).toEqual(['1', '1.1', '1.1.1', '2']);
    });
});
