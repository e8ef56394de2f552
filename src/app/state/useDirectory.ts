import { useState } from "react";

export interface Directory {
  open: boolean;
  specialty: string;
  show: (specialty: string) => void;
  close: () => void;
}

/** The sheet of specialists that opens over the patient's pages. */
export function useDirectory(): Directory {
  const [open, setOpen] = useState(false);
  const [specialty, setSpecialty] = useState("");
  return {
    open,
    specialty,
    show: (recommended) => {
      setSpecialty(recommended);
      setOpen(true);
    },
    close: () => setOpen(false),
  };
}
