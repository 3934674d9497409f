/*
 * Answers and changes the player's tutorial record: finished tutorials, hints on buildings and
 * page elements, gameplay marks and exchanged coupons. Lookups are linear searches through the
 * record's lists. Hints pass through AddOnce, so one entry stands for a hint however often it is
 * added, and a single removal clears it. Changes go straight into the record without a call to
 * Save here. The interface exposes two questions and no way to change the record.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What a tutorial script asks of the player's record.</summary>
public interface ITutorialStatusProxy
{
    bool IsTutorialComplete(string tutorialId);

    bool IsTutorialActive();
}

/// <summary>How far the player has been shown the game, and the hints that point at things.</summary>
public sealed class TutorialStatusProxy : RecordProxy<TutorialStatus>, ITutorialStatusProxy
{
    public bool IsTutorialActive() => Record.is_active;

    /// <summary>
    /// Leaves hints, marks and finished tutorials as they are; nothing in this class sets the flag
    /// back to true.
    /// </summary>
    public void CloseTutorial() => Record.is_active = false;

    /// <summary>
    /// Compares the id alone, so a tutorial finished under one collection or version counts as
    /// complete for others too.
    /// </summary>
    public bool IsTutorialComplete(string tutorialId) => Record.complete_tutorials.Exists(done => done.id == tutorialId);

    /// <exception cref="FinishInvalidTutorialException">The tutorial is finished already; nothing has changed.</exception>
    public void FinishTutorial(string tutorialId, string? collectionId, string? version, long finishTime)
    {
        // Tested before the add, which keeps one entry per tutorial and leaves the first finish
        // time in place.
        if (IsTutorialComplete(tutorialId))
        {
            throw new FinishInvalidTutorialException(tutorialId);
        }

        Record.complete_tutorials.Add(new TutorialStepStatus
        {
            id = tutorialId,
            collection_id = collectionId,
            version = version,
            finish_timestamp = finishTime,
        });
    }

    public bool IsBuildingHintActive(BuildingType type) => Record.building_hints.Contains(type);

    /// <summary>
    /// Kept apart from the hints by type: a hint set for a type does not show up when asked for by
    /// config id.
    /// </summary>
    public bool IsBuildingHintActive(string configId) => Record.building_config_id_hints.Contains(configId);

    public void AddBuildingHint(BuildingType type)
    {
        // NULL is dropped silently, so it cannot become a hint.
        if (type != BuildingType.NULL)
        {
            AddOnce(Record.building_hints, type);
        }
    }

    public void AddBuildingHint(string configId)
    {
        if (!string.IsNullOrEmpty(configId))
        {
            AddOnce(Record.building_config_id_hints, configId);
        }
    }

    public void RemoveBuildingHint(BuildingType type) => Record.building_hints.Remove(type);

    public void RemoveBuildingHint(string configId) => Record.building_config_id_hints.Remove(configId);

    public bool IsUIHintActive(string elementName) => Record.ui_hints.Contains(elementName);

    public void AddUIHint(string elementName) => AddOnce(Record.ui_hints, elementName);

    public void RemoveUIHint(string elementName) => Record.ui_hints.Remove(elementName);

    /// <param name="time">Tests when the mark was last set; null for any time.</param>
    /// <param name="count">Tests how often it was set again; null for any number.</param>
    public bool IsGameplayMarkActive(string id, Predicate<long>? time = null, Predicate<int>? count = null) =>
        Record.gameplay_marks.Exists(mark =>
            mark.id == id && time?.Invoke(mark.time) != false && count?.Invoke(mark.count) != false);

    /// <summary>Sets a mark. Setting it again is counted.</summary>
    public void AddGameplayMark(string id, long time)
    {
        // A mark set at 100, 200 and 300 ends with time 300 and count 2, because the first setting
        // creates it with count 0.
        if (Record.gameplay_marks.Find(mark => mark.id == id) is { } mark)
        {
            mark.time = time;
            mark.count++;
        }
        else
        {
            Record.gameplay_marks.Add(new TutorialGameplayMarkData { id = id, time = time });
        }
    }

    /// <summary>
    /// The count goes with the mark, so setting it again afterwards starts from 0.
    /// </summary>
    public void RemoveGameplayMark(string id)
    {
        if (Record.gameplay_marks.Find(mark => mark.id == id) is { } mark)
        {
            Record.gameplay_marks.Remove(mark);
        }
    }

    public bool IsCouponIDExchanged(string couponID) => Record.exchanged_coupon_id.Contains(couponID);

    public void ExchangeCoupon(string couponID) => Record.exchanged_coupon_id.Add(couponID);

    /// <exception cref="ValidationException">There is no such coupon.</exception>
    public List<Item> GetCouponRewards(string couponID) =>
        (GameConfigCollection.GetTutorialCouponConfig().Get(couponID)
            ?? throw new ValidationException("Cannot find coupon:" + couponID))
        .rewards.ConvertAll(GameConfigCollection.GetItemFactory().SpawnItem);

    private static void AddOnce<T>(List<T> list, T entry)
    {
        if (!list.Contains(entry))
        {
            list.Add(entry);
        }
    }
}
