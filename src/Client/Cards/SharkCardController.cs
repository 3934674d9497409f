using System.Diagnostics.CodeAnalysis;
using Vantor;

namespace ZOLT;

/// <summary>The card of a shark or a species. It passes everything on to the components that its template holds.</summary>
/// <remarks>
/// Components are scripts on the card's object or below it, each with one thing to say: a name, a level, a lock. They work in
/// the order in which the file lists them.
/// </remarks>
public class SharkCardController : View
{
    private List<SharkCardControllerCallback>? callbacks;

    /// <summary>The card's components in order.</summary>
    [field: MaybeNull]
    public IReadOnlyList<SharkCardComponentController> componentControllers =>
        field ??= SceneObject.GetScriptsInTree<SharkCardComponentController>(includeInactive: true);

    protected SharkCardFace Face => SceneObject.GetScript<SharkCardFace>()!;

    /// <summary>Shows one of the player's sharks.</summary>
    public virtual void Init(FishData fishData) => ForEach(card => card.Init(fishData));

    /// <summary>Shows a species, which may be one that is only announced.</summary>
    public virtual void Init(string breedId, SharkCardControllerExtra? extra = null) => ForEach(card => card.Init(breedId, extra));

    /// <summary>The shark or the player's collection has changed.</summary>
    public virtual void Refresh() => ForEach(static card => card.Refresh());

    /// <summary>Lets numbers run to a new value.</summary>
    public virtual void RefreshWithAnimation(int power, float duration) => ForEach(card => card.RefreshWithAnimation(power, duration));

    public virtual void Select() => ForEach(static card => card.Select());

    public virtual void Unselect() => ForEach(static card => card.Unselect());

    public void SetCallback(Action<object?> func, object? context) => SetCallback([new(func, context, static () => true)]);

    public virtual void SetCallback(List<SharkCardControllerCallback> handlers) => callbacks = handlers;

    /// <summary>Does what a tap does.</summary>
    public virtual void Click()
    {
        foreach (SharkCardControllerCallback callback in callbacks?.ToArray() ?? [])
        {
            if (callback.Enabled())
            {
                callback.Func(callback.Context);
            }
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == PlayerDataUpdateEventConst.FISH_LEVEL_UP)
        {
            Refresh();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FISH_LEVEL_UP);
        base.OnCreated();
        SceneObject.GetScript<SharkCardFace>().AddButtonClickEvent(Click);
    }

    private void ForEach(Action<SharkCardComponentController> call)
    {
        foreach (SharkCardComponentController card in componentControllers)
        {
            call(card);
        }
    }
}
