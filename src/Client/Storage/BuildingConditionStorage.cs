/*
 * Maps an item to its stock type, asks the storage proxy for that stock's state, and lets goods be
 * collected only when the state is Ready. MatchConditon answers silently, while CheckCondtion also
 * shows a hint or dialog that fits the state. HasRoomFor is the wider question: currency passes at
 * once, and other goods need a storage building before their state is looked at.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Goods may be collected while the building that stores them works and is not over-full.</summary>
public sealed class BuildingConditionStorage : BuildingCondition
{
    private const string Title = "BUILDING_STORATE";

    /// <param name="argument">A <see cref="SimpleObject{T}"/> with the item to collect.</param>
    public override bool MatchConditon(object? argument) => StateFor(argument) == StorageState.Ready;

    /// <inheritdoc/>
    public override bool CheckCondtion(object? argument)
    {
        // Read once, so the message shown and the result returned can't disagree.
        StorageState state = StateFor(argument);
        switch (state)
        {
            case StorageState.NotWorking:
                ShowDialog("FOOD_DONATION_NO_STORAGE");
                break;
            case StorageState.MaxFull:
                facade.ShowHint("STORAGE_MAX_LEVEL");
                break;
            case StorageState.Full:
                Engine.Log.Error($"The storage is full in frame {Engine.Time.FrameCount}.");
                // Only this dialog gets a callback, because a full storage is the case that leads
                // on to the upgrade page.
                ShowDialog("STORAGE_FULL", HandleError);
                break;
        }

        return state == StorageState.Ready;
    }

    /// <summary>Whether goods may be taken from their building; if not, the player is told. Money needs no room.</summary>
    public bool HasRoomFor(Item goods) =>
        goods is Currency || (CheckBuildingConstructed(BuildingType.STORAGE) && CheckCondtion(new SimpleObject<Item>(goods)));

    /// <summary>
    /// An argument that is not a SimpleObject&lt;Item&gt;, or one whose val is null, throws rather
    /// than counting as "no room".
    /// </summary>
    private static StorageState StateFor(object? argument)
    {
        StorageProxy storage = DataManager.Storage!;
        return argument is SimpleObject<Item> { val: { } item }
            ? storage.GetState(storage.GetItemStockType(item.ItemId))
            : throw new ValidationException("BuildingConditionStorage can't work without the itme storageStockType");
    }

    private void ShowDialog(string content, Action<ErrorHandlingUIView.Choose>? callback = null) => PageManager?.PopUpPage(
        PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_FROM_RIGHT,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet(Title), LumentaLocalization.TryGet(content), callback), single: true);

    private void HandleError(ErrorHandlingUIView.Choose choice)
    {
        // The list pattern takes the first storage building and needs its Id to be non-null; with
        // no such building, or any answer but YES, nothing opens.
        if (choice == ErrorHandlingUIView.Choose.YES && DataManager.Buildings!.GetWithType(BuildingType.STORAGE) is [{ Id: { } uid }, ..])
        {
            PageManager?.PopUpPage(
                PageEnum.BUILDING_STORAGE_UPGRADE, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string>(uid), single: true);
        }
    }
}
