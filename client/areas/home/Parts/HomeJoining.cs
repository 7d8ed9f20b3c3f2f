using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>Battles of friends that the player can join.</summary>
public sealed class HomeJoining
{
    public ReactiveProperty<int> JoinableCount { get; } = new(0);

    public IObservable<Unit> ResetAsync(NavigationOptions options) => options.IsReturn
        ? Observable.ReturnUnit()
        : new SolvaneClient().Quest.GetCountOfFriendPlayingBattleAsync().Do(count => JoinableCount.Value = count).ToUnit();

    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new QuestRoleSelectSceneArgs(ownerChatRoomInfo: null));
}

/// <summary>The way to the battles for practice.</summary>
public sealed class HomeTrainingBattle
{
    public IObservable<Unit> NavigateAsync() => NavigationService.Current.NavigateAsync(new TrainingBattleGroupListSceneArgs(null), SceneStackOperation.Clear);
}
