/** A plain web page for a phone's window. The texts are the server's own. */
export const html = (title: string, body: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0 auto; max-width: 560px; padding: 24px; font: 16px/1.6 system-ui, sans-serif; color: #24333b }
  h1 { font-size: 24px; color: #0c608a }
  button { display: block; width: 100%; margin: 12px 0; padding: 14px; border: 1px solid #b9cdd7; border-radius: 14px; background: #fff; font: inherit; text-align: left }
  button small { display: block; color: #5b6b74 }
</style>
${body}
</html>`;
