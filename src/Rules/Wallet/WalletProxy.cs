using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class WalletProxy : RecordProxy<Wallet>;
