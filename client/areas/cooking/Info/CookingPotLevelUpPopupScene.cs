using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingPotLevelUpPopupSceneArgs(CookingModel model, CookingLevelUpInfoResponse response) : PopupSceneArgsBase(SceneNames.CookingPotLevelUpPopup)
{
    public CookingModel Model => model;

    public CookingLevelUpInfoResponse InfoResponse => response;
}

/// <summary>The pot has become better.</summary>
public sealed class CookingPotLevelUpPopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<int> rank = new();

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public TextElement RankUpTitleText { get; set; } = null!;

    [Stored]
    public ImageGaugePresenter RankGauge { get; set; } = null!;

    [Stored]
    public CookingPotImagePresenter PotImage { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    private CookingPotLevelUpPopupSceneArgs Args => (CookingPotLevelUpPopupSceneArgs)RawArg!;

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        var model = Args.Model;
        (LevelText.Text, rank.Value) = ($"{model.PotLevel.Value}", model.PotRank.Value);
        RankUpTitleText.Show(Args.InfoResponse.IsRankUp);
        RankGauge.Show(Args.InfoResponse.IsRankUp);
        return PotImage.UpdateAllImage(model.PotTypeId.Value, model.PotJewelCount.Value).SelectMany(_ => base.Enter(stayVisible, options));
    }

    protected override void InitializeCore()
    {
        RankGauge.Initialize(rank, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackAsync(true).ToUnit());
    }
}
