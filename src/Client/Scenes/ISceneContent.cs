namespace ZOLT;

/// <summary>A script of a scene that goes on building after its first frame. The loading page stays until it is ready.</summary>
public interface ISceneContent
{
    bool IsReady { get; }
}
