using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>How far a session has come on one channel.</summary>
[SerializableDataClass("ServerChannel")]
internal sealed class ChannelRecord : SerializableDataBase
{
    /// <summary>Number of the last action that was applied.</summary>
    [SerializableDataField("last")]
    public long LastSequenceId { get; set; }

    /// <summary>The answers of the last request: its sender may not have received them.</summary>
    [SerializableDataField("answers")]
    public List<AnswerRecord> Answers { get; set; } = [];
}

[SerializableDataClass("ServerAnswer")]
internal sealed class AnswerRecord : SerializableDataBase
{
    [SerializableDataField("sequence")]
    public long SequenceId { get; set; }

    [SerializableDataField("answer")]
    public ActionResponse? Answer { get; set; }
}
