using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes.Popup;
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
    public DynamicImage DescImage { get; set; } = null!;

    /// <summary>Seen once the reward has been taken.</summary>
    [Stored]
    public DynamicImage ClearIconImage { get; set; } = null!;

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
        (_missionReward.Value, RewardName.Text, DescText.Text) = (row.RewardItem, row.RewardItem?.Name ?? "", model.DescImage is null ? row.MissionDesc : "");
        DescText.Source!.Color = model.Status == MissionStatus.Achieved ? SolvaneColor.UIFontColor.Gray : SolvaneColor.UIFontColor.Dark;
        DescImage.Image.Color = model.Status == MissionStatus.Achieved ? SolvaneColor.UIFontColor.Gray : Color.White;
        DescImage.Bind(model.DescImage ?? Observable.Return<Sprite?>(null)).AddTo(ModelDependentDisposables);
        ClearIconImage.Bind(model.ClearIconImage ?? Observable.Return<Sprite?>(null)).AddTo(ModelDependentDisposables);
        PanelDetailImage.Bind(model.PanelDetailImage).AddTo(ModelDependentDisposables);
        PanelMissionDetailPanel.ShowInPlace(model.Status != MissionStatus.Opened);
        GetRewardButton.Show(model.Status == MissionStatus.Achieved);
        NotAcheivedButton.Show(model.Status == MissionStatus.NotAchieved);
        Bind(NotAcheivedButton, row.NavigateToMissionDetailAsync);
        Bind(GetRewardButton, () => GetRewardAsync(model));
    }

    protected override void InitializeParts(PanelMissionDetail first) => SolvaneObjectIconPresenter.Initialize(_missionReward, SceneShared);

    /// <summary>Shows the recipes and companions that came with a reward.</summary>
    private static IObservable<Unit> ShowArrivalsAsync(PanelMissionRewardItemResponse? items) => items is null
        ? Observable.ReturnUnit()
        : ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(items.ReleasedRecipeIds, hasWait: true)
            .SelectMany(_ => CharacterGetResults.GetCharacterResultAsync(items));

    private IObservable<Unit> GetRewardAsync(PanelMissionDetail cell) => cell.GetRewardAsync().SelectMany(reply =>
        ShowArrivalsAsync(reply.PanelMissionNormalRewards.FirstOrDefault())
            .SelectMany(_ => NavigationService.Current.ShowPopupAsync(new MissionClearPopupSceneArgs(cell.PanelMissionMission)))
            .Do(_ => PanelMissionDetailPanel.ShowInPlace(false))
            .SelectMany(_ => ShowArrivalsAsync(reply.PanelMissionCompleteRewards?.FirstOrDefault())));
}
