/*
 * Goes by reflection through the concrete scripts of the engine's assembly and sets one sampled
 * property at a time on a script in a new template. The template is then copied, and the copy must
 * give back what the first script held.
 */
using System.Reflection;
using Dorvane.BaseGame;

namespace Vantor.Tests;

/// <summary>Pages and models are made by copying: whatever a file can set on a script must be there in the copy.</summary>
public sealed class CopySweep
{
    /// <summary>
    /// Looked up by the exact property type. A property of a type not listed here is passed over
    /// without a word, so a new type needs an entry.
    /// </summary>
    private static readonly Dictionary<Type, object> Samples = new()
    {
        [typeof(bool)] = true,
        [typeof(int)] = 3,
        [typeof(float)] = 0.75f,
        [typeof(string)] = "text",
        [typeof(float?)] = 0.75f,
        [typeof(Color32)] = new Color32(1, 2, 3, 4),
        [typeof(System.Numerics.Vector2)] = new System.Numerics.Vector2(0.5f, 0.75f),
        [typeof(System.Numerics.Vector3)] = new System.Numerics.Vector3(1, 2, 3),
    };

    [Fact]
    public void EveryMemberOfEveryScriptSurvivesACopy()
    {
        using var game = new HeadlessGame();
        var lost = new List<string>();
        var hidden = new SceneObject("hidden") { Active = false };
        foreach (Type type in typeof(Script).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Script)) && !t.IsAbstract))
        {
            foreach (PropertyInfo member in type.GetProperties().Where(p => p.SetMethod is { IsPublic: true } && p.GetMethod is { IsPublic: true }))
            {
                if (Samples.TryGetValue(member.PropertyType, out object? sample) && !member.IsDefined(typeof(NotAuthoredAttribute)))
                {
                    // A bool gets the opposite of its default: one that starts as true is set to
                    // false, or a lost value would go unseen.
                    sample = sample is true ? !(bool)member.GetValue(Activator.CreateInstance(type))! : sample;
                    object? wanted = null;
                    Template template = Template.Make(game.Engine, "a", top =>
                    {
                        Script script = top.AddScript(type);
                        member.SetValue(script, sample);
                        // Read back because a setter may change what it is given.
                        wanted = member.GetValue(script);
                    });
                    object? found = member.GetValue(template.Copy(hidden).Scripts.First(type.IsInstanceOfType));
                    if (!Equals(wanted, found))
                    {
                        lost.Add($"{type.Name}.{member.Name}: {wanted} became {found}");
                    }
                }
            }
        }

        // Losses are gathered first, so one run names them all.
        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }
}
