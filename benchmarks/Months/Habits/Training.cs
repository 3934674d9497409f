using ZOLT.GameAction;

namespace ZOLT.Benchmarks;

/// <summary>Keeps the training halls busy with the strongest sharks that can learn and that the player can pay for.</summary>
internal sealed class Training(PlayedGame game) : Habit(game)
{
    public override void Follow()
    {
        foreach (BuildingData hall in WorkingBuildings.Where(static one => one.Type == (int)BuildingType.SOCIAL_TRAINING_ROOM).ToArray())
        {
            Game.Try(new FinishTrainingShark { buildingId = hall.Id }, 5);
            if (Player.GetTrainingStatuses().Find(hall.Id)?.IsTraining != true && Player.GetFishes().GetAll()
                .Where(shark => TrainingHelper.CanTrain(Tables, Player, shark)).OrderByDescending(Teams.PowerOf)
                .Any(shark => Game.Try(new StartTrainingShark { buildingId = hall.Id, fishId = shark.Id, eventID = "HappyTraining" }, 15)))
            {
                Game.Meet("FirstTraining");
            }
        }
    }
}
