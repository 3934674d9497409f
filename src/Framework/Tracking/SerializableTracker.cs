using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Tessel;

/// <summary>A tracking record on its way to the server.</summary>
[SerializableDataClass("SerializableTracker")]
public sealed class SerializableTracker : SerializableDataBase
{
    [SerializableDataField("name")]
    public string? TrackerName { get; set; }

    [SerializableDataField("content")]
    public SerializableTrackerContent? Content { get; set; }
}

/// <summary>Base of what a tracking record can hold.</summary>
[SerializableDataClass("SerializableTrackerContent")]
public class SerializableTrackerContent : SerializableDataBase;

/// <summary>Declares a class of tracking content.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SerializableTrackerAttribute(string? contentClassName = null) : SerializableDataClassAttribute(contentClassName);

/// <summary>Declares a member of tracking content.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SerializableTrackerFieldAttribute(string fieldName) : SerializableDataFieldAttribute(fieldName);

/// <summary>Sends a tracking record.</summary>
[Action(ActionChannel.Player)]
public sealed class Track : BaseAction
{
    [ActionParameter("tracker")]
    public SerializableTracker? Tracker { get; set; }
}
