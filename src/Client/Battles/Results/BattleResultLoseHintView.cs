using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a lost battle: what would make the player's team do better, and the way to where it is done.</summary>
public sealed class BattleResultLoseHintView : Base
{
    public IconView Picture { get; set; } = null!;

    /// <summary>Below an egg: the stars of the shark to breed.</summary>
    public StarRow breedingImage { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public Button goActionButton { get; set; } = null!;

    /// <param name="result">How the battle ended.</param>
    /// <param name="leave">Brings the player on the way.</param>
    /// <returns>False when there is nothing to advise, as in battles that choose the sharks.</returns>
    public bool ShowLoseHint(BattleEndCommand result, Action<Behaviour> leave)
    {
        if (BattleManager.Service?.Data.Members is not { } members
            || (result.BattleEventInstanceId is { Length: > 0 } id
                && DataManager.MapEvent!.GetByInstanceId(id)?.EventType == MapEventConfig.Type.BATTLE_NSTAR_EVENT))
        {
            return false;
        }

        List<IUnitFightable> own = [.. members.PlayersInfo.Select(static shark => shark.StaticData)];
        List<IUnitFightable> foes = [.. members.OpponentsInfo.Select(static shark => shark.StaticData)];
        if (BattleAdvice.Of(result, own, foes, ArenaManager) is not { } advice)
        {
            return false;
        }

        Picture.Icon = advice.Picture;
        breedingImage.Count = breedingImage.Of = advice.Stars;
        Words.SetRawText(advice.Words);
        goActionButton.SetLocalization(advice.Button);
        goActionButton.AddButtonClickEvent(() =>
        {
            if (!advice.Way.TellObstacle())
            {
                leave(advice.Way);
            }
        });
        return true;
    }
}
