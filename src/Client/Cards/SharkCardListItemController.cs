using Vantor;

namespace ZOLT;

/// <summary>A card in a list. It sits beside the entry's <see cref="UIListItem"/>, whose data are <see cref="SharkCardData"/>.</summary>
public class SharkCardListItemController : SharkCardController
{
    [NotAuthored]
    public bool isSelected { get; private set; }

    protected SharkCardData Data => SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>();

    /// <summary>The list has given the entry its data.</summary>
    public virtual void OnInit()
    {
        SharkCardData data = Data;
        if (data.GetShark() is { } shark)
        {
            Init(shark);
        }
        else
        {
            Init(data.GetBreedId());
        }

        bool IsEnabled() => data.Enabled?.Invoke() ?? true;
        List<SharkCardControllerCallback> handlers = [];
        if (data.Callback is { } callback)
        {
            handlers.Add(new(callback, data.CallbackContext, IsEnabled));
        }

        if (data.DisableCallback is { } refusal)
        {
            handlers.Add(new(refusal, data.DisableCallbackContext, () => !IsEnabled()));
        }

        if (data.AutoClickTrigger)
        {
            handlers.Add(new(_ => OnClick(), null, IsEnabled));
        }

        SetCallback(handlers);
    }

    /// <summary>The entry is chosen.</summary>
    public virtual void OnClick()
    {
        isSelected = true;
        Select();
    }

    /// <summary>The entry is no longer chosen.</summary>
    public virtual void OnReset()
    {
        isSelected = false;
        Unselect();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UIListItem item = SceneObject.GetScript<UIListItem>() ?? SceneObject.AddScript<UIListItem>();
        item.OnInit = OnInit;
        item.OnReset = OnReset;
        item.OnClick = OnClick;
        item.OnRefresh = Refresh;
    }

    /// <summary>An entry that is used again begins unchosen.</summary>
    protected override void OnEnabled() => isSelected = false;
}
