import { BellPlus } from "lucide-react";
import type { FormEvent } from "react";
import { useI18n } from "@/i18n/useI18n";
import type { Action } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { useWideScreen } from "@/ui/display/useWideScreen";
import { FormButtons } from "@/ui/fields/FormButtons";
import { FormError } from "@/ui/fields/FormError";
import { SelectField } from "@/ui/fields/SelectField";
import { TextField } from "@/ui/fields/TextField";
import { ScreenHeader } from "@/ui/ScreenHeader";
import { TitledCard } from "@/ui/TitledCard";
import { AlertSummary } from "./AlertSummary";
import { type AlertDraft, AlertFrequencies, AlertSources } from "./alerts";
import type { AlertSettings } from "./api";
import { InfoTypeChoice } from "./InfoTypeChoice";

interface AlertFormProps {
  form: AlertDraft;
  onChange: (form: AlertDraft) => void;
  creation: Action<[AlertSettings]>;
  onCancel: () => void;
}

export function AlertForm({ form, onChange, creation, onCancel }: AlertFormProps) {
  const { t } = useI18n();
  const isWide = useWideScreen();
  const field = (name: keyof AlertDraft) => ({
    value: form[name],
    onChange: (value: string) => onChange({ ...form, [name]: value }),
  });

  function submit(event: FormEvent) {
    event.preventDefault();
    if (form.name.trim() && form.topic.trim()) void creation.run(form);
  }

  const buttons = (
    <FormButtons onCancel={onCancel} cancelLabel={t("medalerts_cancel")}>
      <Button type="submit" icon={BellPlus} loading={creation.busy}>
        {t("medalerts_create")}
      </Button>
    </FormButtons>
  );

  return (
    <>
      <ScreenHeader
        onBack={onCancel}
        backLabel={t("medalerts_back_to_list")}
        title={t("medalerts_create_title")}
        subtitle={t("medalerts_create_sub")}
      />
      <FormError text={creation.error} />
      <form onSubmit={submit} className="grid items-start gap-4 lg:grid-cols-[3fr_2fr]">
        <TitledCard title={t("medalerts_form_title")}>
          <TextField
            required
            label={t("medalerts_name")}
            placeholder={t("medalerts_name_ph")}
            {...field("name")}
          />
          <TextField
            required
            label={t("medalerts_topic")}
            hint={t("medalerts_topic_hint")}
            placeholder={t("medalerts_topic_ph")}
            {...field("topic")}
          />
          <InfoTypeChoice form={form} onChange={onChange} />
          <SelectField
            label={t("medalerts_frequency")}
            hint={t("medalerts_frequency_hint")}
            options={AlertFrequencies.map(({ id, name }) => ({ value: id, label: t(name) }))}
            {...field("frequency")}
          />
          <SelectField
            label={t("medalerts_sources")}
            hint={t("medalerts_sources_hint")}
            options={AlertSources.map(({ id, name }) => ({ value: id, label: t(name) }))}
            {...field("source")}
          />
          {!isWide && buttons}
        </TitledCard>
        <AlertSummary title={t("medalerts_summary")} alert={form}>
          {isWide && buttons}
        </AlertSummary>
      </form>
    </>
  );
}
