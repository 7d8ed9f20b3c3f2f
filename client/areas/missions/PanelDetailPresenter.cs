using Solvane.Quorin.Areas.Mission.Scenes.Popup;
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.PanelMission;

namespace Solvane.Quorin.Areas.PanelMission.Presenters;

public sealed record PanelMissionDetail(int PanelMissionId, PanelMissionDetailResponse Response);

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
    public Button GetRewardButton { get; set; } = null!;

    [Stored]
    public Button NotAcheivedButton { get; set; } = null!;

    public override void ReplaceModel(PanelMissionDetail model)
    {
        base.ReplaceModel(model);
        var cell = model.Response;
        var row = new MissionRow("任務内容", cell.MissionDesc, cell.ConductingWire, cell.MissionReward, 0, 1) { MissionType = MissionType.Panel };
        (_missionReward.Value, DescText.Text) = (row.RewardItem, cell.MissionDesc);
        PanelDetailImage.Bind(cell.PanelDetailImage.LoadSpriteAsync()).AddTo(ModelDependentDisposables);
        PanelMissionDetailPanel.ShowInPlace(cell.Status != MissionStatus.Opened);
        GetRewardButton.Show(cell.Status == MissionStatus.Achieved);
        NotAcheivedButton.Show(cell.Status == MissionStatus.NotAchieved);
        Bind(NotAcheivedButton, row.NavigateToMissionDetailAsync);
        Bind(GetRewardButton, () => GetRewardAsync(model, row));
    }

    protected override void InitializeParts(PanelMissionDetail first) => SolvaneObjectIconPresenter.Initialize(_missionReward, SceneShared);

    private static IObservable<Unit> CelebrateAsync(PanelMissionRewardItemResponse? prize) => prize?.OpenedObjects is [var first, ..]
        ? MissionRow.ShowArrivalsAsync(prize).SelectMany(_ => NavigationService.Current.ShowPopupAsync(
            new LastOrderMissionClearPopupSceneArgs(new("任務板", "翻開全部九格", ConductingWire.None, first, 0, 1))))
        : Observable.ReturnUnit();

    private IObservable<Unit> GetRewardAsync(PanelMissionDetail cell, MissionRow row) =>
        new SolvaneClient().PanelMission.OpenPanelMissionRewardAsync(cell.PanelMissionId, cell.Response.Number).SelectMany(reply =>
        {
            foreach (var item in reply.PanelMissionNormalRewards.Concat(reply.PanelMissionCompleteRewards))
            {
                ApplicationContext.Current.User.ReplaceUserData(item);
            }

            return MissionRow.ShowArrivalsAsync(reply.PanelMissionNormalRewards.FirstOrDefault())
                .SelectMany(_ => NavigationService.Current.ShowPopupAsync(new MissionClearPopupSceneArgs(row)))
                .Do(_ => PanelMissionDetailPanel.ShowInPlace(false))
                .SelectMany(_ => CelebrateAsync(reply.PanelMissionCompleteRewards.FirstOrDefault()));
        });
}
