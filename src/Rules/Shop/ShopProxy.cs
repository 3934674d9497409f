using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ShopProxy : RecordProxy<ShopData>
{
    public void RefreshPendingPacks() => throw new NotImplementedException();
}
