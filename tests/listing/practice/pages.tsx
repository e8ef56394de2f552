import "@/ui/theme.css";
import { useState } from "react";
import { createRoot } from "react-dom/client";
import { I18nProvider } from "@/i18n/I18nProvider";
import { DoctorLocationMap } from "@/listing/location/DoctorLocationMap";
import { restUnderFinger } from "@/ui/display/restUnderFinger";
import { Checkbox } from "@/ui/fields/Checkbox";
import { TextField } from "@/ui/fields/TextField";

/** A form that owns a practice's point, as those of the doctor's profile do. */
function Practice() {
  const [address, setAddress] = useState("Calle Vieja 1");
  const [precise, setPrecise] = useState(false);
  const [point, setPoint] = useState({ lat: 40, lng: -3 });
  return (
    <>
      <TextField label="Address" value={address} onChange={setAddress} />
      <Checkbox label="Precise" checked={precise} onChange={setPrecise} />
      <DoctorLocationMap
        {...point}
        address={address}
        city="Madrid"
        preciseCoords={precise}
        height={400}
        onChange={setPoint}
      />
      <output aria-label="Point">{`${point.lat} ${point.lng}`}</output>
    </>
  );
}

restUnderFinger();
createRoot(document.getElementById("root")!).render(
  <I18nProvider>
    <Practice />
  </I18nProvider>,
);
