using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TutorialStatusProxy : RecordProxy<TutorialStatus>;
