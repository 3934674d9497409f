/*
 * Checks letters in the mailbox and announcements as a client gets them from a running server.
 * Letters are written straight into the server's database and then pulled and reported through
 * actions, while announcements come from a content file that is in place before the start. Time
 * limits are tested by moving the server's clock between two questions.
 */
using Dorvane.BaseGame.Announcement;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK.Tests;

namespace ZOLT.Server.Tests.World;

/// <summary>What the makers and the server write to players.</summary>
public sealed class Letters
{
    [Fact]
    public async Task SeveralNotesAreReadAtOnceAndNoGiftIsLost()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login("first"));
        // One commit writes all three notes; the steps below rely on their coming back in this
        // order.
        await running.Server.Database.CommitAsync([.. new[] { "one", "two", "three" }.Select(id =>
            Mailbox.Send(client.Service.DataContext.ProfileId!, PlayerMessageCategory.NotificationMessage, new() { msgId = id, msgType = "Note" }))]);
        List<PlayerMessage> notes = Pull(PlayerMessageCategory.NotificationMessage);
        // The index is exclusive: asking after the second note brings only the third.
        Assert.Equal(["three"], Pull(PlayerMessageCategory.NotificationMessage, notes[1].msgIndex).Select(static note => note.msgId));
        PlayerMessage gift = Pull(PlayerMessageCategory.AttachableMessage)[0];

        Assert.Equal(0, Report(notes[0], notes[1]));
        // One gift in the batch makes the server refuse all of it, since a gift marked as read
        // here would be lost without its items being handed out.
        Assert.Equal((int)GameActionExceptionCode.ProcessMessageMismatchItems, Report(notes[2], gift));
        // The third note was reported together with the gift, so it must still be unread: a
        // refused batch changes nothing.
        Assert.Equal([true, true, false], Pull(PlayerMessageCategory.NotificationMessage).Select(static note => note.isRead));
        Assert.False(Pull(PlayerMessageCategory.AttachableMessage)[0].isRead);

        // The list is keyed by the category's name, and -1 asks from the beginning.
        List<PlayerMessage> Pull(PlayerMessageCategory category, long after = -1) =>
            running.Ask<PlayerMessageListDto>(client, new PullMessagesAction { start_list = new() { [$"{category}"] = after } })!.Msgs!;

        // Returns the error code rather than going through Ask, which would fail on the refusal
        // expected above.
        int? Report(params PlayerMessage[] read)
        {
            int? code = null;
            client.Worker.RunAction(
                new ProcessBatchMessagesAction
                {
                    messages =
                    [
                        .. read.Select(static m => new ProcessMessageDTO { messageId = m.msgId, messageCategory = m.msgCategory, messageType = m.msgType }),
                    ],
                },
                answer => code = answer.ErrorCode);
            client.Run(3);
            return code;
        }
    }

    [Fact]
    public async Task ALetterWhoseTimeIsOverIsNotDelivered()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login("first"));
        await running.Server.Database.CommitAsync([Mailbox.Send(
            client.Service.DataContext.ProfileId!,
            PlayerMessageCategory.NotificationMessage,
            new() { msgId = "short", msgType = "Note", expireTime = running.Clock.GetUtcNow().ToUnixTimeSeconds() + 60 })]);
        Assert.Equal(["short"], Pull());
        // The first Pull has already moved the clock by 3 seconds through Ask, so it now stands at
        // 63, past the limit of 60.
        running.Clock.Advance(60);
        Assert.Empty(Pull());

        IEnumerable<string?> Pull() => running
            .Ask<PlayerMessageListDto>(client, new PullMessagesAction { start_list = new() { ["NotificationMessage"] = -1 } })!
            .Msgs!.Select(static message => message.msgId);
    }

    [Fact]
    public async Task AnnouncementsComeInThePlayersLanguageUntilTheyAreOver()
    {
        // The short announcement has English and German texts and lasts 7 days; the long one has
        // only English and lasts 70.
        await using RunningServer running = await RunningServer.StartAsync(authored: ("announcements.yaml", """
            - { id: short, days: 7, texts: { en: [ { title: Hello } ], de: [ { title: Hallo } ] } }
            - { id: long, days: 70, texts: { en: [ { title: Tides, url: "https://example.com" } ] } }
            """));
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login("first"));
        // German is used where it exists, and the long announcement falls back to English.
        Assert.Equal("short Hallo, long Tides", Read("de", filterExpiration: true));
        running.Clock.Advance(8 * TimeSpan.SecondsPerDay);
        // After 8 days the short one is over and filtered out. There are no French texts, so
        // English is used again.
        Assert.Equal("long Tides", Read("fr", filterExpiration: true));
        // Without the filter the finished announcement comes back, and a missing language also
        // gives English.
        Assert.Equal("short Hello, long Tides", Read(null, filterExpiration: false));

        string Read(string? language, bool filterExpiration) => string.Join(", ", running
            .Ask<AnnouncementResponseDTO>(client, new PullAllAnnouncements { language = language, filterExpiration = filterExpiration })!
            .Announcements.Select(static news => $"{news.AnnouncementId} {news.Contents[0].Title}"));
    }
}
