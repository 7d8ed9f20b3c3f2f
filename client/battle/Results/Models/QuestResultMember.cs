using System.Collections;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.BattleResult.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Battle.Scripts.QuestResult;

/// <summary>One of the people who have fought a battle.</summary>
/// <param name="response">Their record.</param>
/// <param name="rewards">What their luck has brought.</param>
public sealed class QuestResultMember(BattleResultUserInfoResponse response, BattleResultRewardResponse[] rewards)
{
    public UserInfoListItemResponse UserData => response.UserData;

    public AvatarIconParameter Face => new(response.BattleJobId, UserData.User.AvatarInfo);

    /// <summary>In tenths of a percent.</summary>
    public int Luck => response.Luck;

    public int AdditionalLuck => response.AdditionalLuck;

    public BattleResultRewardResponse[] Rewards => rewards;

    public bool MeterHasCompletedTodaysPoints => response.MeterHasCompletedTodaysPoints ?? false;

    /// <summary>None for a stranger.</summary>
    public FriendMeterGauge? FriendMeterGauge { get; } =
        response is { MeterBefor: { } from, MeterAfter: { } to, MeterMaxCountBefor: { } countFrom, MeterMaxCountAfter: { } countTo } ? new(from, to, countFrom, countTo) : null;

    public int GetAddedPoint() => FriendMeterGauge?.AddedPoints ?? 0;

    public IObservable<Unit> StartAnimation() => GetAddedPoint() == 0
        ? Observable.ReturnUnit()
        : FriendMeterGauge!.StartAnimation(Observable.ReturnUnit().Do(static _ => SolvaneAudioPlayer.SE.Play("SE_0309")));

    /// <summary>One popup for each time that the meter has filled.</summary>
    public IEnumerator ShowCompletePopup()
    {
        foreach (var count in FriendMeterGauge?.Completions ?? [])
        {
            yield return NavigationService.Current.ShowPopupAsync(new QuestBattleResultFriendMeterCompletePopupSceneArgs(this, count)).ToWait();
        }
    }
}
