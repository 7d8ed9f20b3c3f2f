using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.TrainingBattle.Presenters;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;

namespace Walkthrough;

internal sealed class TrainingJourneys : Journeys
{
    private const float LongestBattle = 240;

    private static TrainingBattleField Field => TrainingBattleField.Current ?? throw new InvalidOperationException($"No training battle runs; the player sees {Eyes.Describe()}.");

    [Journey]
    public void A_lesson_is_won_and_pays_once()
    {
        Tap("training");
        See("TrainingBattleGroupList");
        Tap(The<TrainingBattleGroupUnitPresenter>());
        See("TrainingBattleList");
        Challenge(0);
        Look("waiting");
        Tap("hint");
        See("OkCancelPopUp");
        Tap("ok");
        Begin();
        Tap("auto");
        Watch("fighting", 4);
        Until(static () => Field.IsClearOrGameOver.Value, LongestBattle);
        Watch("won", 1.5f);
        Until(static () => Offers("clear"), 30);
        Wait(1);
        Look("result");
        Tap("clear");
        Reach("TrainingBattleResult");
        Wait(2);
        Look();
        Tap("next");
        See("TrainingBattleList");
    }

    /// <summary>Goes into a battle of the list, up to where the player has to start it.</summary>
    private static void Challenge(int index)
    {
        Tap(All<TrainingBattleUnitPresenter>()[index].TrainingBattleStartButton);
        Reach("OkCancelPopUp");
        Tap("ok");
        Reach("TrainingBattle");
        Until(static () => Field.IsSuspend.Value && Offers("begin"), 30);
        Wait(1);
    }

    private static void Begin()
    {
        Tap("begin");
        Until(static () => !Field.IsSuspend.Value);
    }
}
