// Draws the pictures that are missing: `node scripts/icons.js`. Delete one to have it drawn anew.
const { existsSync, mkdirSync } = require('node:fs');
const { dirname, join } = require('node:path');
/**
 * Maps an icon's name to its SVG markup. Names that the set keeps just as aliases stand in another
 * part of that JSON and aren't found here.
 */
const { icons } = require('@iconify-json/lucide/icons.json');
const { chromium } = require('playwright-core');
// The service is written in TypeScript, so this hook has to be registered before a module of it is
// required. Moved below the next line, it would come too late for the table of menus.
require('tsx/cjs');
const { areaMenus } = require('../service/menus');
const { findBrowser } = require('./browser');

/**
 * The `file` of a picture is a path from here without its extension. What belongs to the service
 * climbs out with `../../../`, which leads from src/assets/icon to the root of the project.
 */
const folder = join(__dirname, '../src/assets/icon');

const white = '#ffffff';
const pale = '#f0f0f0';
const grey = '#8a8f99';
const dark = '#404040';
/**
 * The table of menus names a tile's colour by these keys. A name that isn't among them gives
 * undefined, which would end up as text in the drawing's colour attributes.
 */
const colours = { blue: '#3b7ddd', green: '#2e9e6b', orange: '#e08a2c', red: '#d9534f', violet: '#7a62c9' };
const { blue, green, orange, red, violet } = colours;

/** An icon of the Lucide set by its name, on a ground of 24 by 24. */
function outline(name, colour, fill = 'none') {
  // An unknown name throws here. As the drawings are put together while the script loads, that
  // stops it before a browser starts, even if the picture in question exists already.
  const { body } = icons[name];
  // The set draws its lines in currentColor, which the group's `color` sets. Each replacement
  // changes the first match in the body and leaves later ones as they are. A stroke of 1.75 on the
  // ground of 24 becomes 5.25 pixels wide in a picture of 72 and 7 in one of 96.
  return `<g color="${colour}">${body.replace('fill="none"', `fill="${fill}"`).replace('stroke-width="2"', 'stroke-width="1.75"')}</g>`;
}

/** A tab's plain picture and the lighted one of its focused state. */
const tab = (file, name, lightedFile = `${file}_lighted`) => [
  { file, size: 96, drawing: outline(name, '#b6b6b6') },
  { file: lightedFile, size: 96, drawing: outline(name, white, '#ffffff4d') },
];

/** A picture on a button, in a row or in a toast. */
const button = (file, name, colour, fill) => ({ file, size: 72, drawing: outline(name, colour, fill) });

/** A tile of the workbench or the personal centre; `mark` lies over its corner. */
const tile = (file, name, colour, mark = '') => ({
  file,
  size: 150,
  drawing: `<rect x="1" y="1" width="22" height="22" rx="6" fill="${colour}" opacity=".14"/>
    <g transform="translate(5.4 5.4) scale(.55)">${outline(name, colour)}</g>${mark}`,
});

/**
 * Goes into a tile as its `mark`, outside the scaled group, so it is placed on the full ground of
 * 24. With its stroke of 1 it reaches 3.7 from its centre, to 23.7 on the right and 0.3 at the
 * top, and so isn't cut off.
 */
const unread = `<circle cx="20" cy="4" r="3.2" fill="${red}" stroke="${white}"/>`;

/** Stands for a person without a photo, or tells the sex beside one. */
const round = (file, size, name, colour, scale) => ({
  file,
  size,
  drawing: `<circle cx="12" cy="12" r="12" fill="${colour}"/>
    <g transform="translate(${12 - 12 * scale} ${12 - 12 * scale}) scale(${scale})">${outline(name, white)}</g>`,
});

/** Stands in the local service for what a deployment's users upload. */
const specimen = (file, name, colour, caption = '') => ({
  file: `../../../service/files/${file}`,
  size: 480,
  drawing: `<rect width="24" height="24" fill="${white}"/><rect width="24" height="24" fill="${colour}" opacity=".14"/>
    <g transform="translate(4.8 3.6) scale(.6)">${outline(name, colour)}</g>${text(21.6, caption, 1.8)}`,
});

/**
 * Has to stand above `ticket` and `pictures`, which call it while the script loads; `specimen`
 * merely names it in its body. The words go into the markup as they are: an entity such as
 * `&ensp;` works, and a `<` would have to be escaped. Sizes count in units of the ground: 1.8 in a
 * specimen of 480 pixels is 36 pixels.
 */
