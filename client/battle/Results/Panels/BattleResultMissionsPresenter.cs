/*
 * Shows the missions of a finished quest on the result window. Fill builds a crown and a row for
 * each mission, hides the rows and keeps both in lists. OnOpen plays over those lists, so Fill has
 * to run first: the crowns won in this battle stamp down together, while the rows pop up one after
 * another. A crown won earlier is there from the start, and one still missing shows only its base.
 */
using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>The quest's missions. The crowns of those that have just been achieved come down, then each is named.</summary>
public sealed class BattleResultMissionsPresenter : BattleResultContentsPresenterBase
{
    private const double SecondsForCrowns = 0.7;
    private const double SecondsPerRow = 0.3;

    private readonly List<(BattleResultMissionCrownPresenter View, QuestResultMissionClearStatus Status)> crowns = [];
    private readonly List<MissionElementPresenter> rows = [];

    [Stored]
    public PanelBase CrownRoot { get; set; } = null!;

    [Stored]
    public PanelBase MissionElementRoot { get; set; } = null!;

    [Stored]
    public BattleResultMissionCrownPresenter MissionCrownTemplate { get; set; } = null!;

    [Stored]
    public MissionElementPresenter MissionElementTemplate { get; set; } = null!;

    /// <summary>The card of a mission that this battle has achieved.</summary>
    [Stored]
    public Sprite AchievedCard { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.Mission;

    public override IEnumerator OnOpen()
    {
        var crowning = crowns.Where(static crown => crown.Status == QuestResultMissionClearStatus.ClearThisTime).Select(static crown => crown.View.StartAnimation());
        // The row's place in the list sets its delay: three rows come at 0.7, 1.0 and 1.3 seconds.
        // Rows of missions won earlier or not at all take their turn as well.
        var naming = rows.Select(static (row, index) =>
            Observable.Timer(SecondsForCrowns + (index * SecondsPerRow)).Do(static _ => SolvaneAudioPlayer.SE.Play("SE_0311")).SelectMany(_ => row.PopAsync()));
        // This Concat joins two lists of motions and does not play them in sequence. Merge starts
        // them all at once, so only the timers hold the rows back.
        yield return Skippable(crowning.Concat(naming).Merge());
        // A row whose timer had not run out when the wait ended would still be hidden from Fill,
        // so all of them are shown here.
        rows.ForEach(static row => row.ShowInPlace(true));
    }

    protected override void Fill()
    {
        CrownRoot.Refill(MissionCrownTemplate, Model.Missions, (crown, mission) =>
        {
            crown.Initialize(mission, SceneShared);
            crowns.Add((crown, mission.ClearStatus));
        });
        MissionElementRoot.Refill(MissionElementTemplate, Model.Missions, (row, mission) =>
        {
            row.Initialize(mission.MissionElement, SceneShared);
            if (mission.ClearStatus == QuestResultMissionClearStatus.ClearThisTime)
            {
                row.GetComponent<Image>()!.Sprite = AchievedCard;
            }

            row.ShowInPlace(false);
            rows.Add(row);
        });
    }
}

public sealed class BattleResultMissionCrownPresenter : SolvanePresenterBase<QuestResultMission>
{
    [Stored]
    public ImageElement BaseImage { get; set; } = null!;

    [Stored]
    public ImageElement CrownImage { get; set; } = null!;

    [Stored]
    public UIElement Light { get; set; } = null!;

    public override void Initialize(QuestResultMission mission, SceneSharedParameters sceneShared)
    {
        var isHard = mission.MissionElement.MissionType == QuestMissionType.Hard;
        (BaseImage.Sprite, CrownImage.Sprite) = (QuestSprites.Crown(isHard, isCompleted: false), QuestSprites.Crown(isHard, isCompleted: true));
        // A crown achieved just now stays hidden here, since StampAsync shows it when its motion
        // starts.
        CrownImage.ShowInPlace(mission.ClearStatus == QuestResultMissionClearStatus.Cleared);
    }

    public IObservable<Unit> StartAnimation() => Observable.Defer(() =>
    {
        // Inside Defer the sound waits for the subscription, so building the motion in OnOpen
        // makes no noise yet.
        SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_0310", 1, 0.1f);
        return CrownImage.StampAsync().SelectMany(_ => Light.FlashAsync());
    });
}
