using Solvane.Share.HubResponses.Battle.Training;
using Solvane.Share.Responses.TrainingBattle;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

/// <summary>Where the player goes after a training battle.</summary>
public enum TrainingBattleNavigateType
{
    /// <summary>To the other battles of the group.</summary>
    Back = 0,
    Retry = 1,
    ClearResult = 2,
}

/// <summary>What a training battle is about, and how it has ended.</summary>
public class TrainingBattleInformation(TrainingBattleInfoResponse info)
{
    private readonly ReactiveProperty<TrainingBattleResultResponse?> resultResponse = new();
    private readonly Subject<TrainingBattleNavigateType> onNavigate = new();

    public int TrainingBattleId => info.TrainingBattleId;

    public string TrainingBattleGroupName => info.TrainingBattleGroupName;

    public string TrainingBattleName => info.TrainingBattleName;

    public string HintDesc => info.HintDesc;

    public TimeSpan TimeLimit { get; } = TimeSpan.FromSeconds(info.TimeLimitSeconds);

    public string BgmName => "bgm012";

    public string ClearDesc => info.ClearDesc;

    public string FailedDesc => info.FailedDesc;

    /// <summary>None until the battle is left.</summary>
    public IReadOnlyReactiveProperty<TrainingBattleResultResponse?> ResultResponse => resultResponse;

    public IObservable<Unit> ViewHint() => NavigationService.Current.ShowMessagePopUpAsync("攻略提示", HintDesc).ToUnit();

    /// <summary>Shows the result, and gives the player's choice.</summary>
    public IObservable<TrainingBattleNavigateType> ViewResultAndNavigateWait(TrainingBattleResultResponse result)
    {
        resultResponse.Value = result;
        return onNavigate.Take(1);
    }

    /// <summary>Counts only while there is a result to leave.</summary>
    public void NavigateInvoke(TrainingBattleNavigateType navigateType)
    {
        if (resultResponse.Value is not null)
        {
            onNavigate.OnNext(navigateType);
        }
    }
}
