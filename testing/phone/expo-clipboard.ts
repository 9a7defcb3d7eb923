let copied = '';

export async function setStringAsync(text: string) {
  copied = text;
  return true;
}

export async function getStringAsync() {
  return copied;
}
