using Assets.Scripts.Areas.Battle.Scripts.Training;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.TrainingBattle;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.TrainingBattle.Scripts;

/// <summary>The groups of training battles, as they were when they were fetched.</summary>
public sealed class TrainingBattleGroupList
{
    public ReactiveCollection<TrainingBattleGroupUnit> TrainingBattleGroups { get; } = [];

    public IObservable<Unit> Initialize() => new SolvaneClient().TrainingBattle.GetTrainingBattleGroupListAsync()
        .Do(groups => TrainingBattleGroups.ReplaceAll([.. groups.OrderBy(static group => group.Master.Order).Select(static group => new TrainingBattleGroupUnit(group))]))
        .ToUnit();
}

public sealed class TrainingBattleGroupUnit(TrainingBattleGroupResponse response)
{
    public int TrainingBattleGroupId => response.TrainingBattleGroupId;

    public string Name => response.Master.Name;

    public int ClearNum => TrainingBattles.Count(static battle => battle.IsClear);

    public int ClearMax => TrainingBattles.Count;

    public bool IsComplete => response.IsComplete;

    public IObservable<Sprite?> BannerSprite { get; } = new LazyObservable<Sprite?>(response.Master.BannerAsset.LoadSpriteAsync);

    public ReactiveCollection<TrainingBattleUnit> TrainingBattles { get; } =
        [.. response.TrainingBattleResponses.OrderBy(static battle => battle.Master.Order).Select(battle => new TrainingBattleUnit(response.Master, battle))];

    /// <summary>The one for winning all of them.</summary>
    public ReactiveCollection<TrainingBattleReward> CompleteRewards { get; } = [new(SolvaneObjectBase.Create(response.Master.CompleteReward), response.IsComplete)];

    public IObservable<Unit> NavigateGroupDetail() => NavigationService.Current.NavigateAsync(new TrainingBattleListSceneArgs(this));
}

public sealed class TrainingBattleUnit(TrainingBattleGroupMasterResponse groupMaster, TrainingBattleResponse response)
{
    public int TrainingBattleId => response.TrainingBattleId;

    public string GroupName => groupMaster.Name;

    public string Name => response.Master.Name;

    public string Desc => response.Master.Desc;

    /// <summary>The one that the battle practises, if it is about one.</summary>
    public RoleType RoleType => response.Master.RoleType;

    public bool IsClear => response.IsClear;

    /// <summary>The one for the first win.</summary>
    public ReactiveCollection<TrainingBattleReward> ClearRewards { get; } = [new(SolvaneObjectBase.Create(response.Master.ClearReward), response.IsClear)];

    public IObservable<Unit> StartTrainingBattle() => new TrainingBattleStarter().StartBattle(TrainingBattleId).ToUnit();
}

/// <param name="SolvaneObject">What there is to win.</param>
/// <param name="IsGet">The player has it already.</param>
public sealed record TrainingBattleReward(ISolvaneObject SolvaneObject, bool IsGet);
