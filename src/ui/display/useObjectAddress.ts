import { useEffect, useState } from "react";

/** An address under which the browser shows a file of this device, for as long as it is given. */
export function useObjectAddress(file: Blob | undefined): string | undefined {
  const [made, setMade] = useState<{ file: Blob; address: string }>();
  useEffect(() => {
    if (!file) return;
    const address = URL.createObjectURL(file);
    setMade({ file, address });
    return () => URL.revokeObjectURL(address);
  }, [file]);
  return made?.file === file ? made?.address : undefined;
}
