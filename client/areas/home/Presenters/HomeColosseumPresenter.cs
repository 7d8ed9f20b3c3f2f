using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Features.Home;

namespace Solvane.Quorin.Areas.Home.Presenters;

/// <summary>The way to the colosseum, open while there is a ranking battle.</summary>
public sealed class HomeColosseumPresenter : SolvanePresenterBase<HomeColosseum>
{
    [Stored]
    public HomeQuestSideButton HomeQuestSideButton { get; set; } = null!;

    [Stored]
    public HomeColosseumDailyRewardCountPresenter DailyRewardCountPresenter { get; set; } = null!;

    [Stored]
    public Button ColosseumButton { get; set; } = null!;

    [Stored]
    public ImageElement BaseImage { get; set; } = null!;

    [Stored]
    public Sprite BaseSpriteClose { get; set; } = null!;

    [Stored]
    public Sprite BaseSpriteOpen { get; set; } = null!;

    [Stored]
    public ImageElement FrameImage { get; set; } = null!;

    [Stored]
    public Sprite FrameSpriteClose { get; set; } = null!;

    [Stored]
    public Sprite FrameSpriteOpen { get; set; } = null!;

    [Stored]
    public UIElement MatchingTag { get; set; } = null!;

    [Stored]
    public TextElement EventDateText { get; set; } = null!;

    public override void Initialize(HomeColosseum colosseum, SceneSharedParameters sceneShared)
    {
        DailyRewardCountPresenter.Initialize(colosseum, sceneShared);
        ColosseumButton.SubscribeClick(sceneShared.CanUserInput, () =>
        {
            HomeQuestSideButton.Twinkle();
            return colosseum.NavigateAsync();
        }).AddTo(LifetimeDisposables);
        colosseum.DailyBattleInfo.Subscribe(battle =>
        {
            (BaseImage.Sprite, FrameImage.Sprite) = battle is null ? (BaseSpriteClose, FrameSpriteClose) : (BaseSpriteOpen, FrameSpriteOpen);
            EventDateText.Show(battle is not null);
            EventDateText.Text = battle is null ? "" : $"{battle.ToDate.To月日(withWeekday: true)}為止";
            MatchingTag.Show(battle is { IsMatchingTime: true } && battle.DailyRewardGetCount < battle.DailyRewardMaxCount);
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>Counts the day's rewards: one mark for each that there is, lit if the player has it.</summary>
public sealed class HomeColosseumDailyRewardCountPresenter : SolvanePresenterBase<HomeColosseum>
{
    [Stored]
    public ImageElement[] CounterImages { get; set; } = [];

    [Stored]
    public Sprite OnSprite { get; set; } = null!;

    [Stored]
    public Sprite OffSprite { get; set; } = null!;

    public override void Initialize(HomeColosseum colosseum, SceneSharedParameters sceneShared) => colosseum.DailyBattleInfo.Subscribe(battle =>
    {
        var (max, got) = (battle?.DailyRewardMaxCount ?? 0, battle?.DailyRewardGetCount ?? 0);
        this.Show(max != 0);
        for (var i = 0; i < CounterImages.Length; i++)
        {
            CounterImages[i].ShowInPlace(i < max);
            CounterImages[i].Sprite = i < got ? OnSprite : OffSprite;
        }
    }).AddTo(LifetimeDisposables);
}
