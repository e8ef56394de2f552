import { Eye, EyeOff } from "lucide-react";
import { type ComponentProps, useState } from "react";
import { useI18n } from "@/i18n/useI18n";
import { IconButton } from "./IconButton";
import { TextField } from "./TextField";

/** A password that can be shown while it is typed. `autoComplete` tells the keeper of passwords which one. */
export function PasswordField(props: Omit<ComponentProps<typeof TextField>, "type" | "end">) {
  const { t } = useI18n();
  const [shown, setShown] = useState(false);
  return (
    <TextField
      autoComplete="current-password"
      autoCapitalize="none"
      spellCheck={false}
      {...props}
      type={shown ? "text" : "password"}
      end={
        <IconButton
          icon={shown ? EyeOff : Eye}
          label={t(shown ? "pwd_hide" : "pwd_show")}
          aria-pressed={shown}
          onClick={() => setShown(!shown)}
          className="size-11"
        />
      }
    />
  );
}
