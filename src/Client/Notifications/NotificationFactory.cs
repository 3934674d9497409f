/*
 * Builds the notification for a kind out of arguments known only by position. Broadcasts bring
 * strings while the client's own checkers may pass objects, so the first two positions are read in
 * several ways, and a guarded kind is taken only when they hold what it needs. NotificationManager
 * sets the start time afterwards and, for broadcasts, catches the exception.
 */
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;

namespace ZOLT;

public static class NotificationFactory
{
    /// <param name="others">What the kind needs, by position.</param>
    /// <exception cref="ArgumentException">There is no such kind, or not with these arguments.</exception>
    public static Notification CreateNotification(Notification.Type type, object?[] others)
    {
        object? first = others.ElementAtOrDefault(0);
        object? second = others.ElementAtOrDefault(1);
        string? name = first as string;
        // Takes an id, which is looked up, or a finished Breed; anything else gives null, and the
        // kinds guarded by a breed then end in the exception.
        Breed? breed = second is string breedId ? DataManager.Breeds.Find<Breed>(breedId) : second as Breed;
        return type switch
        {
            Notification.Type.Cheat => new DefaultNotification(name, second as string),
            Notification.Type.RequestFood => new RequestFoodNotification(name),
            Notification.Type.DonateFood => new DonateFoodNotification(name),
            Notification.Type.BorrowSharkClan when breed is not null => new BorrowSharkClanNotification(name, breed),
            Notification.Type.BorrowSharkWorldWide when first is PlayerMessage request => new BorrowSharkWorldWideNotification(request),
            Notification.Type.ReceiveBreedingHelpClan or Notification.Type.ReceiveBreedingHelpWorldWide when breed is not null =>
                new ReceiveBreedingHelpNotification(type, name, breed),
            Notification.Type.BattleEventStart when first is MapEventInstance mapEvent => new BattleEventStartNotification(mapEvent),
            Notification.Type.ReefEventStart when name is not null => new ReefEventStartNotification(name),
            Notification.Type.GetShark when breed is not null => new GetSharkNotification(name, breed),
            Notification.Type.CollectFamily when FindFamily(second as string) is { } family => new CollectFamilyNotification(name, family),
            _ => throw new ArgumentException("Cannot create notification"),
        };
    }

    /// <summary>
    /// TryParse fails on null and on text that is no whole number, and the null result then rejects
    /// the kind.
    /// </summary>
    private static FamilyChestConfigItem? FindFamily(string? familyId) =>
        int.TryParse(familyId, out int id) ? DataManager.ConfigFamilyChest.Get(id) : null;
}
