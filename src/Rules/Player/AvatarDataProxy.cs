/*
 * Binds RecordProxy to the AvatarData record and declares no members itself.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class AvatarDataProxy : RecordProxy<AvatarData>;
