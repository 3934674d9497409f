using Vantor;

namespace ZOLT;

/// <summary>Lets a button or a clip's event put another scene in the place of the present one.</summary>
public sealed class SceneLoad : Script
{
    public void LoadScene(string sceneName) => Engine.Scenes.Load(sceneName);
}
