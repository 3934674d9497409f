using System.Numerics;
using Vantor;

namespace ZOLT;

/// <content>Objects of scenes, assets and touches.</content>
public static partial class BasicFunc
{
    private static readonly Type[] AssetKinds = [typeof(SceneObject), typeof(Picture), typeof(Texture)];

    /// <summary>The kind of an asset as a number: 1 for objects, 2 for pictures, 3 for textures, 0 for all others.</summary>
    public static int GetIntType(Type type)
    {
        int kind = Array.FindIndex(AssetKinds, kind => kind.IsAssignableFrom(type));
        if (kind < 0 && type != typeof(Asset))
        {
            GameEngine.Current.Log.Debug("can't detect type of asset");
        }

        return kind + 1;
    }

    /// <summary>Puts a whole tree on a layer.</summary>
    public static void ChangeLayersRecursively(SceneObject tree, int layer)
    {
        tree.Layer = layer;
        foreach (SceneObject child in tree.Children)
        {
            ChangeLayersRecursively(child, layer);
        }
    }

    /// <summary>Where the only finger is; nowhere while there are none or several.</summary>
    public static Vector3 GetOneTouchPostion(out bool touched)
    {
        Touch? only = GameEngine.Current.Input.Touches is [{ IsWheel: false } touch] ? touch : null;
        touched = only is not null;
        return new Vector3(only?.Position ?? Vector2.Zero, 0);
    }

    public static void ClearChildren(SceneObject parent)
    {
        foreach (SceneObject child in parent.Children.Reverse())
        {
            child.Destroy();
        }
    }
}
