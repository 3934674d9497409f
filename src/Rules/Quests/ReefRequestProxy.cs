using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ReefRequestProxy : RecordProxy<ReefRequestDatas>
{
    public void OnFishLevelUp(string fishId) => throw new NotImplementedException();

    public void OnFishDeleted(string fishId) => throw new NotImplementedException();
}
