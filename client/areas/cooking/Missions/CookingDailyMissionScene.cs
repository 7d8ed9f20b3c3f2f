/*
 * Fills a popup with the day's missions and draws a row for each. InitializeCore hands the list
 * presenter one reactive collection, and Fill replaces its contents with the model's missions,
 * from the arguments and again on return to the popup. Each row presenter then loads its picture
 * and works out its texts and colour from its row and the present time.
 */
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.UI;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingDailyMissionSceneArgs(CookingModel model) : PopupSceneArgsBase(SceneNames.CookingDailyMission)
{
    public CookingModel Model => model;
}

/// <summary>What the player can do today for a little more.</summary>
public sealed class CookingDailyMissionScene : ArgumentPopupSceneBase<CookingDailyMissionSceneArgs>
{
    private readonly ReactiveCollection<CookingDailyMissionRow> missions = [];

    [Stored]
    public CookingDailyMissionListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(missions, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
    }

    protected override void Fill(CookingDailyMissionSceneArgs args) => missions.ReplaceAll(args.Model.DailyMissions);

    /// <summary>
    /// The same model is read again, so what has changed in its missions meanwhile shows up.
    /// </summary>
    protected override void OnReturn() => Fill(Args);
}

public sealed class CookingDailyMissionListPresenter : RowListPresenter<CookingDailyMissionRow, CookingDailyMissionRowPresenter>;

public sealed class CookingDailyMissionRowPresenter : MissionProgressPresenterBase<CookingDailyMissionRow>
{
    [Stored]
    public ImagePanel IconImage { get; set; } = null!;

    public override void Initialize(CookingDailyMissionRow argument, SceneSharedParameters sceneShared) => Set(argument);

    public void Set(CookingDailyMissionRow row)
    {
        CookingAssets.TreasureAsync(row.Rank).SubscribeToImage(IconImage).AddTo(LifetimeDisposables);
        var left = row.LimitDate - SystemClock.Now;
        // The time left is worked out once per call of Set. At zero or below the text is empty,
        // cleared or not; with an hour left, a cleared mission gets the switching text and an open
        // one the remaining text.
        ShowMission(row.Title, row.Desc, left <= TimeSpan.Zero ? "" : row.IsClear ? left.ToMissionSwitchingTime() : left.ToMissionRemainingTime(), row.IsClear);
        ShowProgress($"{row.CurrentGaugeValue}/{row.MaxGaugeValue}", row.CurrentGaugeValue, row.MaxGaugeValue);
        LimitedTimeText.Source!.Color = row.IsClear ? SolvaneColor.UIFontColor.Desable : SolvaneColor.UIFontColor.Warning;
    }
}
