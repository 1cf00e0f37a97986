import { screens } from '../src/app/screens';

test.each(Object.entries(screens))('%s is the name of a screen', (name, load) => {
  expect(load()).toMatchObject({ [name]: expect.any(Function) });
});
