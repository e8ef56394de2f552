import { Star } from "lucide-react";
import { useState } from "react";
import type { RecordId } from "@/core/ids";
import { ownAccess } from "@/core/request";
import { useI18n } from "@/i18n/useI18n";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { FormError } from "@/ui/fields/FormError";
import { TextArea } from "@/ui/fields/TextArea";
import { FullScreenPage } from "@/ui/layers/FullScreenPage";
import { LAYER } from "@/ui/layers/layers";
import { type Rated, sendReview } from "./api";
import { STARS, starLook } from "./StarRating";

const LONGEST_COMMENT = 1000;

interface ReviewModalProps {
  apiUrl: string;
  appointment?: { id: RecordId } | null;
  /** Rated in place of the appointment, when both are given. */
  conversationId?: RecordId | null;
  doctorName: string;
  onClose: () => void;
  /** With the id of what was rated; the host then closes the page. */
  onDone: (id: RecordId) => void;
}

/** Rates a visit or a conversation, always in the name of the account that is signed in. */
export function ReviewModal({ appointment, conversationId, onDone, ...page }: ReviewModalProps) {
  const id = conversationId ?? appointment?.id;
  if (id === undefined) return null;
  const rated = id === conversationId ? { conversation_id: id } : { appointment_id: id };
  return <ReviewPage key={JSON.stringify(rated)} {...page} rated={rated} onSent={() => onDone(id)} />;
}

interface ReviewPageProps extends Pick<ReviewModalProps, "apiUrl" | "doctorName" | "onClose"> {
  rated: Rated;
  onSent: () => void;
}

function ReviewPage({ apiUrl, rated, doctorName, onClose, onSent }: ReviewPageProps) {
  const { t } = useI18n();
  const [rating, setRating] = useState(0);
  const [comment, setComment] = useState("");
  const [starsMissing, setStarsMissing] = useState(false);
  const send = useAction({ ...ownAccess(), apiUrl }, sendReview, {
    failure: "reviews_error",
    inline: true,
    onDone: onSent,
  });

  function choose(stars: number) {
    setRating(stars);
    setStarsMissing(false);
    send.clearError();
  }

  return (
    <FullScreenPage
      title={t("reviews_title")}
      icon={<Star size={20} aria-hidden />}
      maxWidth="xl"
      zIndex={LAYER.innerPage}
      onClose={onClose}
    >
      <Card className="flex flex-col gap-5 p-5 sm:p-7">
        <fieldset className="min-w-0">
          <legend className="w-full text-center text-lg font-bold text-balance">
            {t("reviews_question", { name: doctorName })}
          </legend>
          <div className="mt-3 flex justify-center">
            {STARS.map((star) => (
              <button
                key={star}
                type="button"
                aria-label={`${star}/5`}
                aria-pressed={star === rating}
                onClick={() => choose(star)}
                className="flex h-14 max-w-14 flex-1 items-center justify-center rounded-md transition hover:bg-sunken active:scale-90"
              >
                <Star size={34} aria-hidden className={starLook(star <= rating)} />
              </button>
            ))}
          </div>
        </fieldset>
        <TextArea
          label={t("reviews_comment_ph")}
          labelHidden
          placeholder={t("reviews_comment_ph")}
          hint={t("reviews_privacy")}
          maxLength={LONGEST_COMMENT}
          value={comment}
          onChange={setComment}
        />
        <FormError text={starsMissing ? t("reviews_pick_stars") : send.error} />
        <Button
          size="lg"
          loading={send.busy}
          onClick={() => (rating ? send.run(rated, rating, comment) : setStarsMissing(true))}
        >
          {t("reviews_send")}
        </Button>
      </Card>
    </FullScreenPage>
  );
}
