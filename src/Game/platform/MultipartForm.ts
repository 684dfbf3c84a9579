import { randomText } from '../fromework/global/Tools';

interface Field {
  readonly key: string;
  readonly value: string;
  readonly filename: string | undefined;
}

const END = '\r\n';

/** The body of a request that sends a form. */
export class MultipartForm {
  private readonly fields: Field[] = [];
  private readonly boundary = `----WebKitFormBoundary${randomText(16, '0123456789abcdef')}`;

  append(key: string, value: string, filename?: string): void {
    this.fields.push({ key, value, filename });
  }

  getContentType(): string {
    return `multipart/form-data; boundary=${this.boundary}`;
  }
  getBody(): string {
    const parts = this.fields.map(
      (field) => `--${this.boundary}${END}${headOf(field)}${END}${field.value}${END}`,
    );
    return `${parts.join('')}--${this.boundary}--${END}`;
  }
  toString(): string {
    return this.getBody();
  }
}

function headOf({ key, filename }: Field): string {
  const disposition = `Content-Disposition: form-data; name="${key}"`;
  if (filename === undefined) return disposition + END;
  return `${disposition}; filename="${filename}"${END}Content-Type: application/octet-stream${END}`;
}
