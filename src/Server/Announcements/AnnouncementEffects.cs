/*
 * Answers a pull with the announcements in the asked language, dropping ended ones only when
 * filterExpiration is set.
 */
using Dorvane.BaseGame.Announcement;

namespace ZOLT.Server;

internal sealed class PullAllAnnouncementsEffect : ActionEffect<PullAllAnnouncements>
{
    protected override object Run(ActionTurn turn, PullAllAnnouncements action) =>
        turn.Services.Announcements.Get(action.language, action.filterExpiration ? turn.Time : null);
}
