using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Brings the player's sea animals into the village.</summary>
public sealed class SeaAnimalPlacement(FrogmanAndSharkManager life, SceneRandom random)
{
    private const int HarvestAnimalBreedID = 900011;
    private const string Recipes = "animals/";
    private const float WhaleLength = 14;
    private const string Arrivals = "BurnPos/SeaAnimal/";

    /// <summary>At this scale of the village's sharks, animals have the length that their recipes say.</summary>
    private const float RecipeScale = 5;

    private static readonly Vector3[] WideRound = [new(-70, 34, 55), new(0, 44, 25), new(150, 40, 60), new(0, 30, 110), new(-70, 34, 55)];

    private readonly List<SeaAnimalClass> animals = [];
    private int known;

    public SeaAnimalClass? HarvesterAnimal { get; private set; }

    private static int Owned => DataManager.Fishes?.GetAllSeaAnimals().Count ?? 0;

    /// <summary>Brings those that are not there yet.</summary>
    /// <param name="isFirstTime">They have just been won: they come swimming past the player.</param>
    public void UpdateSeaAnimals(bool isFirstTime)
    {
        known = Owned;
        animals.RemoveAll(static animal => !animal.Alive());
        foreach (SeaAnimalData data in DataManager.Fishes?.GetAllSeaAnimals() ?? [])
        {
            if (!animals.Exists(animal => animal.SeaAnimalId == data.Id)
                && Create(int.Parse(data.BreedId), isFirstTime) is { } animal)
            {
                animal.SeaAnimalId = data.Id;
                animal.MoveInVillage();
                animals.Add(animal);
            }
        }
    }

    /// <summary>Notices animals that the player has won, from whatever chest or page they came.</summary>
    public void ExpectNew()
    {
        if (Owned > known)
        {
            known = Owned;
            UpdateSeaAnimalsAfterUiClear();
        }
    }

    /// <summary>Brings newly won animals once no page covers the village.</summary>
    public void UpdateSeaAnimalsAfterUiClear() => life.facade.AskBus(
        GamePlayBusId.PageClear, "spawn sea animal till ui all clear",
        static () => FrogmanAndSharkManager.Instance?.SeaAnimals.UpdateSeaAnimals(isFirstTime: true));

    /// <summary>Lets an animal swim in that the player doesn't own.</summary>
    public void BringVisitor(int breedId) => Create(breedId, isFirstTime: true)?.MoveInVillage();

    public void UpdateHarvesterAnimal()
    {
        if (!HarvesterAnimal.Alive() && Create(HarvestAnimalBreedID, isFirstTime: false, life.Anchors.GetSeaAnimalHarvestSpawn(random)) is { } animal)
        {
            HarvesterAnimal = animal;
            animal.MoveToHarvest();
        }
    }

    /// <summary>An animal that the tables or the models lack is told and left out; the others still come.</summary>
    private SeaAnimalClass? Create(int breedId, bool isFirstTime, SceneObject? spawn = null)
    {
        SeaAnimalConfigItem? row = DataManager.ConfigSeaAnimal.GetByPrefix(breedId.ToString())
            .FirstOrDefault();
        if (row is null || !life.Engine.Assets.Exists(Recipes + row.mesh) || life.Engine.Assets.Load<AnimalRecipe>(Recipes + row.mesh) is not { } look)
        {
            life.Engine.Log.Warning($"The village has no sea animal {breedId}.");
            return null;
        }

        bool isWhale = look.Length >= WhaleLength;
        SceneObject? arrival = isFirstTime ? life.CameraManager?.VillageCamera.OrNull()?.SceneObject.FindChild(Arrivals + look.Shape) : null;
        Vector3 place = (arrival ?? spawn ?? life.Anchors.Entrances[random.Range(0, isWhale ? 2 : life.Anchors.Entrances.Count)]).Transform.Position;
        Quaternion rotation = arrival?.Transform.Rotation ?? Angles.LookRotation(place.X < 0 ? Vector3.UnitX : -Vector3.UnitX);
        SceneObject model = VillageModel.Copy(row.mesh, look.Length, life.SceneObject, place, rotation);
        model.Transform.LocalScale *= VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.VILLAGE, 1) / RecipeScale;
        model.AddScript<AnimalSteering>();
        SeaAnimalClass swimmer = model.AddScript<SeaAnimalClass>(animal =>
        {
            animal.m_speed = look.Speed;
            animal.m_rotationSpeed = look.TurnRate;
            animal.clip = look.Call;
            animal.IsWhale = isWhale;
            (animal.m_staticTacker, animal.m_orginalTrackingTransform) = (look.KeepsRound, look.KeepsRound ? LeadRound() : null);
        });
        if (isFirstTime)
        {
            swimmer.PlaySound();
        }

        return swimmer;
    }

    /// <summary>A place that goes slowly round in the open water behind the reef.</summary>
    private SceneObject LeadRound() => new SceneObject("Round", life.SceneObject).AddScript<FollowBezeirCurve>(round =>
    {
        round.m_interval = 1;
        round.m_speed = 0.25f;
        round.m_timeStep = random.Value;
        round.bezierCurve.AddRange(WideRound);
    }).SceneObject;
}
