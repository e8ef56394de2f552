import { Reply } from "lucide-react";
import { useState } from "react";
import { notify } from "@/core/notify";
import type { BackendAccess } from "@/core/request";
import { TranslatedText } from "@/i18n/TranslatedText";
import { useI18n } from "@/i18n/useI18n";
import type { Review } from "@/listing/reviews/api";
import { ReviewAuthor } from "@/listing/reviews/ReviewAuthor";
import { useAction } from "@/session/useAction";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { ConfirmDialog } from "@/ui/layers/ConfirmDialog";
import { deleteReply, publishReply } from "./api";
import { OwnReply } from "./OwnReply";
import { ReplyForm } from "./ReplyForm";

interface ReceivedReviewsProps {
  access: BackendAccess;
  reviews: readonly Review[];
  onChanged: (id: Review["id"], change: Partial<Review>) => void;
  /** Reads them again, unseen. */
  recheck: () => void;
}

const failure = { otherwise: "reviews_reply_error", detail: "ignored" } as const;

/** The reviews, of which one at a time is answered. */
export function ReceivedReviews({ access, reviews, onChanged, recheck }: ReceivedReviewsProps) {
  const { t } = useI18n();
  const [answering, setAnswering] = useState<Review["id"]>();
  const [deleting, setDeleting] = useState<Review["id"]>();

  const publish = useAction(access, publishReply, {
    failure,
    recheck,
    onDone(changed, id) {
      onChanged(id, changed);
      // The doctor may have begun the next answer meanwhile.
      if (answering === id) setAnswering(undefined);
      notify(t("reviews_reply_saved"));
    },
  });
  const remove = useAction(access, deleteReply, {
    failure,
    recheck,
    repeat: "parallel",
    onDone(_answer, id) {
      onChanged(id, { doctor_reply: null, doctor_replied_at: null });
      notify(t("reviews_reply_deleted"));
    },
  });

  function answerTo({ id, doctor_reply: reply }: Review) {
    if (id === answering) {
      return (
        <ReplyForm
          reply={reply ?? ""}
          busy={publish.busy}
          onPublish={(text) => publish.run(id, text)}
          onCancel={() => setAnswering(undefined)}
        />
      );
    }
    if (reply)
      return <OwnReply reply={reply} onEdit={() => setAnswering(id)} onDelete={() => setDeleting(id)} />;
    return (
      <Button variant="soft" icon={Reply} onClick={() => setAnswering(id)} className="self-start">
        {t("reviews_reply_action")}
      </Button>
    );
  }

  return (
    <>
      {reviews.map((review) => (
        <Card key={review.id} role="article" className="flex flex-col gap-3 p-5">
          <ReviewAuthor review={review} starSize={14} />
          <div className="text-sm wrap-anywhere">
            <TranslatedText text={review.comment ?? undefined} />
            {!review.comment && <p className="text-muted italic">{t("reviews_inbox_no_comment")}</p>}
          </div>
          {answerTo(review)}
        </Card>
      ))}
      {deleting !== undefined && (
        <ConfirmDialog
          danger
          title={t("reviews_reply_confirm_delete")}
          confirmLabel={t("reviews_reply_delete")}
          busy={remove.pending.some(([id]) => id === deleting)}
          onConfirm={() => remove.run(deleting)}
          onCancel={() => setDeleting(undefined)}
        />
      )}
    </>
  );
}
