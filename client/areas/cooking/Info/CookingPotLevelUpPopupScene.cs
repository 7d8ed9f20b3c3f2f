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
public sealed class CookingPotLevelUpPopupScene : ArgumentPopupSceneBase<CookingPotLevelUpPopupSceneArgs>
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

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => PotImage.UpdateAllImage(Args.Model.PotTypeId.Value, Args.Model.PotJewelCount.Value);

    protected override void Fill(CookingPotLevelUpPopupSceneArgs args)
    {
        (LevelText.Text, rank.Value) = ($"Lv{args.Model.PotLevel.Value}", args.Model.PotRank.Value);
        RankUpTitleText.Show(args.InfoResponse.IsRankUp);
        RankGauge.Show(args.InfoResponse.IsRankUp);
    }

    protected override void InitializeCore()
    {
        RankGauge.Initialize(rank, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
    }
}
