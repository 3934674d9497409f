/*
 * Deletes a mail that the rules wrote, and puts mails away in the player's archive. Each action is
 * tied to its handler by an attribute. The checks accept every input, so the pre-handles have to
 * cope with unknown ids and null themselves. Both change the player's records first and save
 * afterwards.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Mail
{
    /// <summary>Removes a mail that the rules have written.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class DeleteMailMessage : ReplayAction
    {
        [ActionParameter("msg_id")]
        public string msgId = "";
    }

    [ActorActionHandleClass(typeof(DeleteMailMessage))]
    public static class DeleteMailMessageActionHandler
    {
        /// <summary>Nothing speaks against it.</summary>
        [ReplayActionCheck]
        public static void Check(HandlerContext context, DeleteMailMessage action)
        {
        }

        [ReplayActionPreHandle]
        public static void PreHandle(HandlerContext context, DeleteMailMessage action)
        {
            // Removal goes by id: one that no mail bears removes nothing and raises no error, and
            // the save follows all the same.
            context.PlayerData.GetMailMessageData().Delete(action.msgId);
            context.PlayerData.Save();
        }
    }
}

namespace ZOLT.GameAction
{
    /// <summary>The player has read some of the help mails.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class MailArchive : ReplayAction
    {
        [ActionParameter("archived")]
        public List<string>? archived;
    }

    [ActorActionHandleClass(typeof(MailArchive))]
    public static class MailArchiveActionHandler
    {
        /// <summary>Nothing speaks against it.</summary>
        [ReplayActionCheck]
        public static void Check(HandlerContext context, MailArchive action)
        {
        }

        [ReplayActionPreHandle]
        public static void PreHandle(HandlerContext context, MailArchive action)
        {
            // A missing list archives nothing. Archive skips ids that it already holds, so one
            // sent twice is stored once.
            action.archived?.ForEach(context.PlayerData.GetMailArchive().Archive);
            context.PlayerData.Save();
        }
    }
}
