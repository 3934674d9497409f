/*
 * Registers commands that add, remove, dress and level sharks. Adding one shark, all breeds or the
 * breeds of one star ends in the same Add, with AddAll choosing the breeds by a predicate. The
 * skin and removal commands take a breed id and affect all the player's sharks of that breed,
 * whereas shark.levelup takes the id of a single shark.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Commands that change the player's sharks.</summary>
internal static class SharkCheats
{
    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        commands["shark.add"] = command => Add(command.Context, command.Items, command.Text(1), command.Number(2));
        commands["shark.all"] = command => AddAll(command, command.Number(1, otherwise: 1), _ => true);
        commands["shark.star"] = command =>
        {
            // The star comes first and the level second, each 1 when left out: 3 and 10 add the
            // breeds of star 3 at level 10.
            int star = command.Number(1, otherwise: 1);
            AddAll(command, command.Number(2, otherwise: 1), breed => breed.Star == star);
        };
        commands["shark.rmb"] = Remove;
        commands["shark.skin"] = command =>
        {
            // Read before the search, so a malformed number throws even if the player has no such
            // shark.
            int skin = command.Number(2);
            command.Player.GetFishes().GetAllWithBreedId(command.Text(1)).ForEach(fish => fish.SetSkin(skin));
        };
        commands["shark.levelup"] = command =>
        {
            // The level rises by one and stops at the breed's maximum: with a maximum of 10, a
            // shark goes from 9 to 10 and then stays. An unknown id changes and saves nothing.
            if (command.Player.GetFishes().Get(command.Text(1)) is { } fish && fish.Level < fish.Breed.MaxLevel)
            {
                fish.Level++;
                command.Player.Save();
            }
        };
    }

    private static void Add(HandlerContext context, ItemActionContext items, string breedId, int level)
    {
        FishDatasProxy fishes = context.PlayerData.GetFishes();
        FishData fish = fishes.SpawnNewShark(context.PlayerID, FishDataHelper.CheatName(breedId), breedId, level, skillLevel: null);
        fishes.CollectNewShark(fish, items, context.Tessel, CheatCommand.Reason, reasonDetail: null);
    }

    private static void AddAll(CheatCommand command, int level, Predicate<Breed> isWanted)
    {
        // The type argument limits the search to NormalBreed, even when the predicate accepts
        // everything.
        foreach (NormalBreed breed in command.Context.GameConfigCollection.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(isWanted))
        {
            Add(command.Context, command.Items, breed.BreedId, level);
        }
    }

    private static void Remove(CheatCommand command)
    {
        FishDatasProxy fishes = command.Player.GetFishes();
        List<FishData> all = fishes.GetAllWithBreedId(command.Text(1));
        // All are checked before the first is removed, so one busy shark among three keeps all
        // three.
        if (all.Find(fish => fishes.FishStateChecker.IsBusy(fish.Id, command.Context.ActionTime)) is { } busy)
        {
            throw new InvalidOperationException("Shark is busy, you cannot delete it. " + busy.Id);
        }

        all.ForEach(fish => fishes.Remove(fish.Id));
    }
}
