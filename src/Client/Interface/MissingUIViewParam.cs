namespace ZOLT;

/// <summary>What the player lacks for something, and what happens when that is made good. The body of "OnMissingItem".</summary>
public sealed class MissingUIViewParam : BaseObject
{
    public MissingUIViewParam()
    {
    }

    public MissingUIViewParam(List<Item> missItems, Action? sucAction = null)
    {
        MissItems = missItems;
        SucAction = sucAction;
    }

    /// <summary>One entry a kind, with the amount that is missing.</summary>
    public List<Item> MissItems { get; set; } = [];

    /// <summary>In the player's language.</summary>
    public string Title { get; set; } = "";

    public string Content { get; set; } = "";

    /// <summary>What asked, for the records of play.</summary>
    public string Reason { get; set; } = "";

    public Action? SucAction { get; set; }

    public Action? FailAction { get; set; }

    public Action? AdsAction { get; set; }

    public void Success() => SucAction?.Invoke();

    public void Fail() => FailAction?.Invoke();

    public void Ads() => AdsAction?.Invoke();
}
