import type { Picture } from './pictureFiles';

export async function addPicture(form: FormData, key: string, { uri, name }: Picture) {
  form.append(key, await (await fetch(uri)).blob(), name);
}

/** Downloads the picture at `url`. */
export async function saveImage(url: string) {
  const response = await fetch(url).catch(() => undefined);
  if (response?.status !== 200) return;
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = url.slice(url.lastIndexOf('/') + 1);
  link.click();
  // Some browsers read the file only a while after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
