import { sampleAccounts } from '../../service/account/samples/accounts';
import { errors, page, shows, signIn } from './harness';

const withWorkbench = sampleAccounts.filter(({ userCode }) => userCode !== 'worker');

// In a file of its own, which runs beside the other browser tests.
test.each(withWorkbench)(
  'every tile of $userCode opens a screen',
  async ({ userCode }) => {
    await signIn(userCode);
    await shows('个人信息'); // it stands in the last section
    const tiles = page.getByRole('button').filter({ visible: true, hasNotText: '登出' });
    const back = page.getByRole('button', { name: '返回', exact: true }).filter({ visible: true }).first();
    const names = await tiles.allInnerTexts();
    for (const [place, name] of names.entries()) {
      await tiles.nth(place).click();
      // Only the tap on the tile is a real one: the way back would take as long again.
      const isOpen = await back.dispatchEvent('click').then(
        () => true,
        () => false,
      );
      expect({ name, isOpen, errors }).toEqual({ name, isOpen: true, errors: [] });
    }
  },
  120_000, // an administrator may have over a hundred
);
