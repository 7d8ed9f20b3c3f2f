using Solvane.Quorin.Areas.Mission.Scenes.Popup;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.PanelMission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Quorin.Areas.PanelMission.Presenters;

/// <summary>A cell of the board of missions.</summary>
public sealed class PanelDetailPresenter : RecycledRowPresenter<PanelMissionDetail>
{
    private readonly ReactiveProperty<ISolvaneObject?> _missionReward = new();

    [Stored]
    public UIElement PanelMissionDetailPanel { get; set; } = null!;

    [Stored]
    public DynamicImage PanelDetailImage { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement RewardName { get; set; } = null!;

    [Stored]
    public Button GetRewardButton { get; set; } = null!;

    [Stored]
    public Button NotAcheivedButton { get; set; } = null!;

    public override void ReplaceModel(PanelMissionDetail model)
    {
        base.ReplaceModel(model);
        var row = model.PanelMissionMission;
        (_missionReward.Value, RewardName.Text, DescText.Text) = (row.RewardItem, row.MissionRewardInfoText, row.MissionDesc);
        DescText.Source!.Color = model.Status == MissionStatus.Achieved ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
        PanelDetailImage.Bind(model.PanelDetailImage).AddTo(ModelDependentDisposables);
        PanelMissionDetailPanel.ShowInPlace(model.Status != MissionStatus.Opened);
        GetRewardButton.Show(model.Status == MissionStatus.Achieved);
        NotAcheivedButton.Show(model.Status == MissionStatus.NotAchieved);
        Bind(NotAcheivedButton, row.NavigateToMissionDetailAsync);
        Bind(GetRewardButton, () => GetRewardAsync(model));
    }

    protected override void InitializeParts(PanelMissionDetail first) => SolvaneObjectIconPresenter.Initialize(_missionReward, SceneShared);

    private static IObservable<Unit> CelebrateAsync(PanelMissionRewardItemResponse? prize) => prize?.OpenedObjects is [var first, ..]
        ? MissionRow.ShowArrivalsAsync(prize).SelectMany(_ => NavigationService.Current.ShowPopupAsync(
            new LastOrderMissionClearPopupSceneArgs(new("任務板", "翻開全部九格", ConductingWire.None, first, 0, 1))))
        : Observable.ReturnUnit();

    private IObservable<Unit> GetRewardAsync(PanelMissionDetail cell) => cell.GetRewardAsync().SelectMany(reply =>
        MissionRow.ShowArrivalsAsync(reply.PanelMissionNormalRewards.FirstOrDefault())
            .SelectMany(_ => NavigationService.Current.ShowPopupAsync(new MissionClearPopupSceneArgs(cell.PanelMissionMission)))
            .Do(_ => PanelMissionDetailPanel.ShowInPlace(false))
            .SelectMany(_ => CelebrateAsync(reply.PanelMissionCompleteRewards?.FirstOrDefault())));
}
