/*
 * Lets somebody leaf through all species and bosses, change their look, turn them and play their
 * movements. OnCreated gathers the recipes, builds labels and buttons and calls Show. Show
 * replaces the model and works out its scale, its offset and the list of its moves, which OnUpdate
 * and PlayNext then use. The choice of species and look is kept in index and look, so each button
 * only changes one of them and calls Show again, except for the one that plays.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery.Sharks;

/// <summary>Shows one species after the other, turns it with the finger and lets it play its movements.</summary>
internal sealed class SharkViewer : Script
{
    /// <summary>
    /// The length, from front to back, to which a grown shark is scaled.
    /// </summary>
    private const float Room = 3.9f;

    private static readonly Vector3 Middle = new(0, 0.6f, -0.3f);

    /// <summary>
    /// The order counts: Show takes position 1 for the baby and position 2 for the golden skin.
    /// </summary>
    private static readonly string[] Looks = ["grown", "baby", "golden"];

    private readonly List<SharkRecipe> species = [];
    private SharkModels? models;
    private SceneObject? shark;
    private Label? name;
    private Label? move;
    private string[] moves = [];
    private int index;
    private int look;
    /// <summary>
    /// Not reset when the shark changes; PlayNext brings it into the range of the new list by its
    /// remainder.
    /// </summary>
    private int played;
    private float aside;
    private float turn = -125;


    protected override void OnCreated()
    {
        Engine.Assets.AddSource(ContentFolder.OfGame());
        Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        models = Engine.Part<GameArt>().Sharks;
        species.AddRange([.. models.Species, .. models.Bosses]);
        // FindIndex gives -1 if the name is missing; Max turns that into the first species.
        index = Math.Max(0, species.FindIndex(static recipe => recipe.Name == "Tiger_Shark"));
        SceneObject canvas = new("Canvas");
        canvas.AddScript<Canvas>();
        name = canvas.Add<Label>(
            place: place => (place.Top, place.Height) = (60, 90), setUp: label => (label.Size, label.Align, label.Style) = (66, .5f, TextStyle.Scene));
        move = canvas.Add<Label>(
            place: place => (place.Bottom, place.Height) = (186, 60), setUp: label => (label.Size, label.Align, label.Style) = (42, .5f, TextStyle.Scene));
        AddButton(canvas, 30, "Before", () => Show(index - 1));
        AddButton(canvas, 290, "Look", ChangeLook);
        AddButton(canvas, 550, "Move", PlayNext);
        AddButton(canvas, 810, "Next", () => Show(index + 1));
        Show(index);
    }

    protected override void OnUpdate()
    {
        foreach (Touch touch in Engine.Input.Touches)
        {
            // Only touches that are not on a widget turn the shark, so pressing a button leaves it
            // still. A drag of 100 to the right turns it by 50 degrees.
            turn -= touch.Widget is null ? touch.Delta.X * 0.5f : 0;
        }

        if (shark is not null)
        {
            // The angles are set first, because the position below uses the Forward that results
            // from them.
            shark.Transform.LocalAngles = new Vector3(-4, turn, 0);

            // Long tails and saws must not push the animal out of the picture.
            shark.Transform.Position = Middle - (shark.Transform.Forward * aside);
        }
    }

    private void AddButton(SceneObject canvas, float left, string text, Action pressed) =>
        canvas.Add<Button>(
            button =>
            {
                button.Text = text;
                button.Clicked += pressed;
            },
            place => (place.Left, place.Bottom, place.Width, place.Height) = (left, 45, 240, 117));

    private void Show(int wanted)
    {
        // The remainder is taken twice because in C# it can be negative: with 50 species, -1
        // becomes 49, and 50 becomes 0.
        index = ((wanted % species.Count) + species.Count) % species.Count;
        SharkRecipe recipe = species[index];
        SharkVisual visual = new(recipe.Name, IsBaby: look == 1, Skin: look == 2 ? SharkVisual.Master : "");
        name!.Text = $"{recipe.Name.Replace('_', ' ')}, {Looks[look]}";
        shark?.Destroy();
        shark = Engine.Assets.Load<Template>(visual.Path)!.Copy();
        SharkRecipe shown = shark.GetScript<SharkMotion>()!.Recipe!;
        // With 2 in front of the origin and 4 behind it, the scale is 3.9 / 6 = 0.65, and 0.52 for
        // a baby.
        float scale = Room / (shown.Front + shown.Back) * (look == 1 ? 0.8f : 1);
        shark.Transform.LocalScale = new Vector3(scale);
        // The distance from the origin to the middle of the body, already scaled: in that example
        // (2 - 4) / 2 * 0.65 = -0.65. OnUpdate subtracts it along Forward, which brings the middle
        // of the body to Middle.
        aside = (shown.Front - shown.Back) / 2 * scale;
        shark.GetScript<SharkMotion>()!.Banking = 0;
        AnimationController controller = shark.GetScript<Animator>()!.Controller!;
        // States without a clip have nothing to play and are left out. A name that occurs in
        // several layers is listed once.
        moves = [.. controller.Layers.SelectMany(static layer => layer.States).Where(static state => state.Clip is not null).Select(static state => state.Name)
            .Distinct()];
    }

    private void ChangeLook()
    {
        look = (look + 1) % Looks.Length;
        Show(index);
    }

    private void PlayNext()
    {
        played = (played + 1) % moves.Length;
        move!.Text = moves[played].Replace('_', ' ');
        Animator animator = shark!.GetScript<Animator>()!;
        animator.SetTrigger("ToIdle");
        // A step of no length lets the controller take in the trigger before the new move starts.
        animator.Advance(0);
        // Silences the layers above the first, where an earlier move may have left its weight at
        // 1.
        for (int layer = 1; layer < animator.LayerCount; layer++)
        {
            animator.SetLayerWeight(layer, 0);
        }

        animator.Play(moves[played], fadeIn: 0.15f);
        for (int layer = 1; layer < animator.LayerCount; layer++)
        {
            // Asked only after Play, since it depends on the state just started: layers that are
            // in the move get full weight, the others stay silent.
            animator.SetLayerWeight(layer, animator.IsIn(moves[played], layer) ? 1 : 0);
        }
    }
}
