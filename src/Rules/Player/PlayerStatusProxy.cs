/*
 * Ties the PlayerStatus record to RecordProxy's handling and adds no members.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class PlayerStatusProxy : RecordProxy<PlayerStatus>;
