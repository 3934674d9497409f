using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The mails that the player has put away.</summary>
public sealed class MailArchiveDataProxy : RecordProxy<MailArchiveData>
{
    public void Archive(string mailID)
    {
        if (!IsArchived(mailID))
        {
            Record.archive.Add(mailID);
        }
    }

    public bool IsArchived(string mailID) => Record.archive.Contains(mailID);
}