const text = (y, words, size = 1.1, x = 12, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" text-anchor="${anchor}" fill="${dark}">${words}</text>`;

/**
 * The wide spaces and the two half-wide `&ensp;` stretch the shorter labels to the width of four
 * characters, so that the values line up below each other.
 */
const ticketLines = ['考试科目　F1', '考试时间　见报名信息', '考　　场　第一考场', '座&ensp;位&ensp;号　08'];

/**
 * The white ground is needed because the screenshot keeps undrawn parts transparent. The four
 * lines stand at 9.5, 11.5, 13.5 and 15.5; a fifth would come to 17.5, still above the note at
 * 19.4. The portrait is scaled to 4.8 units to fit into its frame of 5.4.
 */
const ticket = `<rect width="24" height="24" fill="${white}"/>
  <rect x="1" y="1" width="22" height="22" fill="none" stroke="${blue}" stroke-width=".15"/>
  ${text(4.4, '准考证', 2)}${text(6.2, '（样张）', 0.9)}
  ${ticketLines.map((line, i) => text(9.5 + i * 2, line, 1.1, 2.6, 'start')).join('')}
  <rect x="16" y="8.2" width="5.4" height="7.2" fill="${pale}"/>
  <g transform="translate(16.5 9.6) scale(.2)">${outline('user-round', grey)}</g>
  ${text(19.4, '请携带准考证和身份证，提前 30 分钟到场。', 0.9)}`;

/**
 * The disc touches all four edges, and the corners outside it stay transparent. The paths take
 * width and round ends from their group and set just their own colour. Nothing here depends on
 * pixels, so one drawing serves both sizes of the logo.
 */
const logo = `<circle cx="12" cy="12" r="12" fill="${white}"/>
  <g fill="none" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round">
    <path d="M5.5 11.2 10 6.2l2.6 2.9 1.7-1.8 4.2 3.9" stroke="#303f58"/>
    <path d="M5.5 14.6c2.2-1.5 4.3-1.5 6.5 0s4.3 1.5 6.5 0" stroke="#3b7ddd"/>
    <path d="M7.6 17.9c1.5-1 2.9-1 4.4 0s2.9 1 4.4 0" stroke="#8fb8f0"/>
  </g>`;

/** What an enterprise or the college shows to students, as wide as a phone. */
const advert = (file, name, colour, title, line) => ({
  file: `../../../service/files/${file}`,
  size: 780,
  height: 400,
  drawing: `<rect width="24" height="13" fill="${colour}"/>
    <g transform="translate(15.5 2.8) scale(.32)" opacity=".85">${outline(name, white)}</g>
    <g fill="${white}"><text x="1.6" y="6" font-size="1.5">${title}</text><text x="1.6" y="8.6" font-size=".9">${line}</text></g>`,
});

/**
 * The frame is set in by .5 because half of its stroke of .4 falls outside the rectangle: its
 * outer edge lies at .3 and stays whole. At 240 pixels a unit is 10 pixels, so the plus is 80
 * pixels wide.
 */
const addPicture = `<rect x=".5" y=".5" width="23" height="23" rx="2" fill="#f7f8fa" stroke="#b8bdc6" stroke-width=".4" stroke-dasharray="1.2 .8"/>
  <path d="M12 8v8M8 12h8" stroke="${grey}" stroke-width=".8" stroke-linecap="round"/>`;

/** A tile's picture stands with its name and screen in the table of menus. */
const tiles = areaMenus
  .flatMap((area) => Object.values(area.tiles ?? {}).flat())
  .map(([code, , name, colour]) => tile(`workbench/workbench_${code}`, name, colours[colour]));

/** The pictures of each area's own buttons. */
const buttons = {
  organisation: [
    button('iconfont/position', 'briefcase', white),
    button('iconfont/equipment', 'wrench', white),
    button('iconfont/staff', 'users-round', white),
  ],

  contracts: [button('iconfont/plan', 'calendar-check', white), button('iconfont/money', 'hand-coins', white)],

  orders: [
    button('iconfont/progress', 'activity', white),
    button('iconfont/show', 'eye', white),
    button('iconfont/hide', 'eye-off', dark),
    button('iconfont/close', 'circle-x', pale),
    button('iconfont/restart', 'rotate-ccw', white),
    button('iconfont/restart_dark', 'rotate-ccw', dark),
  ],

  audits: [button('iconfont/unread', 'mail', white), button('iconfont/read', 'mail-open', dark)],

  daily: [
    button('iconfont/score', 'equal', red),
    button('iconfont/message', 'message-square-text', white),
    button('iconfont/timeline', 'aperture', green),
    button('iconfont/friend', 'message-circle', green),
    button('iconfont/good', 'thumbs-up', red),
    button('iconfont/good_grey', 'thumbs-up', grey),
    button('iconfont/good_white', 'thumbs-up', white),
    button('iconfont/audit', 'stamp', white),
  ],

  learning: [button('iconfont/play', 'play', white, white)],

  sales: [
    button('iconfont/audit2', 'clipboard-check', white),
    button('iconfont/call2', 'phone-call', white),
    button('iconfont/handshake', 'handshake', white),
  ],

  campus: [
    button('iconfont/star', 'star', grey),
    button('iconfont/star_full', 'star', orange, orange),
    button('iconfont/invite', 'mail-plus', white),
    button('iconfont/uninvite', 'mail-x', dark),
    button('iconfont/accept', 'check', white),
    button('iconfont/refuse', 'x', dark),
    button('iconfont/detail', 'file-user', white),
  ],

  students: [
    round('iconfont/male', 72, 'mars', blue, 0.66),
    round('iconfont/female', 72, 'venus', '#e86aa6', 0.66),
    button('iconfont/add_blue', 'circle-plus', '#1d80ff'),
    button('iconfont/password', 'key-round', grey),
    button('iconfont/feedback', 'message-square-text', grey),
    tile('workbench/workbench_cr_student_my_interview', 'file-user', blue),
    tile('workbench/workbench_cr_student_interview_invited', 'mail-open', green),
    tile('workbench/workbench_cr_student_my_chance', 'briefcase', orange),
  ],
};

/**
 * An entry is known by its `file` alone. If two share one and it is missing, both are drawn and
 * the later one overwrites the earlier. `height` is given just where a picture isn't square.
 */
const pictures = [
  ...tiles,
  ...Object.values(buttons).flat(),

  ...tab('bottom_navigate/workbench', 'layout-grid'),
  ...tab('bottom_navigate/sime_finished_list', 'blocks'),
  ...tab('bottom_navigate/encastage_list', 'layers', 'foot_encastage_icon_lighted'),
  ...tab('foot_temperature_icon', 'thermometer'),
  ...tab('bottom_navigate/user_center', 'circle-user-round'),
  ...tab('bottom_navigate/custer_list', 'handshake'),
  ...tab('customer', 'users-round'),
  ...tab('bottom_navigate/order_list', 'clipboard-list'),
  ...tab('bottom_navigate/scheduling_list', 'calendar-clock'),
  ...tab('bottom_navigate/sintering_list', 'flame'),
  ...tab('bottom_navigate/package_store_in_list', 'package-plus'),
  ...tab('bottom_navigate/package_store_out_list', 'package-minus'),
  ...tab('bottom_navigate/kiln_car_list', 'truck'),
  ...tab('bottom_navigate/machine_list', 'factory'),
  ...tab('bottom_navigate/brick_classify', 'brick-wall'),
  ...tab('bottom_navigate/contract_list', 'file-text'),
  ...tab('bottom_navigate/query_daily', 'notebook-text'),
  ...tab('bottom_navigate/query_harvest_circle', 'aperture'),
  ...tab('bottom_navigate/query_good_harvest', 'trophy'),
  ...tab('bottom_navigate/document_library', 'folder-open'),
  ...tab('home_page_icon', 'house', 'home_page_lighted_icon'),
  ...tab('school_recruitment_icon', 'graduation-cap', 'school_recruitment_lighted_icon'),
  ...tab('myself_icon', 'user-round', 'myself_lighted_icon'),
  ...tab('message_reminder_icon', 'bell', 'message_reminder_light_icon'),

  tile('workbench/suggestion_feedback', 'message-square-text', green),
  tile('workbench/message_icon', 'bell', violet),
  tile('workbench/message_icon_no_read_tip', 'bell', violet, unread),

  button('success', 'circle-check', white),
  button('error', 'circle-x', white),
  button('password_show', 'eye', pale),
  button('password_hide', 'eye-off', pale),
  button('iconfont/tick_on', 'circle-check', white, blue),
  button('iconfont/tick_off', 'circle', pale),
  button('iconfont/back', 'chevron-left', white),
  button('iconfont/back_dark', 'chevron-left', dark),
  button('iconfont/add', 'plus', white),
  button('iconfont/delete', 'trash', dark),
  button('iconfont/edit', 'square-pen', pale),
  button('iconfont/search', 'search', grey),
  button('iconfont/reset', 'rotate-ccw', grey),
  button('iconfont/export', 'share', white),
  button('iconfont/cancel', 'x', grey),
  button('iconfont/save', 'save', white),
  button('iconfont/remove', 'circle-minus', white, red),
  button('iconfont/add_photo', 'image-plus', grey),
  button('iconfont/next', 'chevron-right', grey),
  button('iconfont/open', 'chevron-down', grey),
  button('iconfont/out', 'log-out', red),

  round('iconfont/portrait', 240, 'user-round', '#c3cad6', 0.62),
  { file: 'iconfont/add_picture', size: 240, drawing: addPicture },
  { file: 'logo', size: 300, drawing: logo },
  // For the phones' home screens and the start of the built apps.
  { file: 'logo_large', size: 1024, drawing: logo },

  specimen('portrait', 'user-round', blue),
  specimen('payment-exam', 'qr-code', green, '报名费收款码（样张）'),
  specimen('payment-books', 'qr-code', orange, '教材费收款码（样张）'),
  specimen('contact', 'qr-code', blue, '报名老师（样张）'),
  specimen('voucher', 'receipt', green, '付款凭证（样张）'),
  specimen('delivery-1', 'truck', orange, '到货照片（样张）'),
  specimen('delivery-2', 'scale', orange, '过磅照片（样张）'),
  specimen('goods-cup', 'coffee', orange),
  specimen('goods-umbrella', 'umbrella', blue),
  specimen('goods-notebook', 'notebook-pen', green),
  specimen('goods-backpack', 'backpack', violet),
  specimen('goods-headphones', 'headphones', red),
  { file: '../../../service/files/exam-ticket', size: 720, drawing: ticket },
  specimen('logo-training', 'cog', blue),
  specimen('logo-shop', 'store', orange),
  specimen('logo-machinery', 'drill', green),
  advert('advert-fair', 'handshake', blue, '春季校园招聘会', '四月十八日　学院体育馆'),
  advert('advert-resume', 'file-user', green, '完善简历，抓住机会', '企业正在查看同学们的简历'),
  advert('advert-internship', 'briefcase', orange, '暑期实习开放申请', '装调、电气、运营等岗位等你来'),
];

/**
 * `join` also resolves the steps upwards: `iconfont/add` becomes src/assets/icon/iconfont/add.png,
 * and `../../../service/files/portrait` becomes service/files/portrait.png.
 */
const pathOf = (file) => join(folder, `${file}.png`);

/**
 * Settles what is missing before it draws anything, by whether the file exists and not by its
 * content. A run that breaks off keeps the pictures finished so far, and the next one goes on with
 * the rest.
 */
async function draw() {
  const missing = pictures.filter(({ file }) => !existsSync(pathOf(file)));
  const browser = await chromium.launch({ executablePath: findBrowser() });
  // One page serves for all pictures. They share its size and content, so each has to be finished
  // before the next begins.
  const page = await browser.newPage();
  for (const { file, size, height = size, drawing } of missing) {
    const path = pathOf(file);
    // A new folder in a picture's path needs no other preparation: missing parents are made too,
    // and an existing folder is no error.
    mkdirSync(dirname(path), { recursive: true });
    // The screenshot takes in the viewport, so this decides the size of the file: 72 gives a PNG
    // of 72 by 72 pixels.
    await page.setViewportSize({ width: size, height });
    // The ground is 24 units wide, and its height follows the picture's shape: 24 for a square,
    // about 12.3 for an advert of 780 by 400, whose rectangle of 13 covers that. Without the zero
    // margin and `display:block` the browser would shift the drawing and leave room for a line of
    // text.
    await page.setContent(
      `<body style="margin:0"><svg style="display:block" viewBox="0 0 24 ${(24 * height) / size}" width="${size}">${drawing}</svg>`,
    );
    // Without `omitBackground` the page's white would fill what the drawing leaves open, and white
    // icons would vanish in it.
    await page.screenshot({ path, omitBackground: true });
  }
  // The open browser would otherwise keep the script from ending.
  await browser.close();
}

draw();
