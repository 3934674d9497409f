using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using static ZOLT.BorrowSharkWorldWideMsgProps;

namespace ZOLT;

/// <summary>A member of the clan asks for food.</summary>
public sealed class RequestFoodNotification(string? playerName)
    : Notification(Type.RequestFood, "Donation", LumentaLocalization.TryGet("BROADCAST_MESSAGE_REQUEST_FOOD_CLAN", Player(playerName)))
{
    public override void Callback() => FeaturePages.Transfer(PageEnum.CLAN_MAIN);
}

/// <summary>A member of the clan has given the player food.</summary>
public sealed class DonateFoodNotification(string? playerName)
    : Notification(Type.DonateFood, "Donation", LumentaLocalization.TryGet("BROADCAST_MESSAGE_FOOD_RECEIVED_PLAYER", Player(playerName)))
{
    public override void Callback() => FeaturePages.Transfer(PageEnum.CLAN_MAIN);
}

/// <summary>Somebody needs a parent. Only who owns a grown shark of the species hears of it.</summary>
public abstract class BorrowSharkNotification(Notification.Type type, string configKey, string textKey, string? playerName, Breed breed)
    : Notification(type, configKey, LumentaLocalization.TryGet(textKey, Player(playerName), Species(breed)))
{
    public string? GetLentShark() => DataManager.Fishes!.GetWithCondition(fish => fish.IsAdult && fish.BreedId == breed.BreedId)?.Id;

    public override bool CanShow() => GetLentShark() is not null;
}

public sealed class BorrowSharkClanNotification(string? playerName, Breed breed)
    : BorrowSharkNotification(Type.BorrowSharkClan, "SocialBreedingRequest", "BROADCAST_MESSAGE_REQUEST_SHARK_CLAN", playerName, breed)
{
    public override void Callback()
    {
        if (CanShow())
        {
            FeaturePages.Transfer(PageEnum.CLAN_MAIN);
        }
    }
}

public sealed class BorrowSharkWorldWideNotification(PlayerMessage playerMessage) : BorrowSharkNotification(
    Type.BorrowSharkWorldWide,
    "WorldBreedingRequest",
    "BROADCAST_MESSAGE_REQUEST_SHARK_WORLD",
    playerMessage.properties![ROLE_NAME],
    DataManager.Breeds.Get<Breed>(playerMessage.properties[SHARK_BREED_ID]))
{
    /// <summary>A shark can be lent until the request ends, however long the player is away from the village.</summary>
    public override int Patience => playerMessage.expireTime > 0 ? (int)(playerMessage.expireTime - TimeUtil.ServerTime) : base.Patience;

    public override void Callback()
    {
        if (!CanShow())
        {
            return;
        }

        if (BreedingActionHelper.IsLendSharkTimesAvailable(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime))
        {
            FeaturePages.PopUp(PageEnum.SOCIAL_BREED_LEND_SHARK, arg: playerMessage);
        }
        else
        {
            AppFacade.Instance.ShowHint("BREEDING_SOCIAL_LEND_LIMIT");
        }
    }
}

/// <summary>The shark that the player asked for has come, from the clan or from anywhere; without a name, from the game itself.</summary>
public sealed class ReceiveBreedingHelpNotification(Notification.Type type, string? playerName, Breed breed) : Notification(
    type,
    "WorldBreedingGot",
    string.IsNullOrEmpty(playerName)
        ? LumentaLocalization.TryGet("BROADCAST_MESSAGE_SHARK_RECEIVED_SYSTEM", Species(breed))
        : LumentaLocalization.TryGet("BROADCAST_MESSAGE_SHARK_RECEIVED_PLAYER", Player(playerName), Species(breed)));
