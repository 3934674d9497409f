using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>
/// Pictures of all species for cards and signs: "shark-Tiger_Shark", "shark-Tiger_Shark_Baby", "shark-Tiger_Shark_Master",
/// each also with "-face" and "-round" for the head, "-print" and "-fossil" for the mark that a missing one and its head
/// leave in the sand, and "-ghost" for its shadow in the water. "_Big" and "_Stand" behind a name are large pictures for pages of their own.
/// </summary>
/// <remarks>They are taken of the models when they are first shown, on worker threads.</remarks>
internal sealed class SharkIconSet(IReadOnlyList<SharkRecipe> species) : IIconSet
{
    private const float Width = 200;
    private const float Height = 132;
    private const float Margin = 10;
    private const float FaceSize = 84;

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => species.SelectMany(recipe => (IEnumerable<KeyValuePair<string, IconRecipe>>)
    [
        .. Looks("shark-" + recipe.Name, recipe),
        .. Looks($"shark-{recipe.Name}_Baby", SharkVariants.Of(recipe, isBaby: true, "")),
        .. Looks($"shark-{recipe.Name}_{SharkVisual.Master}", SharkVariants.Of(recipe, isBaby: false, SharkVisual.Master)),
    ]);

    private static IEnumerable<KeyValuePair<string, IconRecipe>> Looks(string name, SharkRecipe recipe)
    {
        yield return Whole("", static portrait => portrait.Whole, Outline);
        yield return Whole("-print", static portrait => portrait.FromSide, SandPrint.Of);
        yield return Whole(
            "-ghost", static portrait => portrait.FromSide,
            static (picture, _) => SandPrint.Silhouette(picture, new(0.24f, 0.55f, 0.77f), new(0.16f, 0.42f, 0.65f)));
        yield return Face("-face", 0.18f, Outline);
        yield return Face("-round", 0.5f, Outline);
        yield return Face("-fossil", 0.5f, SandPrint.WithRelief);
        yield return new(name + "_Big", new(static _ => { }, FaceSize, FaceSize, 0)
        {
            Take = (width, _) => InkLine.Around(new SharkPortrait(recipe).Face(width), width * 1.2f / FaceSize),
        });
        yield return new(name + "_Stand", new(static _ => { }, Height, Height, Margin)
        {
            Take = (width, height) =>
            {
                float unit = width / (Height + (2 * Margin));
                return InkLine.Around(new SharkPortrait(recipe).Standing(width, height, (Margin - 2) * unit / height), 1.6f * unit);
            },
        });

        KeyValuePair<string, IconRecipe> Whole(
            string ending, Func<SharkPortrait, Func<int, int, float, Picture>> take, Func<Picture, float, Picture> finish) =>
                new(name + ending, new(static _ => { }, Width, Height, Margin)
                {
                    Take = (width, height) =>
                    {
                        float unit = width / (Width + (2 * Margin));
                        return finish(take(new SharkPortrait(recipe))(width, height, (Margin - 2) * unit / height), unit);
                    },
                });

        KeyValuePair<string, IconRecipe> Face(string ending, float corner, Func<Picture, float, Picture> finish) =>
            new(name + ending, new(static _ => { }, FaceSize, FaceSize, 0)
            {
                Take = (width, _) => Crop(finish(new SharkPortrait(recipe).Face(width), width / FaceSize), corner * width),
            });
    }

    private static Picture Outline(Picture picture, float unit) => InkLine.Around(picture, 2.6f * unit);

    private static Picture Crop(Picture picture, float radius)
    {
        float half = picture.Width * 0.5f;
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                Vector2 beyond = Vector2.Max(Vector2.Abs(new Vector2(x + 0.5f - half, y + 0.5f - half)) - new Vector2(half - radius), Vector2.Zero);
                float share = Math.Clamp(radius - beyond.Length() + 0.5f, 0, 1);
                picture[x, y] = Color32.FromVector(picture[x, y].ToVector4() * share);
            }
        }

        return picture;
    }
}
